namespace Quarvel.Corvane.UserEvents;

/// <summary>Hears from a service for attribution what it has found out, and keeps it for whoever looks for faults.</summary>
public sealed class AttributionEventsManager : Singleton<AttributionEventsManager>
{
    public static void OnConversionData(string payload) => Constants.LogDebug($"Conversion data: {payload}");
    public static void OnConversionDataFailed(string error) => Constants.LogDebug($"Conversion data failed: {error}");
    public static void OnAppOpenAttribution(string payload) => Constants.LogDebug($"Opened by: {payload}");
    public static void OnAppOpenAttributionFailed(string error) => Constants.LogDebug($"Opened by something unknown: {error}");
    public static void OnInviteLinkGenerated(string link) => Constants.LogDebug($"Invitation: {link}");
}
