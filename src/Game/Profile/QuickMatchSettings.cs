namespace Quarvel.Corvane;

/// <summary>Limits of the quick match that the server sets.</summary>
public static class QuickMatchSettings
{
    /// <summary>Seconds for a turn; below 1 there is no limit.</summary>
    public static int MAXQMRoundLength { get; set; } = -1;
    public static int MAXRankedQMGames { get; set; }
    public static int CurrentRankedQMGames { get; set; }
    public static int MAXQualificationQMGames { get; set; }
}
