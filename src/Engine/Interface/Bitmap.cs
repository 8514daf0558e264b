using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>
/// Pixels of four bytes (red, green, blue, opacity; colours multiplied by the opacity), the upper row first.
/// </summary>
public sealed class Bitmap
{
    const int MostSide = 8192;
    byte[] pixels;
    bool isBorrowed;

    public Bitmap(int width, int height) : this(width, height, new byte[width * height * 4]) { }

    public Bitmap(int width, int height, byte[] pixels)
    {
        if (pixels.Length < width * height * 4)
            throw new ArgumentException("A bitmap needs four bytes for each pixel.");
        (Width, Height, this.pixels) = (width, height, pixels);
    }

    Bitmap(int width, int height, bool isBorrowed) : this(width, height, Buffers<byte>.Rent(width * height * 4)) => this.isBorrowed = isBorrowed;

    /// <summary>How a picture is drawn that may have to become smaller.</summary>
    internal static SKSamplingOptions Smooth => new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public int Width { get; }
    public int Height { get; }
    public Span<byte> Pixels => pixels.AsSpan(0, Width * Height * 4);

    /// <summary>An empty bitmap in borrowed memory: who is done with the pixels calls <see cref="Release"/>.</summary>
    public static Bitmap Borrow(int width, int height)
    {
        var bitmap = new Bitmap(width, height, isBorrowed: true);
        bitmap.Pixels.Clear();
        return bitmap;
    }

    /// <summary>Draws a bitmap of this size in borrowed memory.</summary>
    public static Bitmap Draw(float width, float height, float scale, Action<SKCanvas> draw)
    {
        var info = new SKImageInfo(
            Math.Max(1, (int)MathF.Ceiling(width * scale)), Math.Max(1, (int)MathF.Ceiling(height * scale)),
            SKColorType.Rgba8888, SKAlphaType.Premul);
        var bitmap = Borrow(info.Width, info.Height);
        var pinned = bitmap.Pin();
        try
        {
            using var surface = SKSurface.Create(info, pinned.AddrOfPinnedObject(), info.RowBytes);
            surface.Canvas.Scale(scale);
            draw(surface.Canvas);
            surface.Canvas.Flush();
        }
        finally
        {
            pinned.Free();
        }
        return bitmap;
    }

    /// <summary>Reads a picture file. One that would take more memory than any picture needs is not read: a small file can claim any size.</summary>
    public static Bitmap FromPng(ReadOnlySpan<byte> file, int mostSide = MostSide)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("Not a readable picture.");
        if (codec.Info.Width > mostSide || codec.Info.Height > mostSide)
            throw new InvalidDataException("The picture is too large.");
        using var decoded = SKBitmap.Decode(codec) ?? throw new InvalidDataException("Not a readable picture.");
        using var converted = new SKBitmap(new SKImageInfo(decoded.Width, decoded.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(converted))
            canvas.DrawBitmap(decoded, 0, 0, SKSamplingOptions.Default);
        return new Bitmap(converted.Width, converted.Height, converted.GetPixelSpan().ToArray());
    }

    /// <summary>Reads a photo upright, as the camera was held, and makes it smaller when a side has more than the given pixels.</summary>
    public static Bitmap FromPhoto(ReadOnlySpan<byte> file, int mostSide)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("Not a readable picture.");
        if ((long)codec.Info.Width * codec.Info.Height > (long)MostSide * MostSide)
            throw new InvalidDataException("The picture is too large.");
        using var decoded = SKBitmap.Decode(codec) ?? throw new InvalidDataException("Not a readable picture.");
        var turn = codec.EncodedOrigin switch
        {
            SKEncodedOrigin.RightTop => 90,
            SKEncodedOrigin.BottomRight => 180,
            SKEncodedOrigin.LeftBottom => 270,
            _ => 0,
        };
        var (width, height) = turn % 180 == 0 ? (decoded.Width, decoded.Height) : (decoded.Height, decoded.Width);
        var scale = Math.Min(1, mostSide / (float)Math.Max(width, height));
        using var image = SKImage.FromBitmap(decoded);
        return Draw(width * scale, height * scale, 1, canvas =>
        {
            canvas.Scale(scale);
            canvas.Translate(width / 2f, height / 2f);
            canvas.RotateDegrees(turn);
            canvas.DrawImage(image, SKRect.Create(-decoded.Width / 2f, -decoded.Height / 2f, decoded.Width, decoded.Height), Smooth);
        });
    }

    /// <summary>A square part of the picture, made smaller when its side has more than the given pixels.</summary>
    public Bitmap CropSquare(int left, int top, int side, int mostPixels)
    {
        side = Math.Clamp(side, 1, Math.Min(Width, Height));
        left = Math.Clamp(left, 0, Width - side);
        top = Math.Clamp(top, 0, Height - side);
        var pinned = Pin();
        try
        {
            using var image = SKImage.FromPixels(
                new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), pinned.AddrOfPinnedObject());
            // Cut out first: what lies beside the square must not colour its edges.
            using var square = image.Subset(SKRectI.Create(left, top, side, side));
            var kept = Math.Min(side, mostPixels);
            return Draw(kept, kept, 1, canvas => canvas.DrawImage(square, SKRect.Create(kept, kept), Smooth));
        }
        finally
        {
            pinned.Free();
        }
    }

    /// <summary>The same with one pixel, their mean, for so many along either side.</summary>
    public Bitmap Reduced(int times)
    {
        if (times == 1)
            return this;
        var pinned = Pin();
        try
        {
            using var image = SKImage.FromPixels(
                new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), pinned.AddrOfPinnedObject());
            return Draw(Width / times, Height / times, 1, canvas => canvas.DrawImage(image, SKRect.Create(Width / times, Height / times), Smooth));
        }
        finally
        {
            pinned.Free();
        }
    }

    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100);

    /// <summary>Takes a tenth of the room, and changes the pixels a little.</summary>
    public byte[] ToJpeg() => Encode(SKEncodedImageFormat.Jpeg, 75);

    byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        var pinned = Pin();
        try
        {
            using var image = SKImage.FromPixels(
                new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), pinned.AddrOfPinnedObject());
            using var data = image.Encode(format, quality);
            return data.ToArray();
        }
        finally
        {
            pinned.Free();
        }
    }

    /// <summary>Keeps borrowed memory for as long as somebody holds the bitmap; from then on a release does nothing.</summary>
    public Bitmap Keep()
    {
        isBorrowed = false;
        return this;
    }

    /// <summary>Gives borrowed memory back; the pixels may not be read any more.</summary>
    public void Release()
    {
        if (!isBorrowed || pixels.Length == 0)
            return;
        Buffers<byte>.Return(pixels);
        pixels = [];
    }

    /// <summary>For code outside the runtime, which would read on behind memory that has been given back.</summary>
    GCHandle Pin() => pixels.Length > 0 ? GCHandle.Alloc(pixels, GCHandleType.Pinned) : throw new ObjectDisposedException(nameof(Bitmap));
}
