using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>A picture made of strokes and shapes, drawn at the size at which it shows. Its units run from the upper left corner.</summary>
public sealed class DrawnImage(float width, float height, Action<SKCanvas> draw) : Image(width, height)
{
    public override bool IsScalable => true;
    public override Bitmap Render(float scale) => Bitmap.Draw(Width, Height, scale, draw);
}
