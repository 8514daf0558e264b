namespace Quarvel.Corvane.Ads;

/// <summary>The banner gives way to windows and to whatever needs its place, and comes back after the last of them.</summary>
public sealed partial class AdsManager
{
    int tempHideBannerCount;
    bool isHiddenForWindow;

    public static event Action<bool>? On_BannerAppearanceIsChanging;

    public static bool IsBannerShowing => AdMediationManager.BannerIsShowing;

    public void ShowBanner()
    {
        if (UserFlags.HasAdsRemoved || !TutorialManager.IsShowAds || Manager is not { } manager)
            return;
        manager.ShowBanner();
        RaiseEvent_BannerAppearanceChanged(true);
    }

    public void HideBanner()
    {
        if (UserFlags.HasAdsRemoved || Manager is not { } manager)
            return;
        manager.HideBanner();
        RaiseEvent_BannerAppearanceChanged(false);
    }

    /// <summary>Hides the banner once more; each hide is given back by <see cref="ResumeBannerIfShowingBefore"/>.</summary>
    public void HideBannerIfShowing()
    {
        if (!IsBannerShowing && tempHideBannerCount == 0)
            return;
        if (tempHideBannerCount++ == 0)
            HideBanner();
    }

    public void ResumeBannerIfShowingBefore()
    {
        if (tempHideBannerCount > 0 && --tempHideBannerCount == 0)
            ShowBanner();
    }

    public void StopAllAds() => Manager?.HideBanner();

    static void RaiseEvent_BannerAppearanceChanged(bool showing) => On_BannerAppearanceIsChanging?.Invoke(showing);

    void OnWindowAppears(Window window)
    {
        if (!RemoteConfigManager.HideBannersWhenWindowAppears || isHiddenForWindow)
            return;
        isHiddenForWindow = true;
        HideBannerIfShowing();
    }

    void OnWindowDisappears()
    {
        if (!isHiddenForWindow)
            return;
        isHiddenForWindow = false;
        ResumeBannerIfShowingBefore();
    }
}
