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
    public void A_small_file_that_claims_a_huge_picture_is_refused() =>
        Assert.Throws<InvalidDataException>(static () => Bitmap.FromPng(new Bitmap(9000, 1).ToPng()));
}
