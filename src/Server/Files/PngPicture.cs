using System.Buffers.Binary;
using SkiaSharp;

namespace Brinewake.Server.Files;

/// <summary>Pictures that other games will unpack. What else a file may carry does not come along.</summary>
static class PngPicture
{
    const int WidthAt = 16;
    const int HeightAt = 20;
    const int HeadLength = 24;

    static readonly byte[] start = [0x89, .. "PNG\r\n"u8, 0x1A, 0x0A, 0, 0, 0, 13, .. "IHDR"u8];

    /// <summary>The same pixels in a new file; none when this is no square picture with sides up to the given one.</summary>
    public static byte[]? Redraw(byte[] content, int mostSide)
    {
        if (!IsSquare(content, mostSide)) // before it is unpacked: a small file can claim any size
            return null;
        using var data = SKData.CreateCopy(content);
        using var codec = SKCodec.Create(data);
        if (codec is null)
            return null;
        using var pixels = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        if (codec.GetPixels(pixels.Info, pixels.GetPixels()) != SKCodecResult.Success)
            return null;
        using var written = pixels.Encode(SKEncodedImageFormat.Png, 100);
        return written.ToArray();
    }

    static bool IsSquare(ReadOnlySpan<byte> content, int mostSide)
    {
        if (content.Length <= HeadLength || !content.StartsWith(start))
            return false;
        var width = BinaryPrimitives.ReadUInt32BigEndian(content[WidthAt..]);
        return width > 0 && width <= mostSide && width == BinaryPrimitives.ReadUInt32BigEndian(content[HeightAt..]);
    }
}
