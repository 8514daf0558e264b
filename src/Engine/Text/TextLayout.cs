using System.Numerics;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>A text broken into lines. Measured in units from the upper left corner, y downwards.</summary>
abstract class TextLayout
{
    public float Width { get; protected set; }
    public float Height { get; protected set; }
    public int LineCount { get; protected set; }

    /// <summary>Whether a part of the text brings its own colour, so that the picture cannot be coloured as a whole.</summary>
    public bool HasColors { get; protected set; }
    public bool HasLinks { get; protected set; }

    /// <summary>Draws the lines into this width, with the default colour where the text names none. At most so many characters show.</summary>
    public abstract void Draw(SKCanvas canvas, float width, TextAlign align, SKColor color, int most = int.MaxValue);

    /// <summary>The index in the plain text of the character at a place, or below 0.</summary>
    public abstract int CharacterAt(Vector2 at, float width, TextAlign align);

    /// <summary>Where the caret stands before a character: its line's top and its height.</summary>
    public abstract (Vector2 Top, float Height) CaretAt(int index, float width, TextAlign align);
    public abstract TextLink? LinkAt(int character);

    public static TextLayout Make(string text, TextStyle style, float width, bool rich, int mostLines = int.MaxValue)
    {
        var runs = rich ? Markup.Parse(text) : [new TextRun(text, 0)];
        return PlainTextLayout.TryMake(runs, style, width, mostLines) ?? (TextLayout)new ShapedTextLayout(runs, style, width, mostLines);
    }

    protected static Font Heavier(Font font) => font switch
    {
        Font.Light or Font.Regular => Font.Bold,
        Font.SemiBold or Font.Bold => Font.ExtraBold,
        Font.CondensedLight or Font.Condensed => Font.CondensedBold,
        Font.CondensedSemiBold or Font.CondensedBold => Font.CondensedExtraBold,
        _ => font,
    };

    protected static SKColor ToSkia(Rgba color) => new(
        (byte)MathF.Round(Math.Clamp(color.R, 0, 1) * 255), (byte)MathF.Round(Math.Clamp(color.G, 0, 1) * 255),
        (byte)MathF.Round(Math.Clamp(color.B, 0, 1) * 255), (byte)MathF.Round(Math.Clamp(color.A, 0, 1) * 255));

    protected static float Indent(float width, float line, TextAlign align) => align switch
    {
        TextAlign.Center => (width - line) / 2,
        TextAlign.Right => width - line,
        _ => 0,
    };
}
