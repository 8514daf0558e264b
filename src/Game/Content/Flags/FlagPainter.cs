using System.Globalization;
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>
/// Paints a flag from its description: steps divided by ";", each a letter, colours as hexadecimal digits, and numbers on a field of 60 × 40.
/// <list type="bullet">
/// <item>f colour: the whole field. h, v colours: bands of equal breadth; "colour:2" is twice as broad</item>
/// <item>t colour x: triangle at the staff with its point at x. n colour width: cross nearer to the staff. + and X: cross, diagonal cross</item>
/// <item>o colour x y r: disc. q colour x y r width: ring. m colour x y r: crescent. s colour x y r: star</item>
/// <item>c colour count x y distance r: stars in a circle. a colour columns rows x y step r: stars in rows</item>
/// <item>r colour x y width height: rectangle. g colour x y size: small cross. p colour path: shape.
/// w colour width path: line, k with round ends</item>
/// <item>lion colour x y size, and other signs of <see cref="FlagShapes"/></item>
/// <item>u: the union flag in the upper corner at the staff. U: over the whole field</item>
/// </list>
/// </summary>
static class FlagPainter
{
    public const float Width = 60;
    public const float Height = 40;

    public static void Paint(SKCanvas canvas, string steps)
    {
        canvas.ClipRect(new SKRect(0, 0, Width, Height));
        foreach (var step in steps.Split(';', StringSplitOptions.TrimEntries))
        {
            var words = step.Split(' ');
            var colors = words.Skip(1).Select(static word => word.Split(':')).ToArray();
            switch (words[0])
            {
                case "h" or "v":
                    Bands(canvas, words[0] == "h", colors);
                    break;
                case "u":
                    Union(canvas, 0.5f);
                    break;
                case "U":
                    Union(canvas, 1);
                    break;
                case "p":
                    Shape(canvas, Brush(words[1]), words[2]);
                    break;
                case "w" or "k":
                    Shape(canvas, Pen(words[1], Number(words[2]), isRound: words[0] == "k"), words[3]);
                    break;
                default:
                    Form(canvas, words[0], Brush(words[1]), [.. words.Skip(2).Select(Number)]);
                    break;
            }
        }
    }

    static void Form(SKCanvas canvas, string form, SKPaint brush, float[] at)
    {
        using (brush)
        {
            switch (form)
            {
                case "f":
                    canvas.DrawPaint(brush);
                    break;
                case "t":
                    Shape(canvas, brush, FormattableString.Invariant($"M0,0L{at[0]},20L0,40Z"));
                    break;
                case "n":
                    Cross(canvas, brush, 21, 20, at[0]);
                    break;
                case "+":
                    Cross(canvas, brush, 30, 20, at[0]);
                    break;
                case "X":
                    (brush.Style, brush.StrokeWidth) = (SKPaintStyle.Stroke, at[0]);
                    canvas.DrawLine(0, 0, Width, Height, brush);
                    canvas.DrawLine(0, Height, Width, 0, brush);
                    break;
                case "r":
                    canvas.DrawRect(at[0], at[1], at[2], at[3], brush);
                    break;
                case "g":
                    canvas.DrawRect(at[0] - (at[2] / 6), at[1] - (at[2] / 2), at[2] / 3, at[2], brush);
                    canvas.DrawRect(at[0] - (at[2] / 2), at[1] - (at[2] / 6), at[2], at[2] / 3, brush);
                    break;
                case "o":
                    canvas.DrawCircle(at[0], at[1], at[2], brush);
                    break;
                case "q":
                    (brush.Style, brush.StrokeWidth) = (SKPaintStyle.Stroke, at[3]);
                    canvas.DrawCircle(at[0], at[1], at[2], brush);
                    break;
                case "m":
                    Crescent(canvas, brush, at[0], at[1], at[2]);
                    break;
                case "s":
                    Star(canvas, brush, at[0], at[1], at[2]);
                    break;
                case "c":
                    for (var i = 0; i < at[0]; i++)
                    {
                        var (sin, cos) = MathF.SinCos(i * 2 * MathF.PI / at[0]);
                        Star(canvas, brush, at[1] + (sin * at[3]), at[2] - (cos * at[3]), at[4]);
                    }
                    break;
                case "a":
                    for (var i = 0; i < at[0] * at[1]; i++)
                        Star(canvas, brush, at[2] + (i % (int)at[0] * at[4]), at[3] + (i / (int)at[0] * at[4]), at[5]);
                    break;
                default:
                    using (var shape = FlagShapes.Of(form))
                    {
                        var scale = at[2] / FlagShapes.Size;
                        shape.Transform(SKMatrix.CreateScaleTranslation(scale, scale, at[0] - (at[2] / 2), at[1] - (at[2] / 2)));
                        canvas.DrawPath(shape, brush);
                    }
                    break;
            }
        }
    }

    static void Bands(SKCanvas canvas, bool isLying, string[][] colors)
    {
        var unit = (isLying ? Height : Width) / colors.Sum(Share);
        var at = 0f;
        foreach (var color in colors)
        {
            var breadth = unit * Share(color);
            using var brush = Brush(color[0]);
            brush.IsAntialias = false;
            canvas.DrawRect(isLying ? new SKRect(0, at, Width, at + breadth) : new SKRect(at, 0, at + breadth, Height), brush);
            at += breadth;
        }

        static float Share(string[] color) => color.Length > 1 ? Number(color[1]) : 1;
    }

    static void Union(SKCanvas canvas, float scale)
    {
        canvas.Save();
        canvas.Scale(scale);
        canvas.ClipRect(new SKRect(0, 0, Width, Height));
        Paint(canvas, "f 012169; X ffffff 8; w c8102e 2.6 M0,1.5L30,21.5M60,38.5L30,18.5M60,-1.5L30,18.5M0,41.5L30,21.5; + ffffff 13; + c8102e 8");
        canvas.Restore();
    }

    static void Cross(SKCanvas canvas, SKPaint brush, float x, float y, float width)
    {
        canvas.DrawRect(x - (width / 2), 0, width, Height, brush);
        canvas.DrawRect(0, y - (width / 2), Width, width, brush);
    }

    static void Crescent(SKCanvas canvas, SKPaint brush, float x, float y, float radius)
    {
        using var moon = Outlines.Circle(x, y, radius);
        using var shadow = Outlines.Circle(x + (radius * 0.28f), y, radius * 0.8f);
        using var crescent = moon.Op(shadow, SKPathOp.Difference);
        canvas.DrawPath(crescent, brush);
    }

    static void Star(SKCanvas canvas, SKPaint brush, float x, float y, float radius)
    {
        using var star = Outlines.Star(x, y, radius, 0.382f);
        canvas.DrawPath(star, brush);
    }

    static void Shape(SKCanvas canvas, SKPaint paint, string path)
    {
        using var shape = SKPath.ParseSvgPathData(path) ?? throw new FormatException($"Not a shape: {path}");
        canvas.DrawPath(shape, paint);
    }

    static SKPaint Brush(string color) => new() { IsAntialias = true, Color = SKColor.Parse(color) };
    static SKPaint Pen(string color, float width, bool isRound) => new()
    {
        IsAntialias = true, Color = SKColor.Parse(color), Style = SKPaintStyle.Stroke, StrokeWidth = width,
        StrokeCap = isRound ? SKStrokeCap.Round : SKStrokeCap.Butt, StrokeJoin = isRound ? SKStrokeJoin.Round : SKStrokeJoin.Miter,
    };
    static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
