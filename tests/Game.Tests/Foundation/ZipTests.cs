using System.Buffers.Binary;

namespace Quarvel.Corvane.Tests.Foundation;

public sealed class ZipTests : SceneTest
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
        Host.Chance.Fill(random);
        var text = Convert.ToBase64String(random);
        Assert.Equal(text, QVZipper.UnzipString(QVZipper.ZipString(text)));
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

    [Fact]
    public void Whole_values_travel_zipped()
    {
        var read = Json.AsRecord(QVZipper.UnzipObject(QVZipper.ZipObject(new Record { ["wins"] = 3, ["rate"] = 0.5 })));
        Assert.Equal<object?>([3L, 0.5], read.Values);
        Assert.Throws<FormatException>(() => QVZipper.UnzipObject(12345L));
        Assert.Throws<FormatException>(() => QVZipper.UnzipObject(null));
    }

    [Fact]
    public void The_server_can_switch_zipping_off()
    {
        QVZipper.ProcessAttributes(new Record { ["OTHER"] = 1 });
        Assert.True(QVZipper.IsEnabled);
        QVZipper.ProcessAttributes(new Record { ["NOZIP"] = false });
        QVZipper.ProcessAttributes([]);
        Assert.False(QVZipper.IsEnabled);
    }
}
