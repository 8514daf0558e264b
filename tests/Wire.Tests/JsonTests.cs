using System.Numerics;

namespace Brinewake.Wire.Tests;

public sealed class JsonTests
{
    [Fact]
    public void A_record_is_written_in_its_own_order_and_reads_back_to_the_same_text()
    {
        var record = new Record
        {
            ["zone"] = long.MaxValue, ["angle"] = 270.0, ["half"] = 0.5, ["float"] = 0.1f, ["place"] = new Vector2(1.5f, -2),
            ["rule"] = DayOfWeek.Wednesday, ["text"] = "\"ä\"\\\n\u0001", ["list"] = new List<object?> { true, null, new Record() }, ["gone"] = 1, ["none"] = double.NaN,
        };
        record.Remove("gone");
        const string text = """{"zone":9223372036854775807,"angle":270,"half":0.5,"float":0.1,"place":{"x":1.5,"y":-2},"rule":3,"text":"\"ä\"\\\n\u0001","list":[true,null,{}],"none":null}""";
        Assert.Equal(text, Json.Write(record));
        var read = Json.AsRecord(Json.Read(text));
        Assert.Equal(text, Json.Write(read));
        Assert.Equal<object?>([long.MaxValue, 270L, 0.5], [read["zone"], read["angle"], read["half"]]);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("{\"a\":1,}")]
    [InlineData("{\"a\":1}{}")]
    [InlineData("{'a':1}")]
    [InlineData("\"\\ud800\"")]
    public void Damaged_text_is_a_format_failure(string text)
    {
        Assert.Throws<FormatException>(() => Json.Read(text));
        Assert.False(Json.TryReadRecord(text, out _));
    }

    [Fact]
    public void Nesting_without_end_is_refused_both_ways()
    {
        Assert.Throws<FormatException>(() => Json.Read(new string('[', 100_000)));
        var record = new Record();
        record["self"] = record;
        Assert.Throws<InvalidOperationException>(() => Json.Write(record));
    }

    [Fact]
    public void Half_an_emoji_becomes_a_mark_that_everybody_reads() =>
        Assert.Equal("🚢\ufffd!\ufffd", Json.Read(Json.Write("🚢\ud83d!\udea2")));

    [Fact]
    public void Of_two_entries_with_one_key_the_later_counts() =>
        Assert.Equal("{\"a\":2,\"b\":3}", Json.Write(Json.Read("{\"a\":1,\"b\":3,\"a\":2}")));
}
