namespace Quarvel.Corvane.UserEvents;

/// <summary>Brings up what keeps the player's events. A run that stores nothing has none.</summary>
public static class MobileServicesManager
{
    /// <summary>Once they are there, they stay for the run.</summary>
    public static bool IsAvailable => Tracker.Instance.Analytics is not null;

    /// <summary>Whether a phone is too old for them.</summary>
    public static bool MobileServicesDisabled =>
        RemoteConfigManager.MinMobileServicesAndroidAPI >= 0 && OperatingSystem.IsAndroid()
        && AdsManager.GetSDKLevel() < RemoteConfigManager.MinMobileServicesAndroidAPI;

    /// <param name="onComplete">Runs whether they are there or not.</param>
    public static void Init(Action onComplete)
    {
        Init();
        onComplete();
    }

    public static void Init()
    {
        var tracker = Tracker.Instance;
        if (IsAvailable || MobileServicesDisabled || Host.Current.Settings.DataFolder is not { } folder)
            return;
        tracker.Analytics = new Journal(folder);
        tracker.CountGames = static () => Profile.Instance.Statistics.GamesTotal;
        tracker.DescribeUser = static () => PlayerHabits.Find(Profile.Instance.Statistics);
    }

    /// <summary>An advertisement was seen. Only those that brought something count.</summary>
    public static void LogAdImpressionEvent(AdImpression impression)
    {
        if (impression.Revenue is { } revenue)
            Tracker.Instance.LogAlways(
                "ad_impression", ("ad_platform", AdImpression.Platform), ("ad_source", impression.Network), ("ad_unit_name", impression.Unit),
                ("ad_format", impression.Format), ("currency", AdImpression.Currency), ("value", revenue));
    }
}
