namespace Quarvel.Corvane;

/// <summary>How often the player has met the same opponent in a row.</summary>
public static class RematchOpponent
{
    static string? id;

    public static int CountRematches { get; private set; }

    public static bool IsRematchAllowed => CountRematches < RemoteConfigManager.MaxAllowedQuickMatchRematches;

    public static void SetId(string? opponent)
    {
        CountRematches = opponent == id ? CountRematches + 1 : 1;
        id = opponent;
    }

    public static void Reset() => CountRematches = 0;
}
