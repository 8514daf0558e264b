namespace Brinewake.Engine;

/// <summary>A band of light that stands on a picture and fades to both sides. Only what the picture itself covers shines.</summary>
static class ShineBand
{
    const int Strips = 12;
    const float Width = 0.3f;
    const float Brightness = 0.5f;

    public static void Paint(Painter painter, Image? image, Area area, float location, float opacity)
    {
        painter.Adds = true;
        for (var i = 0; i < Strips; i++)
        {
            // The band begins and ends outside, so that it is gone at both ends of its way.
            var left = (location * (1 + Width)) - Width + (Width * i / Strips);
            var from = Math.Max(0, left);
            var to = Math.Min(1, left + (Width / Strips));
            if (to <= from)
                continue;
            var light = MathF.Sin((i + 0.5f) / Strips * MathF.PI) * Brightness * opacity;
            painter.Quad(
                image, new Area(from, 0, to - from, 1), area with { X = area.X + (from * area.Width), Width = (to - from) * area.Width },
                Rgba.White.WithAlpha(light));
        }
        painter.Adds = false;
    }
}
