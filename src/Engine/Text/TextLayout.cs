using System.Numerics;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>A text broken into lines. Measured in units from the upper left corner, y downwards.</summary>
abstract class TextLayout(List<TextRun> runs)
{
    /// <summary>How wide a picture among the words is when it has to share the room of one letter.</summary>
    protected const float PictureSize = 1.1f;

    /// <summary>How far above the baseline the middle of a capital stands, as a part of the size.</summary>
    const float MiddleOfCapitals = 0.36f;

    public float Width { get; protected set; }
    public float Height { get; protected set; }

    /// <summary>Whether lines are missing, since there were more than allowed.</summary>
    public bool IsCut { get; protected set; }

    /// <summary>Whether a word is longer than a whole line, so that it broke inside.</summary>
    public bool HasBrokenWord { get; protected set; }

    /// <summary>Whether a part of the text brings its own colour, so that the picture cannot be coloured as a whole.</summary>
    public bool HasColors { get; } = runs.Exists(static run => run.Color is not null || run.Picture is not null);
    protected List<TextRun> Runs => runs;

    public abstract void Draw(SKCanvas canvas, TextAlign align, TextInk ink);

    /// <summary>The index in the plain text of the character at a place, or below 0.</summary>
    public abstract int CharacterAt(Vector2 at, TextAlign align);

    /// <summary>The index before which a caret stands that is put to this place.</summary>
    public abstract int CaretIndexAt(Vector2 at, TextAlign align);

    /// <summary>Where the caret stands before a character: its line's top and its height.</summary>
    public abstract (Vector2 Top, float Height) CaretAt(int index, TextAlign align);

    public TextLink? LinkAt(int character) => runs.Find(run => character >= run.Start && character < run.End)?.Link;

    public static TextLayout Make(List<TextRun> runs, TextStyle style, float width, int mostLines = int.MaxValue) =>
        PlainTextLayout.TryMake(runs, style, width, mostLines) ?? (TextLayout)new ShapedTextLayout(runs, style, width, mostLines);

    /// <summary>Draws a picture in the middle of its room on the line. It takes the colour of the words around it only when they name one.</summary>
    protected static void DrawPicture(SKCanvas canvas, TextRun run, float x, float baseline, float room, float size, TextInk ink)
    {
        var picture = run.Picture!;
        var height = Math.Min(size * PictureSize, room * picture.Height / picture.Width);
        var width = height * picture.Width / picture.Height;
        var bitmap = picture.Render(canvas.TotalMatrix.ScaleX * height / picture.Height);
        using var image = SKImage.FromPixelCopy(
            new SKImageInfo(bitmap.Width, bitmap.Height, SKColorType.Rgba8888, SKAlphaType.Premul), bitmap.Pixels);
        bitmap.Release();
        using var paint = new SKPaint();
        if (ink.IsUniform)
            paint.ColorFilter = SKColorFilter.CreateBlendMode(ink.Color, SKBlendMode.SrcIn);
        else if (run.Color is { } color)
            paint.ColorFilter = SKColorFilter.CreateBlendMode(color.ToSkia(), SKBlendMode.Modulate);
        var left = x + ((room - width) / 2);
        var top = baseline - (size * MiddleOfCapitals) - (height / 2);
        canvas.DrawImage(image, new SKRect(left, top, left + width, top + height), Bitmap.Smooth, paint);
    }

    protected static float Indent(float width, float line, TextAlign align) => align switch
    {
        TextAlign.Center => (width - line) / 2,
        TextAlign.Right => width - line,
        _ => 0,
    };
}
