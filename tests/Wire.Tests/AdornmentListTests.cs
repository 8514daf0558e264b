namespace Brinewake.Wire.Tests;

public sealed class AdornmentListTests
{
    [Theory]
    [InlineData("""{"kind":"Emblem","id":900,"name":"Whale","tier":10,"picture":"whale.png","tint":"#F0A040"}""", null)]
    [InlineData("""{"kind":"Flag","id":900,"name":"Whale","picture":"whale.png"}""", "Flag 900 (Whale)")]
    [InlineData("""{"kind":"HitMarker","id":900,"name":"Whale","picture":"whale.png"}""", "can be added")]
    [InlineData("""{"kind":"Emblem","id":0,"name":"Whale","picture":"whale.png"}""", "above 0")]
    [InlineData("""{"kind":"Emblem","id":1,"name":"Whale","picture":"whale.png"}""", "another one")]
    [InlineData("""{"kind":"Emblem","id":899,"name":"Whale","picture":"whale.png"}""", "another one")]
    [InlineData("""{"kind":"Emblem","id":900,"name":"","picture":"whale.png"}""", "no name")]
    [InlineData("""{"kind":"Emblem","id":900,"name":"Whale","tier":11,"picture":"whale.png"}""", "between 1 and 10")]
    [InlineData("""{"kind":"Emblem","id":900,"name":"Whale"}""", "no picture")]
    [InlineData("""{"kind":"Emblem","id":900,"name":"Whale","picture":"whale.png","tint":"orange"}""", "no colour")]
    [InlineData("null", "empty entry")]
    public void A_wrong_line_is_left_out_and_told(string line, string? fault)
    {
        var list = Forms.Read<AdornmentList>($$"""{"adornments":[{"kind":"Emblem","id":899,"name":"Kraken","picture":"kraken.png"},{{line}}]}""");
        var told = new List<string>();
        Assert.Equal(fault is null ? [899, 900] : [899], list.Check(told.Add).Select(static design => design.Id));
        if (fault is null)
            Assert.Empty(told);
        else
            Assert.Contains(fault, Assert.Single(told), StringComparison.Ordinal);
    }
}
