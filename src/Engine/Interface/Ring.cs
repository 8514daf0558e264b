/*
 * Paints a ring as a row of flat pieces, each made of two triangles between an outer and an inner
 * circle around the middle of the area.
 */
using System.Numerics;

namespace Brinewake.Engine;

/// <summary>An arc that closes clockwise from the top: a running time, a progress.</summary>
public sealed class Ring : Visual
{
    public float Filled { get; set; } = 1;
    public float Thickness { get; set; } = 4;

    protected internal override void Paint(Painter painter, Area area)
    {
        var radius = Math.Min(area.Width, area.Height) / 2;
        // Larger rings on finer screens get more pieces; the upper limit also bounds the stack
        // memory taken below.
        var parts = Math.Clamp((int)(radius * painter.PixelsPerUnit), 24, 128);
        var shown = (int)MathF.Ceiling(parts * Math.Clamp(Filled, 0, 1));
        Span<Vector2> corners = stackalloc Vector2[6 * shown];
        var center = area.Center;
        for (var i = 0; i < shown; i++)
        {
            var (outerA, innerA) = At(i / (float)parts);
            // The last piece is cut at Filled: with 24 parts and 0.3 there are 8 pieces, the last
            // from 7/24 to 0.3.
            var (outerB, innerB) = At(Math.Min((i + 1) / (float)parts, Filled));
            var quad = corners.Slice(i * 6, 6);
            (quad[0], quad[1], quad[2], quad[3], quad[4], quad[5]) = (outerA, outerB, innerB, outerA, innerB, innerA);
        }
        painter.Triangles(corners, Tint);

        (Vector2 Outer, Vector2 Inner) At(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var way = new Vector2(sin, cos);
            return (center + (way * radius), center + (way * (radius - Thickness)));
        }
    }
}
