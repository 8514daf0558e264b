namespace Quarvel.Corvane.Ads;

/// <summary>Advertisements that come between: not for newcomers, not right after a match has begun, and not each time.</summary>
public sealed partial class AdsManager
{
    int countStartSceneInterstitial;
    int countSinglePlayerRematchInterstitial = 1;
    int countMultiPlayerRematchInterstitial = 1;
    DateTime timeGameStarted;

    /// <summary>At every how many-th rematch one may come; below 1 at none. The server sets both.</summary>
    public static int IntervalSinglePlayerRematchInterstitial { get; set; } = 1;
    public static int IntervalMultiPlayerRematchInterstitial { get; set; } = 1;

    public bool IsRematchGame { get; private set; }

    public bool ShouldInterstititialShow =>
        Profile.Instance.Statistics.GamesTotal >= RemoteConfigManager.FirstInterstitialShowAfterGamesPlayed
        && (IsRematchGame || RemoteConfigManager.MinSecondsPlayedUntilNextInterstitial < 1
            || (Now - timeGameStarted).TotalSeconds > RemoteConfigManager.MinSecondsPlayedUntilNextInterstitial);

    public void ShowInterstitial(InterstitialPlacement placement)
    {
        if (UserFlags.HasAdsRemoved || !TutorialManager.IsShowAds || !ShouldInterstititialShow)
            return;
        Constants.LogDebug("[AdsManager] Show Interstitial Ad");
        if (placement == InterstitialPlacement.EnterStartScene)
            ShowStartSceneInterstitial();
        else
            Manager?.ShowInterstitial();
    }

    public void ShowSinglePlayerRematchInterstitial() => ShowRematchInterstitial(
        InterstitialPlacement.RematchSinglePlayer, IntervalSinglePlayerRematchInterstitial, ref countSinglePlayerRematchInterstitial);

    public void ShowMultiPlayerRematchInterstitial(InterstitialPlacement placement)
    {
        if (placement != InterstitialPlacement.RematchQuickMatch)
            ShowRematchInterstitial(placement, IntervalMultiPlayerRematchInterstitial, ref countMultiPlayerRematchInterstitial);
    }

    /// <summary>Who has left a match, or has only turned a switch, comes back to the menu without one.</summary>
    public void DontShowNextInterstitial() => countStartSceneInterstitial = 0;

    void ShowStartSceneInterstitial()
    {
        countStartSceneInterstitial++;
        if (countStartSceneInterstitial < 2 || countStartSceneInterstitial <= RemoteConfigManager.StartSceneInterstitialInterval)
            return;
        // What we ask ourselves comes first.
        if (UserEventRegistrationInterstitial.HandleEvent() || UserEventShareInterstitial.HandleEvent())
            return;
        if (Manager is not { HasInterstitials: true } manager)
            return;
        AdsRevenue.StartInterstitialsShown++;
        countStartSceneInterstitial = 1;
        manager.ShowInterstitial();
    }

    void ShowRematchInterstitial(InterstitialPlacement placement, int interval, ref int count)
    {
        if (UserFlags.HasAdsRemoved)
            return;
        IsRematchGame = true;
        if (interval < 1 || count < interval)
        {
            count++;
            return;
        }
        ShowInterstitial(placement);
        count = 1;
    }
}
