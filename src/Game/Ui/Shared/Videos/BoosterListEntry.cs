namespace Quarvel.Corvane.Interface;

/// <summary>What a booster brings, how many the player has, and a video for another one.</summary>
public sealed class BoosterListEntry : Component
{
    Label textCalculation = null!;
    Label textRemainingCount = null!;
    NormalButton button = null!;

    /// <summary>Which screen it is, for analytics.</summary>
    public string TrackingLocation { get; set; } = "";

    public void Init()
    {
        SetCalculation(BlueprintBoost.BlueprintsAdsBoostCount, BlueprintBoost.BlueprintsAdsBoost);
        var count = BlueprintBoost.CountAdsBoost;
        textRemainingCount.Text = count > 0 ? Texts.Of("Windows/Boosters: {count}", ("count", count))
            : Texts.Of(RewardedVideoReward.AreBoostersOver ? "Social/Daily limit reached" : "Windows/No booster yet");
        textRemainingCount.Tint = count < 1 ? Look.Quiet : Look.Gain;
        button.IsInteractable = !RewardedVideoReward.AreBoostersOver;
    }

    protected override void Created()
    {
        Owner.GetOrAdd<Column>().Spacing = Look.Gap;
        Kit.Sign(Owner, Icon.Blueprint, Look.Foam, 64);
        Kit.Text(Owner, "Windows/Each find of your next matches holds more.", align: TextAlign.Center);
        textCalculation = Kit.Figure(Owner, "", TextAlign.Center, "Calculation");
        textRemainingCount = Kit.Note(Owner, text: "", align: TextAlign.Center, name: "Count");
        button = Kit.PrimaryButton(Owner, "Windows/Watch a video", OnButtonWatchVideo, icon: Icon.Video);
        Follow(RewardedVideoReward.BoostersOver, _ => Init());
    }

    void SetCalculation(int count, int amount) => textCalculation.Text = Texts.Of(
        "Windows/{count} finds × {amount} = {total} blueprints", ("count", count), ("amount", amount), ("total", count * amount));

    void OnButtonWatchVideo() => new VideoOffer("Boost", TrackingLocation, null, VideoGift.Booster)
        .Watch(AdsManager.RewardedVideoBoosterCode, static hasCome =>
        {
            if (hasCome)
                ThanksWindow.ShowWindow();
        });
}
