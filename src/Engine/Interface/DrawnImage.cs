using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>A picture made of strokes and shapes, drawn at the size at which it shows. Its units run from the upper left corner.</summary>
public sealed class DrawnImage(float width, float height, Action<SKCanvas> draw) : Image(width, height)
{
    /// <summary>Whether it is only soft light without an edge. That may be stretched, which costs less than drawing it large.</summary>
    public bool IsSoft { get; init; }

    public override bool IsScalable => !IsSoft;
    public override Bitmap Render(float scale) => Bitmap.Draw(Width, Height, scale, draw);
}
