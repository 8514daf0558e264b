namespace Quarvel.Corvane;

/// <summary>What ships learn at once when the player watches a video.</summary>
public static class BlueprintExperienceInstantBonus
{
    /// <summary>Of the way from the ship's level to the next.</summary>
    public const int XPBonusSingleShipInPercent = 20;

    /// <summary>Of the score of the match that has just ended, for each ship that sailed.</summary>
    public const int XPBonusInPercent = 10;

    public static event Action<int>? On_BlueprintExperienceInstantBonusReceived;

    /// <param name="points">What it means for each ship.</param>
    /// <param name="ended">Hears whether the bonus has come. If not, the player may try again.</param>
    public static void WatchVideo(int points, Action<bool> ended) => new VideoOffer(
        "XPInstant", "ResultScreen", AdsPlacements.RewardedVideo.GameResultsShipXP, VideoGift.Experience(points))
        .Watch(static () => On_BlueprintExperienceInstantBonusReceived?.Invoke(XPBonusInPercent), ended);
}
