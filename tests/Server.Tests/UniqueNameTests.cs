using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tests;

public class UniqueNameTests : ServerTest
{
    [Fact]
    public async Task A_name_has_one_player_whatever_its_case()
    {
        var (ida, bo) = (await SignIn(), await SignIn());
        Assert.Equal("Ida", await Rename(ida, new { name = "Ida", forceNameChange = true }));
        Assert.Equal("40583", await Rename(bo, new { name = "IDA" }));
        Assert.Equal("Player", (await bo.Call(new ChangeName("IDA"))).Read<ChangeName.Answer>().PlayerName); // while he has none of his own
        Assert.Equal("40583", await Rename(bo, new { name = "\u202EI\u200Bda\u2060" })); // looks the same
        // His game offers others, of which the first free one is his.
        Assert.Equal("Ida 77", await Rename(bo, new { name = "iDa", forceNameChange = true, alternativeNames = new[] { "ida", "No", "Ida 77" } }));
        Assert.Equal("40583", await Rename(ida, new { name = "Ida  77" }));
        // What he has typed without a line goes another way.
        Assert.Equal("IDA", (await ida.Call(new ChangeName("IDA"))).Read<ChangeName>().PlayerName);
        Assert.Equal("IDA", (await ida.Call(new ChangeName("Ida 77"))).Read<ChangeName>().PlayerName);
        var database = await Get<IDbContextFactory<ServerDatabase>>().CreateDbContextAsync(TestContext.Current.CancellationToken);
        Assert.Equal([bo.Line.ProfileId!], await NameSearch.Run(database, "ida 77"));

        await ida.Call("DeleteAccount", new { });
        Assert.Equal("Ida", await Rename(bo, new { name = "Ida" }));
    }

    [Fact]
    public async Task New_names_are_found_also_when_the_clock_has_been_set_back()
    {
        var (ida, bo) = (await SignIn(), await SignIn());
        Clock.Move(TimeSpan.FromHours(5));
        Assert.Equal("Ida", await Rename(ida, new { name = "Ida", forceNameChange = true }));
        Assert.Single((await bo.Call(new SearchPlayers("ida"))).Read<SearchPlayers.Answer>().Matches);
        Clock.Move(TimeSpan.FromHours(-5));
        Assert.Equal("Boris", await Rename(bo, new { name = "Boris", forceNameChange = true }));
        Assert.Single((await ida.Call(new SearchPlayers("boris"))).Read<SearchPlayers.Answer>().Matches);
    }

    [Fact]
    public async Task Nobody_gets_a_rude_name()
    {
        var line = await SignIn();
        Assert.Equal("Player", (await line.Call(new ChangeName("B1tch"))).Read<ChangeName.Answer>().PlayerName);
        Assert.Equal("Bo 77", await Rename(line, new { name = "B1tch", forceNameChange = true, alternativeNames = new[] { "B1tch 7", "Bo 77" } }));
        Assert.Equal("40583", await Rename(line, new { name = "s h i t" }));
        Assert.Equal("Bo 77", (await line.Call(new ChangeName("Arschloch"))).Read<ChangeName.Answer>().PlayerName);
    }

    [Fact]
    public async Task Nobody_looks_like_another_or_like_nobody()
    {
        var (ida, bo, cy) = (await SignIn(), await SignIn(), await SignIn());
        Assert.Equal("Coco", await Rename(ida, new { name = "Coco" }));
        Assert.Equal("Сосна", await Rename(bo, new { name = "Сосна" }));
        Assert.Equal("Рома", await Rename(bo, new { name = "Рома" }));
        foreach (var name in new[] { "Сосо", "Poma", "\u0421oco", "\u3164\u3164\u3164" }) // in Russian letters, in Latin ones, in both, and in none
            Assert.Equal("40583", await Rename(cy, new { name }));
        Assert.Equal("Bill", await Rename(ida, new { name = "Bill" }));
        Assert.Equal("WiIma", await Rename(bo, new { name = "WiIma" }));
        foreach (var name in new[] { "BiII", "Wilma" }) // capital i in place of l
            Assert.Equal("40583", await Rename(cy, new { name }));
        Assert.Equal("BILI", await Rename(cy, new { name = "BILI" }));
    }

    [Fact]
    public async Task The_first_name_comes_with_a_token_and_can_be_mended_but_each_other_costs_one()
    {
        var line = await SignIn();
        Assert.Equal("Player", await Rename(line, new { name = "Player", forceNameChange = true }));
        await line.Call(new RemoveAttributes(["ForcedNameChangeDone"]));
        Assert.Equal("Idda", await Rename(line, new { name = "Idda" }));
        Assert.Equal("Ida", await Rename(line, new { name = "Ida" }));
        Clock.Move(TimeSpan.FromMinutes(15));
        foreach (var (name, bought, isForced, told) in new[]
        {
            ("Ida B", 0, false, "40905"), ("Ida C", 0, true, "40905"),
            ("Ab", 1, false, "40583"), ("Ida B", 0, false, "Ida B"), ("Ida C", 0, false, "40905"),
            ("Ida  B", 1, false, "Ida B"), ("Ida C", 0, false, "Ida C"), ("Ida D", 0, false, "40905"),
        })
        {
            if (bought > 0)
                await line.Call("trial/Give", new Record { ["statistics"] = new Record { ["tokenChangeUserName"] = bought } });
            Assert.Equal(told, await Rename(line, new { name, forceNameChange = isForced }));
        }
    }

    [Fact]
    public async Task Of_many_who_want_a_name_at_once_one_gets_it()
    {
        var lines = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => SignIn()));
        var names = await Task.WhenAll(lines.Select(static line => Rename(line, new { name = "Ida" })));
        Assert.Single(names, "Ida");
    }

    static async Task<string> Rename(TestLine line, object request)
    {
        var told = (await line.Call("ChangeUniqueUserName", request)).Read<Record>();
        return told.ContainsKey("failed") ? $"{told["reason_code"]}" : (string)told["uniqueName"]!;
    }
}
