using SkiaSharp;

namespace Brinewake.Engine.Tests;

public sealed class BitmapTests
{
    [Theory]
    [InlineData(600, 512)]
    [InlineData(300, 300)]
    [InlineData(9000, 512)]
    public void A_square_is_cut_out_and_made_smaller_when_it_is_large(int side, int expected)
    {
        var picture = new Bitmap(900, 700);
        picture.Pixels.Fill(255);
        // Everything left of the cut is black.
        for (var y = 0; y < picture.Height; y++)
            picture.Pixels.Slice(y * picture.Width * 4, 4 * Math.Min(200, picture.Width - Math.Min(side, 700))).Clear();
        var square = picture.CropSquare(200, 50, side, mostPixels: 512);
        Assert.Equal((expected, expected), (square.Width, square.Height));
        Assert.Equal(-1, square.Pixels.IndexOfAnyExcept((byte)255));
        Assert.Equal(expected, Bitmap.FromPng(square.ToPng()).Width);
    }

    [Fact]
    public void A_picture_keeps_its_pixels_when_it_has_been_drawn_and_nobody_reads_released_ones()
    {
        var photo = Bitmap.Draw(20, 10, 1, static canvas => canvas.Clear(SKColors.Red));
        var picture = new PixelImage(photo);
        picture.Render(1).Release();
        Assert.Equal(255, photo.CropSquare(5, 0, 10, mostPixels: 10).Pixels[0]);

        var drawn = Bitmap.Draw(20, 10, 1, static canvas => canvas.Clear(SKColors.Red));
        drawn.Release();
        Assert.Throws<ObjectDisposedException>(drawn.ToPng);
        Assert.Throws<ObjectDisposedException>(() => drawn.CropSquare(0, 0, 10, 10));
    }

    [Fact]
    public void A_small_file_that_claims_a_huge_picture_is_refused() =>
        Assert.Throws<InvalidDataException>(static () => Bitmap.FromPng(new Bitmap(9000, 1).ToPng()));

    [Theory]
    [InlineData(1, 32, 16, true)]
    [InlineData(3, 32, 16, false)]
    [InlineData(6, 16, 32, true)]
    [InlineData(8, 16, 32, false)]
    public void A_photo_stands_as_the_camera_was_held(byte held, int width, int height, bool isRedFirst)
    {
        var photo = Bitmap.Draw(64, 32, 1, static canvas =>
        {
            canvas.Clear(SKColors.Blue);
            using var red = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(0, 0, 32, 32, red);
        }).ToJpeg();
        byte[] note = [0xFF, 0xE1, 0, 34, .. "Exif\0\0MM\0*"u8, 0, 0, 0, 8, 0, 1, 1, 0x12, 0, 3, 0, 0, 0, 1, 0, held, 0, 0, 0, 0, 0, 0];
        var read = Bitmap.FromPhoto([.. photo[..2], .. note, .. photo[2..]], mostSide: 32);
        Assert.Equal((width, height, isRedFirst), (read.Width, read.Height, read.Pixels[0] > 128));
    }
}
