namespace Quarvel.Corvane.Tests.Foundation;

public sealed class ZipTests : GameTest
{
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
