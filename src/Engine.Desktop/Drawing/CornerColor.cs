using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Hands colours to the batch, multiplied by their opacity as all our pictures are.</summary>
static class CornerColor
{
    public static void Set(Rgba color, float opacity, bool adds)
    {
        var alpha = Math.Clamp(color.A * opacity, 0, 1) * 255;
        // Light that is added covers nothing.
        Rlgl.Color4ub(Channel(color.R), Channel(color.G), Channel(color.B), adds ? (byte)0 : (byte)alpha);

        byte Channel(float value) => (byte)(Math.Clamp(value, 0, 1) * alpha);
    }
}
