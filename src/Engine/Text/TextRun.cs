namespace Brinewake.Engine;

/// <summary>A piece of text of one look.</summary>
sealed record TextRun(string Text, int Start)
{
    public Rgba? Color { get; init; }
    public float? Size { get; init; }
    public bool Bold { get; init; }
    public bool Italic { get; init; }
    public TextLink? Link { get; init; }
}
