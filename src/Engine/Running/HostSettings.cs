namespace Brinewake.Engine;

/// <summary>What a run begins with. Tests pass fixed values where a player's machine has its own.</summary>
public sealed record HostSettings
{
    public string Title { get; init; } = "";
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;

    /// <summary>The picture by which the player's system shows the window.</summary>
    public Image? Icon { get; init; }

    /// <summary>What the first scene is painted with: it is compiled while that scene is still being set out.</summary>
    public IReadOnlyList<ShaderSource> FirstShaders { get; init; } = [];

    /// <summary>Where preferences and files are kept; none keeps them in memory.</summary>
    public string? DataFolder { get; init; }

    /// <summary>
    /// Whether frames go on while the disk works, as far as nobody sees anything that could still get lost. Otherwise each waits, so that
    /// a run stepped by hand comes out the same on every disk.
    /// </summary>
    public bool RunsOnWhileSaving { get; init; }

    /// <summary>By how much each write takes longer, for trials on a slow disk.</summary>
    public TimeSpan DiskDelay { get; init; }

    /// <summary>Whether pictures are made before they are drawn. Where hardly anything ever is, that would cost more than all the rest.</summary>
    public bool BakesAhead { get; init; } = true;

    /// <summary>The wall clock.</summary>
    public Func<DateTimeOffset> Now { get; init; } = static () => TimeProvider.System.GetLocalNow();

    /// <summary>The seed of the shared random source; none takes a new one each run.</summary>
    public int? Seed { get; init; }
}
