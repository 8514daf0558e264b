using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Shows a picture in a few large tiles, so that nobody is recognised in it.</summary>
public static class Pixelation
{
    public static Image Make(Image picture, int tiles)
    {
        var small = new Lazy<SKImage>(() =>
        {
            var bitmap = picture.Render(1).CropSquare(0, 0, int.MaxValue, tiles);
            return SKImage.FromPixelCopy(new SKImageInfo(bitmap.Width, bitmap.Height, SKColorType.Rgba8888, SKAlphaType.Premul), bitmap.Pixels);
        });
        var side = Math.Min(picture.Width, picture.Height);
        return new DrawnImage(
            side, side, canvas => canvas.DrawImage(small.Value, SKRect.Create(side, side), new SKSamplingOptions(SKFilterMode.Nearest)));
    }
}
