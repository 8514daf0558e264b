namespace Quarvel.Corvane;

public static class TextureExtensions
{
    /// <summary>The picture as pixels of its own, such as for a file. Whatever becomes of the source does not change them.</summary>
    public static PixelImage GetReadableCopy(this Image source)
    {
        var drawn = source.Render(1);
        return new PixelImage(new Bitmap(drawn.Width, drawn.Height, drawn.Pixels.ToArray()));
    }
}
