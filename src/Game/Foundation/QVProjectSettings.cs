namespace Quarvel.Corvane;

/// <summary>What distinguishes one edition of the game from another.</summary>
public static class QVProjectSettings
{
    public static AndroidVersion AndroidVersion { get; set; }

    /// <summary>The page on which players rate the game; empty while there is none.</summary>
    public static string ReviewLink { get; set; } = "";

    /// <summary>Where a newer version is to be had; empty while there is no such page.</summary>
    public static string DownloadLink { get; set; } = "";
}
