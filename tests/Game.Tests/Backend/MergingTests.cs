/*
 * Checks the three-way merge of JSON data: an agreed state, the own state and the one that came
 * are joined by rules chosen per field name. The theory feeds plain JSON through one shared set of
 * rules and compares the written text, so key order counts too. The fact then does the same with
 * records that the match counters produce.
 */
namespace Quarvel.Corvane.Tests.Backend;

public sealed class MergingTests
{
    static readonly Merging merging = new()
    {
        Added = ["w", "defeats"], Highest = ["best"], Lowest = ["fastest"], Flags = ["seen"], Collections = ["fleets"], Names = ["id"],
    };

    /// <summary>
    /// Counters add both gains to the agreed value: 7 + 6 - 5 = 8, while an own value that fell to
    /// 0 stays 0. Flags are joined bit by bit, 3 | 5 = 7. In the collection, ship 2 goes because
    /// the own side dropped it and 3 because the other did; the order that came leads, the own new
    /// 4 follows, and w of 1 becomes 2 + 3 - 1 = 4.
    /// </summary>
    [Theory]
    [InlineData("only here", """{"a":1}""", """{"a":2}""", """{"a":1}""", """{"a":2}""")]
    [InlineData("only there", """{"a":1}""", """{"a":1}""", """{"a":3}""", """{"a":3}""")]
    [InlineData("on both", """{"a":1}""", """{"a":2}""", """{"a":3}""", """{"a":3}""")]
    [InlineData("side by side", "{}", """{"a":{"x":1}}""", """{"a":{"y":2}}""", """{"a":{"y":2,"x":1}}""")]
    [InlineData("taken away", """{"a":1,"b":2}""", """{"b":3}""", """{"a":1,"b":2}""", """{"b":3}""")]
    [InlineData("counted", """{"w":"5"}""", """{"w":"7"}""", """{"w":"6"}""", """{"w":"8"}""")]
    [InlineData("counted alike", """{"w":"5"}""", """{"w":"6"}""", """{"w":"6"}""", """{"w":"7"}""")]
    [InlineData("begun anew", """{"w":"5"}""", """{"w":"0"}""", """{"w":"1"}""", """{"w":"0"}""")]
    [InlineData("counted in a row", """{"defeats":[1,0]}""", """{"defeats":[2,0]}""", """{"defeats":[1,4]}""", """{"defeats":[2,4]}""")]
    [InlineData("a part of that name", """{"w":{"a":1}}""", """{"w":{"a":2}}""", """{"w":{"a":1,"b":1}}""", """{"w":{"a":2,"b":1}}""")]
    [InlineData("records", """{"best":5,"fastest":9}""", """{"best":8,"fastest":7}""", """{"best":6,"fastest":8}""", """{"best":8,"fastest":7}""")]
    [InlineData("what has happened", """{"seen":1}""", """{"seen":3}""", """{"seen":5}""", """{"seen":7}""")]
    [InlineData("first record", "{}", """{"fastest":9}""", """{"best":6}""", """{"best":6,"fastest":9}""")]
    [InlineData("one thing", """{"ships":[1,2]}""", """{"ships":[1,3]}""", """{"ships":[4,2]}""", """{"ships":[4,2]}""")]
    [InlineData(
        "a collection", """{"fleets":[{"id":1,"w":1},{"id":2},{"id":3}]}""", """{"fleets":[{"id":4},{"id":1,"w":2},{"id":3}]}""",
        """{"fleets":[{"id":5},{"id":1,"w":3},{"id":2}]}""", """{"fleets":[{"id":5},{"id":1,"w":4},{"id":4}]}""")]
    public void What_two_devices_have_changed_comes_together(string what, string agreed, string own, string came, string expected) =>
        Assert.Equal((what, expected), (what, Json.Write(merging.Merge(Json.Read(agreed), Json.Read(own), Json.Read(came)))));

    /// <summary>The own side comes as the counters write it, the others as they have travelled.</summary>
    [Fact]
    public void Matches_that_were_just_counted_add_up_with_those_that_came()
    {
        var counters = new Merging { Added = ["w", "dft_csd"] };
        // One win is agreed, and both sides hold two, so w is 2 + 2 - 1 = 3. Per kind, Defeat
        // gives 1 + 2 - 1 = 2 and TotalDefeat 1 + 0 - 0 = 1.
        var merged = counters.Merge(
            Json.Read(Json.Write(Won(DefeatType.Defeat))), Won(DefeatType.Defeat, DefeatType.TotalDefeat),
            Json.Read(Json.Write(Won(DefeatType.Defeat, DefeatType.Defeat))));
        Assert.Equal("""{"w":"3","dft_csd":[0,0,0,2,0,1,0]}""", Json.Write(merged));

        static Record Won(params DefeatType[] defeats)
        {
            var set = new StatsSet { Wins = defeats.Length };
            foreach (var defeat in defeats)
                set.AddDefeatCaused(defeat);
            return set.ToDictionary();
        }
    }
}
