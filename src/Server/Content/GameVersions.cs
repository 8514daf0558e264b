namespace Brinewake.Server.Content;

/// <summary>
/// Which versions of the game are too old, as versions.json says. A game below "oldest" ends at its start with that text; one below
/// "newest" is asked to renew itself before it plays online.
/// </summary>
sealed class GameVersions
{
    public Version? Oldest { get; init; }
    public string? DisableWarning { get; init; }
    public Version? Newest { get; init; }
    public UpdateWarning? UpdateWarning { get; init; }

    /// <summary>Where others get the game.</summary>
    public Uri? Download { get; init; }

    public string? FindDisableWarning(string? version) => IsBelow(version, Oldest) ? DisableWarning : null;
    public UpdateWarning? FindUpdateWarning(string? version) => IsBelow(version, Newest) ? UpdateWarning : null;

    /// <summary>For a game that should be renewed.</summary>
    public string? FindDownload(string? version) => IsBelow(version, Oldest) || IsBelow(version, Newest) ? Download?.ToString() : null;

    /// <summary>Trials and tools name no version, and nobody holds them up.</summary>
    static bool IsBelow(string? version, Version? least) => Version.TryParse(version, out var own) && own < least;
}
