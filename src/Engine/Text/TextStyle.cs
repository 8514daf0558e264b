namespace Brinewake.Engine;

/// <summary>How a text looks, but for its colour. Sizes are units of the canvas.</summary>
public sealed record TextStyle(Font Font, float Size)
{
    /// <summary>Additional room between letters, as a part of the size.</summary>
    public float Spacing { get; init; }

    /// <summary>The distance of two lines, as a part of the size.</summary>
    public float LineHeight { get; init; } = 1.3f;
    public bool Capitals { get; init; }
}
