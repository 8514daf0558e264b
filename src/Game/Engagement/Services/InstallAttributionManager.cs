namespace Quarvel.Corvane.UserEvents;

/// <summary>Hears by which way the game has come to its player.</summary>
public sealed class InstallAttributionManager : Singleton<InstallAttributionManager>
{
    public static void OnAttributionDataReceived(string attributionData) =>
        Constants.LogDebug($">>>>>>> Received attribution data: {attributionData}");
}
