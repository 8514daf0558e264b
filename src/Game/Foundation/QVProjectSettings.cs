namespace Quarvel.Corvane;

/// <summary>What distinguishes one edition of the game from another.</summary>
public static class QVProjectSettings
{
    public static AndroidVersion AndroidVersion { get; set; }

    public static string DownloadLink { get; set; } = "";
}
