namespace Brinewake.Engine;

/// <summary>A piece of text of one look. The start counts in the text without its tags.</summary>
sealed record TextRun(string Text, int Start)
{
    /// <summary>What stands in the text for a picture.</summary>
    public const string PictureMark = "\uFFFC";

    public Rgba? Color { get; init; }
    public float? Size { get; init; }
    public bool Bold { get; init; }
    public bool Italic { get; init; }
    public TextLink? Link { get; init; }
    public Image? Picture { get; init; }

    public int End => Start + Text.Length;
}
