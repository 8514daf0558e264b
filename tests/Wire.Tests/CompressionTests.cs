using System.Buffers.Binary;

namespace Brinewake.Wire.Tests;

public sealed class CompressionTests
{
    [Theory]
    [InlineData("", 0)]
    [InlineData("ä", 2)]
    [InlineData("{\"ships\":[1,2,3]}", 17)]
    public void A_text_comes_back_and_carries_its_length_in_bytes(string text, int length)
    {
        var zipped = StringCompressor.CompressString(text);
        Assert.Equal(length, BinaryPrimitives.ReadInt32LittleEndian(Convert.FromBase64String(zipped)));
        Assert.Equal(text, StringCompressor.DecompressString(zipped));
    }

    [Fact]
    public void A_long_text_that_comes_in_many_pieces_is_read_to_its_end()
    {
        var random = new byte[300_000];
        new Random(1).NextBytes(random);
        var text = Convert.ToBase64String(random);
        Assert.Equal(text, StringCompressor.DecompressString(StringCompressor.CompressString(text)));
    }

    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(-1)]
    [InlineData(4)]
    [InlineData(6)]
    public void A_length_that_does_not_hold_is_refused(int claimed)
    {
        var zipped = Convert.FromBase64String(StringCompressor.CompressString("water"));
        BinaryPrimitives.WriteInt32LittleEndian(zipped, claimed);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<InvalidDataException>(() => StringCompressor.DecompressString(Convert.ToBase64String(zipped)));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1 << 20);
    }
}
