namespace Brinewake.Engine;

/// <summary>Pixels of four bytes (red, green, blue, opacity; colours multiplied by the opacity), the upper row first.</summary>
public sealed class Bitmap
{
    public Bitmap(int width, int height) : this(width, height, new byte[width * height * 4]) { }

    public Bitmap(int width, int height, byte[] pixels)
    {
        if (pixels.Length != width * height * 4)
            throw new ArgumentException("A bitmap needs four bytes for each pixel.");
        (Width, Height, Pixels) = (width, height, pixels);
    }

    public int Width { get; }
    public int Height { get; }
    public byte[] Pixels { get; }
}
