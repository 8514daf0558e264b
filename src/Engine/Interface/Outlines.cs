using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>Closed shapes to fill or to draw around.</summary>
public static class Outlines
{
    public static SKPath Polygon(params ReadOnlySpan<SKPoint> corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners);
        return builder.Detach();
    }

    public static SKPath Circle(float x, float y, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddCircle(x, y, radius);
        return builder.Detach();
    }

    public static SKPath Rounded(SKRect at, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(at, radius, radius);
        return builder.Detach();
    }

    /// <summary>A star of five points, one of them up. Its inner corners lie at the given part of the radius.</summary>
    public static SKPath Star(float x, float y, float radius, float inner)
    {
        Span<SKPoint> corners = stackalloc SKPoint[10];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
            var reach = i % 2 == 0 ? radius : radius * inner;
            corners[i] = new SKPoint(x + (sin * reach), y - (cos * reach));
        }
        return Polygon(corners);
    }
}
