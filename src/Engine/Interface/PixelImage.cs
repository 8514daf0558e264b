namespace Brinewake.Engine;

/// <summary>A picture that is its pixels. It keeps them, since whoever draws it releases what he has drawn.</summary>
public sealed class PixelImage : Image
{
    /// <summary>The scale says how many pixels of the bitmap make a unit.</summary>
    public PixelImage(Bitmap bitmap, float scale = 1) : base(bitmap.Width / scale, bitmap.Height / scale) => Bitmap = bitmap.Keep();

    public Bitmap Bitmap { get; }

    public override Bitmap Render(float scale) => Bitmap;
}
