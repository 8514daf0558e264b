using System.Numerics;
using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>Lines through some points, of which the first is the surface of a sea. Places are parts of the element, from its lower left.</summary>
sealed class WeekCurve : Visual
{
    public const float CalmSea = 0.4f;
    const float Step = 4;
    DrawnImage? drawn;

    /// <summary>Each line goes on to both edges at the height of its ends. Without points the sea is calm.</summary>
    public required Vector2[][] Lines { get; init; }

    protected override void Paint(Painter painter, Area area)
    {
        if (drawn is null || drawn.Width != area.Width || drawn.Height != area.Height)
            drawn = new DrawnImage(area.Width, area.Height, Draw);
        painter.Picture(drawn, area, Tint);
    }

    void Draw(SKCanvas canvas)
    {
        var (width, height) = (drawn!.Width, drawn.Height);
        var surface = Trace(Lines[0], width, height);
        using var sea = Outlines.Polygon([.. surface, new(width, height), new(0, height)]);
        var top = surface.Min(static point => point.Y);
        canvas.Draw(sea, Brushes.Slope(top, height, Brushes.Color(0x2A86AC, 0xD0), Brushes.Color(0x174C74, 0xC0), Brushes.Color(0x0A1C33, 0xA0)));
        // Swell below the surface, fainter with each wave.
        for (var wave = 1; wave <= 4; wave++)
            Line(canvas, surface, Brushes.Line(0x9FE4F5, 1.2f, (byte)(0x60 / wave)), wave * wave * 5);
        Line(canvas, surface, Brushes.Line(0x7FD4E8, 9, 0x38));
        Line(canvas, surface, Brushes.Line(0xD8F6FF, 3));
        for (var i = 1; i < Lines.Length; i++)
            Line(canvas, Trace(Lines[i], width, height), Brushes.Line(0xFF7D6B, 2.5f));
        foreach (var (line, color) in Lines.Select(static (line, index) => (line, index == 0 ? SKColors.White : Brushes.Color(0xFF7D6B))).Reverse())
        {
            foreach (var point in line)
            {
                var isLast = line == Lines[0] && point == line[^1];
                canvas.Disc(point.X * width, (1 - point.Y) * height, isLast ? 9 : 6, Brushes.Plain(0x0B192C));
                canvas.Disc(point.X * width, (1 - point.Y) * height, isLast ? 7 : 4.5f, Brushes.Plain(isLast ? Brushes.Color(0xFFD65A) : color));
            }
        }
    }

    static void Line(SKCanvas canvas, SKPoint[] points, SKPaint brush, float down = 0)
    {
        using var way = new SKPathBuilder();
        way.AddPoly([.. points.Select(point => new SKPoint(point.X, point.Y + down))], false);
        using var line = way.Detach();
        canvas.Draw(line, brush);
    }

    /// <summary>A soft way that is level at each point, so that none of its crests is higher than a week was.</summary>
    static SKPoint[] Trace(Vector2[] points, float width, float height)
    {
        var traced = new List<SKPoint>();
        for (var x = 0f; x < width + Step; x += Step)
            traced.Add(new SKPoint(x, (1 - HeightAt(points, x / width)) * height));
        return [.. traced];
    }

    static float HeightAt(Vector2[] points, float x)
    {
        var next = Array.FindIndex(points, point => point.X > x);
        if (points.Length == 0)
            return CalmSea;
        if (next <= 0)
            return next == 0 ? points[0].Y : points[^1].Y;
        var (from, to) = (points[next - 1], points[next]);
        var way = (x - from.X) / (to.X - from.X);
        return float.Lerp(from.Y, to.Y, way * way * (3 - (2 * way)));
    }
}
