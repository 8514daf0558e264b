using System.Numerics;
using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>What the first lesson draws over the boards.</summary>
static class TutorialImages
{
    const float Cell = 50;
    const float EdgeWidth = 14;

    /// <summary>The way begins where the hand does not hide it.</summary>
    const float FirstDot = 0.2f;
    const float EdgeSide = (2 * EdgeWidth) + 4;

    /// <summary>The hand's width as a part of its height, and its fingertip as a part of both.</summary>
    public const float HandWidth = 104f / 140;
    public static readonly Vector2 Fingertip = new(42f / 104, 1 - (5f / 140));
    static readonly SKColor ink = new(0x0B, 0x15, 0x26);

    /// <summary>Where the dark around a lit place begins; white, so that it takes the colour of that dark.</summary>
    public static Image Edge => Get(nameof(Edge), static () => new DrawnImage(EdgeSide, EdgeSide, static canvas =>
    {
        canvas.Clear(SKColors.White);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.DstOut, MaskFilter = blur };
        canvas.DrawRoundRect(new SKRect(7, 7, EdgeSide - 7, EdgeSide - 7), 6, 6, paint);
    })
    { Borders = new Vector4(EdgeWidth) });

    /// <summary>The rings around a finger that presses.</summary>
    public static Image Touch => Get(nameof(Touch), static () => new DrawnImage(76, 76, static canvas =>
    {
        using var paint = Stroke(3, SKColors.White);
        canvas.DrawCircle(38, 38, 21, paint);
        (paint.StrokeWidth, paint.Color) = (2, SKColors.White.WithAlpha(110));
        canvas.DrawCircle(38, 38, 33, paint);
    }));

    /// <summary>A dashed frame around some tiles of a column.</summary>
    public static Image Frame(int length) => Get($"{nameof(Frame)}{length}", () => new DrawnImage(Cell, Cell * length, canvas =>
    {
        using var paint = Stroke(3, new SKColor(0xFF, 0x9E, 0x42));
        using var dashes = SKPathEffect.CreateDash([12, 8], 4);
        paint.PathEffect = dashes;
        canvas.DrawRoundRect(new SKRect(2, 2, Cell - 2, (Cell * length) - 2), 5, 5, paint);
    }));

    /// <summary>A dotted way over a board, from one tile to the edge of another.</summary>
    public static Image Way(int boardSize, Vector2 from, Vector2 to) => Get(
        $"{nameof(Way)} {boardSize} {from} {to}", () => new DrawnImage(Cell * boardSize, Cell * boardSize, canvas =>
        {
            using var way = new SKPathBuilder();
            for (var part = FirstDot; part <= 1; part += 0.04f)
            {
                var at = (WayAt(from, to - new Vector2(0.7f, 0), part) + new Vector2(0.5f)) * Cell;
                if (part == FirstDot)
                    way.MoveTo(at.X, at.Y);
                else
                    way.LineTo(at.X, at.Y);
            }
            using var curve = way.Detach();
            using var dots = SKPathEffect.CreateDash([0.1f, 15], 0);
            using var paint = Stroke(7, SKColors.White);
            paint.PathEffect = dots;
            canvas.DrawPath(curve, paint);
            paint.PathEffect = null;
            using var head = SKPath.ParseSvgPathData("M-13 -12L0 0L-13 12");
            canvas.Translate((to.X - 0.05f) * Cell, (to.Y + 0.5f) * Cell);
            canvas.DrawPath(head, paint);
        }));

    /// <summary>The way of a dragged ship, in tiles: first upwards, past the others.</summary>
    public static Vector2 WayAt(Vector2 from, Vector2 to, float part)
    {
        var bend = new Vector2(float.Lerp(from.X, to.X, 0.1f), to.Y);
        return Vector2.Lerp(Vector2.Lerp(from, bend, part), Vector2.Lerp(bend, to, part), part);
    }

    /// <summary>A gloved hand that points upwards.</summary>
    public static Image Hand => Get(nameof(Hand), static () => new DrawnImage(104, 140, static canvas =>
    {
        using var glove = Glove();
        using var cuff = Outlines.Rounded(new SKRect(38, 106, 88, 119), 4);
        using var sleeve = SKPath.ParseSvgPathData("M36 117H90L94 138H32Z");
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4))
        using (var shadow = new SKPaint { IsAntialias = true, Color = SKColors.Black.WithAlpha(140), MaskFilter = blur })
        {
            canvas.Save();
            canvas.Translate(3, 5);
            canvas.DrawPath(glove, shadow);
            canvas.DrawPath(sleeve, shadow);
            canvas.Restore();
        }
        Dress(canvas, sleeve, 0xFF2A4E74, 0xFF10233A);
        using (var gold = new SKPaint { IsAntialias = true, Color = new SKColor(0xFFE0B54A) })
        {
            canvas.DrawRect(34.5f, 123, 57.5f, 4, gold);
            canvas.DrawRect(33.5f, 130, 59.5f, 4, gold);
        }
        Dress(canvas, glove, 0xFFFFFFFF, 0xFFC6D2DE);
        Dress(canvas, cuff, 0xFFFFFFFF, 0xFFB3C1CF);
        using var creases = SKPath.ParseSvgPathData("M51 58V78M66.5 62V82M81.5 66V84M38 80Q42 88 41 96");
        using var paint = Stroke(2, new SKColor(0x8F, 0xA2, 0xB5));
        canvas.DrawPath(creases, paint);
    }));

    /// <summary>Four fingers of which one points, a thumb, and the palm that joins them.</summary>
    static SKPath Glove()
    {
        var glove = SKPath.ParseSvgPathData("M33 62H95V84Q95 104 84 112H42Q34 106 33 92Z");
        Add(SKPath.ParseSvgPathData("M36 100Q22 92 12 74Q8 65 15 62Q21 60 26 67L38 80Z"));
        Add(Outlines.Rounded(new SKRect(33, 3, 51, 81), 9));
        Add(Outlines.Rounded(new SKRect(50, 43, 67, 87), 8.5f));
        Add(Outlines.Rounded(new SKRect(66, 47, 82, 89), 8));
        Add(Outlines.Rounded(new SKRect(81, 53, 95, 91), 7));
        return glove;

        void Add(SKPath part)
        {
            using (part)
            using (var before = glove)
                glove = before.Op(part, SKPathOp.Union);
        }
    }

    /// <summary>Lit from the upper left, with a dark outline.</summary>
    static void Dress(SKCanvas canvas, SKPath shape, uint light, uint shade)
    {
        using var edge = Stroke(3.2f, ink);
        canvas.DrawPath(shape, edge);
        var bounds = shape.Bounds;
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(bounds.Left, bounds.Top), new SKPoint(bounds.Right, bounds.Bottom),
            [new(light), new(light), new(shade)], [0, 0.4f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawPath(shape, paint);
    }

    static SKPaint Stroke(float width, SKColor color) => new()
    {
        IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        Color = color,
    };

    static Image Get(string name, Func<Image> make) => Host.Current.Assets.GetOrMake($"Lesson/{name}", make);
}
