using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The part of the screen that a window's content takes, from 0 to 1, y upwards.</summary>
public sealed record WindowSize(Vector2 MinAnchor, Vector2 MaxAnchor)
{
    /// <summary>What it is instead on a wide screen, which is low.</summary>
    public WindowSize? Wide { get; init; }

    public static WindowSize Fullscreen => new(new Vector2(0.01f, 0.05f), new Vector2(0.99f, 0.95f));
    public static WindowSize Default => new(new Vector2(0.1f, 0.3f), new Vector2(0.9f, 0.7f));

    /// <summary>As high as what stands in it.</summary>
    public static WindowSize Fitted => new(new Vector2(0.05f, 0.48f), new Vector2(0.95f, 0.52f));
    public static WindowSize Medium => new(new Vector2(0.05f, 0.25f), new Vector2(0.95f, 0.75f));

    public static WindowSize MediumLarge => new(new Vector2(0.05f, 0.1f), new Vector2(0.95f, 0.8f))
    {
        Wide = new(new Vector2(0.05f, 0.05f), new Vector2(0.95f, 0.85f)),
    };
}
