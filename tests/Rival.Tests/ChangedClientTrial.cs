using Brinewake.Server.Tests;

namespace Brinewake.Rival.Tests;

/// <summary>Two real games play a rated match at a real server, until a changed client takes the place of one of them and lies.</summary>
public sealed class ChangedClientTrial : ProcessTrial
{
    const string Password = "a wide sea";

    [Fact]
    public async Task Who_leaves_a_rated_match_and_claims_to_have_won_it_has_lost_it()
    {
        var content = Directory.CreateDirectory(Path.Combine(Folder("server"), "Content")).FullName;
        await File.WriteAllTextAsync(Path.Combine(content, "constants.json"), """{"BattleRatedGameSettings":null}""", TestContext.Current.CancellationToken);
        await using var server = await StartServer();
        await using var changed = await Prepare("bo", server.Address);
        await using var honest = await Prepare("ida", server.Address);
        using var ida = Start("ida", server.Address);
        using (var bo = Start("bo", server.Address))
        {
            RivalProcess[] both = [ida, bo];
            foreach (var line in (string[])["speed 4", "search rated", "wait FleetSetupPanel", "tap RANDOM", "tap START BATTLE"])
                Array.ForEach(both, rival => rival.Do(line));
            Array.ForEach(both, static rival => rival.Say("play"));
            await Task.Delay(TimeSpan.FromSeconds(12), TestContext.Current.CancellationToken);
        }
        var claim = new FinishRatedMatch { Score = 900, Rscore = 400, GameResultFactor = 1 };
        await changed.Call(claim);
        // The other one may have gone while her shot was under way; the computer plays on for him.
        if (ida.Listen() != "ok")
            ida.Do("play");
        await changed.Call(claim);
        await changed.Call(new StartQuickmatch()); // with which he would hear of an undue win
        Assert.Equal(384, await Rating(changed));
        ida.Do("wait GameResultsPanel");
        Assert.Equal(ida.Tell().GetProperty("result").GetString() == "Win" ? 416 : 384, await Rating(honest));
    }

    /// <summary>An account with a rank and tickets for rated matches, and a line to it beside its game.</summary>
    async Task<TestLine> Prepare(string name, string server)
    {
        var address = $"{name}@example.org";
        using (var rival = Start(name, server))
        {
            rival.Do($"link {address} {Password}");
            rival.Do("sync");
        }
        var line = new TestLine(server);
        Assert.True((await line.SignIn(new SignIn(IdentityKind.Email, address) { Token = Password })).IsGood);
        Assert.True((await line.Call(new Give { Currencies = new() { [CurrencyId.BattleRatedGameTickets] = 3 } })).IsGood);
        return line;
    }

    static async Task<long> Rating(TestLine line) =>
        (await line.Call(new ClaimEventTickets())).Read<MatchAnswer>().Statistics!["battleRating"];
}
