namespace Quarvel.Corvane;

/// <summary>The plans that come at once for watching a video: to one ship, or to each find of the match that has just ended.</summary>
public static class BlueprintInstantBonus
{
    public static event Action<int>? On_BlueprintBonusInstantBonusReceived;

    /// <summary>What the button promises.</summary>
    public static int Bonus { get; set; } = 15;
    public static int BonusInstantSingle { get; set; } = 10;
    public static int BonusInstantMultiple { get; set; } = 15;

    /// <param name="ended">Hears whether the bonus has come. If not, the player may try again.</param>
    public static void WatchVideo(Action<bool> ended) => new VideoOffer(
        "Add", "ResultScreen", AdsPlacements.RewardedVideo.GameResultsShipBP, VideoGift.Blueprints(BonusInstantMultiple))
        .Watch(static () => RaiseEvent_BlueprintBonusInstantBonusReceived(BonusInstantMultiple), ended);

    public static void RaiseEvent_BlueprintBonusInstantBonusReceived(int bonus) => On_BlueprintBonusInstantBonusReceived?.Invoke(bonus);
}
