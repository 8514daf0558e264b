/*
 * Drives the banner and the interstitial from two sides: the game's requests and the notices that
 * the advertisements send back. A request that comes before loading is done is remembered, in
 * BannerIsShowing or forceShowInterstitial, and the Loaded notice acts on it. The banner can be
 * hidden and shown again while it stays loaded; an interstitial takes the screen through Cover and
 * gives it back through Uncover.
 */
namespace Quarvel.Corvane.Ads;

/// <summary>The banner, and what comes between two screens.</summary>
public sealed partial class AdMediationManager
{
    /// <summary>
    /// Survives HideBanner, so the next ShowBanner needs no new load; DestroyBanner clears it.
    /// </summary>
    bool bannerLoaded;
    bool forceShowInterstitial;

    /// <summary>Whether the banner is wanted. It shows as soon as it is loaded.</summary>
    public static bool BannerIsShowing { get; private set; }

    /// <summary>Nobody is interrupted while he plays.</summary>
    public static bool IsInterstitialAllowed => !AdsManager.GameIsRunning || AdsManager.Existing is { IsRematchGame: true };

    public void ShowBanner()
    {
        if (bannerAd is null || BannerIsShowing)
            return;
        // Set before Load, because OnBanner reads it to decide whether a freshly loaded banner is
        // shown or hidden.
        BannerIsShowing = true;
        if (bannerLoaded)
            bannerAd.Show("Banner");
        else
            bannerAd.Load();
    }

    public void HideBanner()
    {
        if (bannerAd is null)
            return;
        bannerAd.Hide();
        BannerIsShowing = false;
    }

    /// <summary>It stays away until advertisements begin anew.</summary>
    public void DestroyBanner()
    {
        bannerAd?.Destroy();
        bannerAd = null;
        bannerLoaded = BannerIsShowing = false;
    }

    public void ShowInterstitial()
    {
        // While another full-screen advertisement is up, the request is dropped, not queued.
        if (interstitialAd is null || currentShowingAdtype != FullscreenAdType.None)
            return;
        if (interstitialAd.IsReady)
            Cover(interstitialAd, FullscreenAdType.Interstitial, null);
        else
        {
            forceShowInterstitial = true;
            interstitialAd.Load();
        }
    }

    void OnBanner(AdNotice notice)
    {
        switch (notice)
        {
            case AdNotice.Loaded when BannerIsShowing:
                bannerLoaded = true;
                bannerAd?.Show("Banner");
                break;
            case AdNotice.Loaded:
                bannerLoaded = true;
                bannerAd?.Hide();
                break;
            case AdNotice.Displayed when BannerIsShowing:
                Tracker.Instance.OnBannerShown();
                break;
            // Reached when the banner was hidden between Show and this notice; it is hidden again
            // and not tracked as shown.
            case AdNotice.Displayed:
                Constants.LogDebug("The banner came when nobody wanted it any more.");
                bannerAd?.Hide();
                break;
            case AdNotice.Clicked:
                Profile.Instance.Statistics.CountAdClick();
                Tracker.Instance.OnBannerClicked();
                break;
        }
    }

    void OnInterstitial(AdNotice notice)
    {
        switch (notice)
        {
            case AdNotice.Loaded:
                // Copied and cleared first, as ShowInterstitial may set the flag anew. The wish is
                // used up even if a running game forbids showing, so it cannot surface later.
                var isWanted = forceShowInterstitial;
                forceShowInterstitial = false;
                if (!IsInterstitialAllowed)
                    Host.Current.Log.Info($"[{nameof(AdMediationManager)}] Avoid showing Interstitial while playing!");
                else if (isWanted && interstitialAd is { IsReady: true })
                    ShowInterstitial();
                break;
            case AdNotice.LoadFailed:
                forceShowInterstitial = false; // the next one would come out of nowhere
                break;
            case AdNotice.Displayed:
                AttributionManager.OnInterstitialImpression();
                Tracker.Instance.OnInterstitialShown();
                break;
            case AdNotice.Clicked:
                Profile.Instance.Statistics.CountAdClick();
                Tracker.Instance.OnInterstitialClicked();
                break;
            // Loads the next one at once, so that a later ShowInterstitial can find it ready.
            case AdNotice.Closed:
                WaitingForAdOverlay.Hide();
                Uncover();
                interstitialAd?.Load();
                break;
            case AdNotice.DisplayFailed:
                Uncover();
                break;
        }
    }

    void OnLowMemory()
    {
        // Once destroyed, bannerAd is null and ShowBanner does nothing until there is a new one.
        if (RemoteConfigManager.DestroyBannerOnLowMemory)
            DestroyBanner();
    }
}
