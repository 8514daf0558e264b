using SkiaSharp;

namespace Brinewake.Engine;

static class SkiaColors
{
    public static SKColor ToSkia(this Rgba color) => new(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));

    static byte Byte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
