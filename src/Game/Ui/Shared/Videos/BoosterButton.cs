namespace Quarvel.Corvane.Interface;

/// <summary>Offers a video for a booster, as long as the player has none and the day has one.</summary>
public sealed class BoosterButton : Component
{
    NormalButton button = null!;

    /// <summary>Which screen it is, for analytics.</summary>
    public required string TrackingLocation { get; init; }

    /// <summary>Whoever has never fought would not know what a booster is for.</summary>
    public static bool IsUnlocked => Profile.Instance.Statistics.GamesTotal > 0;

    public static BoosterButton Make(SceneObject parent, string trackingLocation)
    {
        var button = Kit.SecondaryButton(parent, text: "", icon: Icon.Video, name: "Booster");
        return button.Owner.Add(new BoosterButton { TrackingLocation = trackingLocation, button = button });
    }

    public void OnButtonActivate() =>
        new VideoOffer("Boost", TrackingLocation, AdsPlacements.RewardedVideo.StartScreenBoost, VideoGift.Booster)
            .Watch(AdsManager.RewardedVideoBoosterCode, static _ => { });

    protected override void Created()
    {
        button.Clicked += OnButtonActivate;
        button.Explained("Windows/Each find of your next matches holds more.");
        BlueprintBoost.On_BoosterCountChanged += Refresh;
        BAASManager.On_LoginFlowCompleted += Refresh;
        Options.OnOptionChangedRewardedVideo += Refresh;
        Follow(RewardedVideoReward.BoostersOver, _ => Refresh());
    }

    protected override void Destroyed()
    {
        BlueprintBoost.On_BoosterCountChanged -= Refresh;
        BAASManager.On_LoginFlowCompleted -= Refresh;
        Options.OnOptionChangedRewardedVideo -= Refresh;
    }

    public void Refresh() => Refresh(Options.GameOptions.EnableRewardedVideo);

    void Refresh(bool isWanted)
    {
        var count = BlueprintBoost.CountAdsBoost;
        Owner.Active = isWanted && AdsManager.HasRewardedVideos && IsUnlocked && !TutorialManager.IsTutorialRunning
            && (count > 0 || !RewardedVideoReward.AreBoostersOver);
        button.IsInteractable = count < 1;
        button.SetTitle(count < 1 ? Texts.Of("Windows/Booster") : Texts.Of("Windows/Boosters: {count}", ("count", count)));
    }
}
