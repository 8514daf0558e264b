namespace Quarvel.Corvane.Ads;

/// <summary>
/// Speaks with who brings advertisements: keeps one of each kind loaded, shows it when asked, and moves what he tells to the game's own
/// thread. While one covers the screen, the others hear that the player is away, and no long absence restarts the game.
/// </summary>
public sealed partial class AdMediationManager : Component
{
    const float ArmRestartAfter = 1;
    static AdMediationManager? instance;
    AdsManager adsManager = null!;
    IAdvertiser? advertiser;
    Advertisement? interstitialAd;
    Advertisement? bannerAd;
    Advertisement? rewardedAd;
    FullscreenAdType currentShowingAdtype;

    /// <summary>Raised when an advertisement is about to cover the whole game, and when it has left.</summary>
    public static event Action<bool>? CoverChanged;

    public static bool IsAdShowing => instance.Alive() is { currentShowingAdtype: not FullscreenAdType.None };
    public static bool HasRewardedVideos => instance.Alive() is { rewardedAd: not null };

    internal bool HasInterstitials => interstitialAd is not null;

    /// <summary>Whether it is clear by now if there are any advertisements.</summary>
    public bool IsInitialized { get; private set; }

    internal void Init(AdsManager parentAdsManager, IAdvertiser? bringsAds)
    {
        (adsManager, advertiser, instance) = (parentAdsManager, bringsAds, this);
        if (advertiser is null || (UserFlags.HasAdsRemoved && !Options.GameOptions.EnableRewardedVideo))
        {
            Complete();
            return;
        }
        ApplyConsents();
        advertiser.Start(Profile.UniqueId, this.WhileAlive<bool>(isThere =>
        {
            if (isThere)
                MakeAds();
            else
                Host.Current.Log.Warning($"[{nameof(AdMediationManager)}] Init failed!!!!!");
            Complete();
        }));
    }

    internal void ApplyConsents() => AdMediationConsentHelper.ApplyGDPRConsents(advertiser);

    protected override void Created() => Host.Current.MemoryRanLow += OnLowMemory;

    protected override void Destroyed()
    {
        Host.Current.MemoryRanLow -= OnLowMemory;
        foreach (var ad in new[] { interstitialAd, bannerAd, rewardedAd })
            ad?.Destroy();
        StopRewardedVideo();
        Uncover();
        if (ReferenceEquals(instance, this))
            (instance, BannerIsShowing) = (null, false);
    }

    void MakeAds()
    {
        if (!UserFlags.HasAdsRemoved)
        {
            interstitialAd = Make(AdFormat.Interstitial, OnInterstitial);
            // A banner of a fixed size suits wide screens alone.
            var isAdaptive = !Host.Current.Screen.IsLandscape || AspectAdjuster.CurrentAspect == Aspect.Aspect_4_3;
            bannerAd = Make(AdFormat.Banner, OnBanner, isAdaptive);
        }
        rewardedAd = Make(AdFormat.RewardedVideo, OnRewardedVideo);
        if (rewardedAd is not null)
            RequestRewardedVideo();
        interstitialAd?.Load();

        Advertisement? Make(AdFormat format, Action<AdNotice> noticed, bool isAdaptive = false)
        {
            if (advertiser!.Make(format, isAdaptive) is not { } ad)
                return null;
            ad.Noticed += notice => OnMainThread(() => noticed(notice));
            ad.Seen += impression => OnMainThread(() => Report(impression));
            return ad;
        }
    }

    void Complete()
    {
        IsInitialized = true;
        adsManager.OnSubManagerInitialized();
    }

    void OnMainThread(Action act) => MainThreadDispatcher.RunOnMainThread(this.WhileAlive(act));

    void Cover(Advertisement ad, FullscreenAdType type, string? placement)
    {
        currentShowingAdtype = type;
        CoverChanged?.Invoke(true);
        ad.Show(placement);
    }

    /// <summary>However it has ended: the game goes on as before.</summary>
    void Uncover()
    {
        if (currentShowingAdtype == FullscreenAdType.None)
            return;
        currentShowingAdtype = FullscreenAdType.None;
        RestartHandler.ArmDelayed(ArmRestartAfter);
        CoverChanged?.Invoke(false);
    }

    /// <summary>Somebody has seen an advertisement, and it has brought something.</summary>
    static void Report(AdImpression impression)
    {
        const double muchForBanner = 0.01;
        if (RemoteConfigManager.CaptureImpressionDataFromIntVersion is > 0 and var from && QVHelper.IntAppVersion < from)
            return;
        if (impression is { Format: "banner", Revenue: >= muchForBanner and var revenue })
            Host.Current.Log.Warning(FormattableString.Invariant($">>>>> Impression revenue might be to high!!!! :{revenue}"));
        AttributionManager.OnAdImpressionRevenue(impression);
        MobileServicesManager.LogAdImpressionEvent(impression);
        AdsRevenue.LogImpressionEvent(impression);
    }
}
