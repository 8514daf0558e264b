using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Paints shoulder boards and the gems of the highest ranks on a field of 100 × 100.</summary>
static class RankPainter
{
    public const float Field = 100;
    const int StarsOfTier = 5;
    static readonly SKColor[] gold = [new(0xFF, 0xE0, 0x8A), new(0xD4, 0xAF, 0x37), new(0x9C, 0x7A, 0x1C)];
    static readonly SKColor[] cloth = [new(0x2A, 0x4E, 0x74), new(0x12, 0x28, 0x42)];

    /// <summary>Bronze, silver and gold, in which the stars of the diamond ranks come one after the other.</summary>
    static readonly SKColor[][] tiers =
    [
        [new(0xF2, 0xB0, 0x7E), new(0xB8, 0x6B, 0x35), new(0x7A, 0x40, 0x18)],
        [new(0xFF, 0xFF, 0xFF), new(0xB9, 0xC6, 0xD2), new(0x7C, 0x8C, 0x9C)], gold,
    ];

    public static void PaintBoard(SKCanvas canvas, Insignia sign)
    {
        using (var board = SKPath.ParseSvgPathData("M24 97V24Q24 20 28 17L46 5Q50 3 54 5L72 17Q76 20 76 24V97Z"))
        {
            Fill(canvas, board, cloth);
            Stroke(canvas, board, 3);
        }
        canvas.DrawCircle(50, 17, 4, Brush(gold, 13, 21));
        var y = 91f;
        if (sign.HasBroadRing)
            y = Ring(canvas, y, 16);
        for (var i = 0; i < sign.Rings; i++)
            y = Ring(canvas, y, 7);
        if (sign.HasHalfRing)
            y = Ring(canvas, y, 3);
        for (var i = 0; i < sign.Chevrons; i++)
        {
            Stroke(canvas, $"M31 {Text(y - 10)}L50 {Text(y)}L69 {Text(y - 10)}", 6);
            y -= 11;
        }
        if (sign.HasLoop)
            Stroke(canvas, $"M50 {Text(y + 1)}Q38 {Text(y - 8)} 50 {Text(y - 16)}Q62 {Text(y - 8)} 50 {Text(y + 1)}", 4);
        if (sign.HasAnchor)
            Stroke(canvas, "M50 31A3.5 3.5 0 1 0 50 24A3.5 3.5 0 1 0 50 31V51M42 35H58M37 42Q39 51 50 52Q61 51 63 42", 3.5f);
        PaintStars(canvas, sign.Stars, 50, (y + 24) / 2, sign.Stars > 4 ? 7.6f : 9.5f, gold);
    }

    /// <summary>A cut gem with up to five stars below it.</summary>
    public static void PaintGem(SKCanvas canvas, int rank)
    {
        Facet("M28 10H72L92 34L50 74L8 34Z", 0x8FE3F5, 0x1F7FA8);
        Facet("M28 10H72L64 34H36Z", 0xE9FCFF, 0x9BE4F4);
        Facet("M36 34H64L50 74Z", 0xC2F3FC, 0x46A9CB);
        Facet("M8 34L28 10L36 34Z", 0xB4EEFA, 0x6CCBE4);
        PaintStars(canvas, ((rank - 1) % StarsOfTier) + 1, 50, 87, 9, TierOf(rank), inRow: true);

        void Facet(string path, uint light, uint dark)
        {
            using var shape = SKPath.ParseSvgPathData(path);
            Fill(canvas, shape, [new SKColor(0xFF000000 | light), new SKColor(0xFF000000 | dark)]);
        }
    }

    /// <summary>One star of the rank's tier, for lists.</summary>
    public static void PaintStar(SKCanvas canvas, int rank) => PaintStars(canvas, 1, 50, 52, 44, TierOf(rank));

    static SKColor[] TierOf(int rank) => tiers[Math.Clamp((rank - 1) / StarsOfTier, 0, tiers.Length - 1)];

    static void PaintStars(SKCanvas canvas, int count, float x, float y, float radius, SKColor[] colors, bool inRow = false)
    {
        var columns = inRow ? count : Math.Min(2, count);
        for (var i = 0; i < count; i++)
        {
            var row = i / columns;
            var inThisRow = Math.Min(columns, count - (row * columns));
            var rows = (count + columns - 1) / columns;
            using var star = Outlines.Star(
                x + (((i % columns) - ((inThisRow - 1) / 2f)) * radius * 2.1f), y + ((row - ((rows - 1) / 2f)) * radius * 2), radius, 0.42f);
            Fill(canvas, star, colors);
        }
    }

    static float Ring(SKCanvas canvas, float y, float height)
    {
        using var brush = Brush(gold, y - height, y);
        canvas.DrawRect(25.5f, y - height, 49, height, brush);
        return y - height - 4;
    }

    static void Fill(SKCanvas canvas, SKPath shape, SKColor[] colors)
    {
        using var brush = Brush(colors, shape.Bounds.Top, shape.Bounds.Bottom);
        canvas.DrawPath(shape, brush);
    }

    static void Stroke(SKCanvas canvas, string path, float width)
    {
        using var line = SKPath.ParseSvgPathData(path);
        Stroke(canvas, line, width);
    }

    static void Stroke(SKCanvas canvas, SKPath line, float width)
    {
        using var pen = Brush(gold, line.Bounds.Top, line.Bounds.Bottom);
        (pen.Style, pen.StrokeWidth, pen.StrokeCap, pen.StrokeJoin) = (SKPaintStyle.Stroke, width, SKStrokeCap.Round, SKStrokeJoin.Round);
        canvas.DrawPath(line, pen);
    }

    static SKPaint Brush(SKColor[] colors, float top, float bottom) => new()
    {
        IsAntialias = true, Shader = SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, bottom), colors, SKShaderTileMode.Clamp),
    };

    static string Text(float number) => number.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
