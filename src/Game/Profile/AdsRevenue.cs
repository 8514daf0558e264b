namespace Quarvel.Corvane.Ads;

/// <summary>What advertisements have brought with this player.</summary>
public static class AdsRevenue
{
    public const string TotalKey = "AdsRevenue";
    public const string StartInterstitialsKey = "cntStartIntAds";

    public static double TotalAdRevenue { get => PlayerPrefsWrapper.GetDouble(TotalKey); set => PlayerPrefsWrapper.SetDouble(TotalKey, value); }

    /// <summary>How often one was due on the way into the menu.</summary>
    public static int StartInterstitialsShown
    {
        get => PlayerPrefsWrapper.GetInt(StartInterstitialsKey);
        set => PlayerPrefsWrapper.SetInt(StartInterstitialsKey, value);
    }

    public static void LogImpressionEvent(AdImpression impression)
    {
        if (!RemoteConfigManager.DisableAdRevenueTracking && impression.Revenue is { } revenue)
            TotalAdRevenue += revenue;
    }
}
