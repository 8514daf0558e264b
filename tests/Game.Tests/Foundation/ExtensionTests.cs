namespace Quarvel.Corvane.Tests.Foundation;

public sealed class ExtensionTests : GameTest
{
    [Fact]
    public void Records_take_optional_values_only_when_they_are_set()
    {
        var record = new Record { ["kept"] = "old" };
        record.AddOrReplace("kept", null);
        record.AddIfTrue("no", false);
        record.AddIfNotZero("zero", 0);
        record.AddIfNotZero("", 5);
        record.AddIfNotZero("sum", 7);
        record.AddIfTrue("yes", true);
        Assert.Equal("""{"kept":"old","sum":7,"yes":true}""", Json.Write(record));
    }
}
