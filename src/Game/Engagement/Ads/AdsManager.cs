namespace Quarvel.Corvane.Ads;

/// <summary>Shows advertising. There is none yet, so nothing happens.</summary>
public sealed partial class AdsManager
{
    static AdsManager? instance;

    public static AdsManager Instance => instance ??= new AdsManager();

    /// <summary>Hides the banner once more; each hide is given back by <see cref="ResumeBannerIfShowingBefore"/>.</summary>
    public void HideBannerIfShowing() { }
    public void ResumeBannerIfShowingBefore() { }

    /// <summary>The next visit to the start scene begins without a full-screen advertisement.</summary>
    public void DontShowNextInterstitial() { }
}
