using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>A picture made of strokes and shapes, drawn at the size at which it shows. Its units run from the upper left corner.</summary>
public sealed class DrawnImage(float width, float height, Action<SKCanvas> draw) : Image(width, height)
{
    public override bool IsScalable => true;

    public override Bitmap Render(float scale)
    {
        var info = new SKImageInfo(
            Math.Max(1, (int)MathF.Ceiling(Width * scale)), Math.Max(1, (int)MathF.Ceiling(Height * scale)), SKColorType.Rgba8888, SKAlphaType.Premul);
        var bitmap = new Bitmap(info.Width, info.Height);
        var pinned = GCHandle.Alloc(bitmap.Pixels, GCHandleType.Pinned);
        try
        {
            using var surface = SKSurface.Create(info, pinned.AddrOfPinnedObject(), info.RowBytes);
            surface.Canvas.Scale(info.Width / Width, info.Height / Height);
            draw(surface.Canvas);
            surface.Canvas.Flush();
        }
        finally
        {
            pinned.Free();
        }
        return bitmap;
    }
}
