using System.Text.RegularExpressions;
using Brinewake.Server.Rooms;

namespace Brinewake.Server.Tests;

public sealed class RoomFilterTests
{
    static readonly Record room = new() { ["C0"] = 10L, ["C1"] = "ida", ["C9"] = 1L };

    [Theory]
    [InlineData("C9 = 1 AND C0 > 8 AND C0 < 12", true)]
    [InlineData("C9 = 1 AND C0 > 10", false)]
    [InlineData("C9=2 or C0>=10 and C0<=10", true)]
    [InlineData("(C9 = 2 OR C0 = 10) AND C0 <> 10", false)]
    [InlineData("C1 <> 'bo' AND C1 != \"null\"", true)]
    [InlineData("C0 > -3", true)]
    [InlineData("  ", true)]
    [InlineData("C5 <> 3", false)]
    [InlineData("C1 <> 3", false)]
    public void A_room_fits_or_not(string filter, bool fits) => Assert.Equal(fits, new RoomFilter(filter).Fits(room));

    [Theory]
    [InlineData("C0 > [rank - 2")]
    [InlineData("C0 = 1; drop table Records")]
    [InlineData("C1 = 'ida' --")]
    [InlineData("C1 = 'ida")]
    [InlineData("1 = 1")]
    [InlineData("C0 = 1 AND")]
    [InlineData("C0 = 99999999999999999999")]
    public void What_is_no_filter_is_refused(string filter) => Assert.Throws<FormatException>(() => new RoomFilter(filter));

    [Fact]
    public void Each_search_ends_with_everybody_who_plays_the_same()
    {
        var properties = Json.AsRecord(Json.Read(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Content", "properties.json"))));
        var searches = new[] { "mmCond", "mmCondBr" }.SelectMany(key => Json.AsRecord(properties[key]).Values).ToList();
        Assert.Equal(10, searches.Count);
        foreach (var steps in searches.Select(Json.AsList))
        {
            var filters = steps.ConvertAll(static step => new RoomFilter(Regex.Replace((string)Json.AsRecord(step)["cond"]!, @"#\w+|\[.*?\]", "1")));
            Assert.Equal([false, false, true], filters.Select(static filter => filter.Fits(new() { ["C8"] = 1L, ["C9"] = 1L })));
        }
    }

    [Fact]
    public void Deep_nesting_is_refused() =>
        Assert.Throws<FormatException>(static () => new RoomFilter(new string('(', 400) + "C0 = 1" + new string(')', 400)));
}
