namespace Quarvel.Corvane;

/// <summary>Multiplies what a match brings in.</summary>
public static class BlueprintBoost
{
    /// <summary>More plans for each find.</summary>
    public static int BlueprintsAdsBoost { get; set; } = 10;

    /// <summary>How many finds one booster covers.</summary>
    public static int BlueprintsAdsBoostCount { get; set; }
}
