/*
 * Drives one game through its text protocol, then two that meet at a server, and checks both the
 * answers and the state they report. Ask sends a line and blocks until one answer is read; Do also
 * demands "ok", so an order is acknowledged before the next goes out. The games that play alone
 * all start on the folder "alone", which lets a second process take up the match of the first.
 */
namespace Brinewake.Rival.Tests;

/// <summary>Starts the rival as a process and talks to it as a trial does.</summary>
public sealed class RivalTests : ProcessTrial
{
    [Fact]
    public void It_plays_a_match_that_goes_on_after_it_was_killed()
    {
        var before = default(System.Text.Json.JsonElement);
        using (var rival = Start())
        {
            rival.StartMatch();
            rival.Do("fire 3 4");
            // An order names the place in the row first, the state is indexed by row first: "fire
            // 3 4" must change character 3 of row 4.
            Assert.NotEqual('.', rival.Tell().GetProperty("enemy")[4].GetString()![3]);
            Assert.StartsWith("no ", rival.Ask("fire 3 4"), StringComparison.Ordinal);
            rival.Do("wait Player1Turn");
            // Taken only when the turn has come back, so that no shot is under way while the state
            // is compared. Leaving the block kills the process without a "quit".
            before = rival.Tell();
        }
        using (var rival = Start())
        {
            rival.Do("tap SINGLE PLAYER");
            rival.Do("wait Player1Turn");
            var after = rival.Tell();
            foreach (var member in (string[])["turn", "own", "enemy"])
                Assert.Equal(before.GetProperty(member).GetRawText(), after.GetProperty(member).GetRawText());
            rival.Do("play");
            rival.Do("wait GameResultsPanel");
            Assert.Equal("GameOver", rival.Tell().GetProperty("state").GetString());
            rival.Do("quit");
            Assert.Equal(0, rival.End());
        }
    }

    [Fact]
    public void It_plays_for_two_people_at_one_screen()
    {
        using var rival = Start();
        rival.Do("tap TWO AT ONE SCREEN");
        rival.Do("tap Continue");
        foreach (var _ in new[] { 1, 2 })
        {
            rival.Do("wait PlayerTurnPanel");
            foreach (var button in (string[])["Continue", "RANDOM", "START BATTLE"])
                rival.Do($"tap {button}");
        }
        rival.Do("wait PlayerTurnPanel");
        rival.Do("tap Continue");
        rival.Do("wait Player1Turn");
        rival.Do("fire 3 4");
        rival.Do("play");
        rival.Do("wait HotseatedGameOverPanel");
        Assert.Contains("\"GameEnd_Local\"", rival.Ask("journal"), StringComparison.Ordinal);
    }

    [Fact]
    public async Task Two_meet_at_a_server_whose_death_costs_them_no_word()
    {
        var server = await StartServer();
        var address = server.Address;
        using var ida = Start("ida", address);
        using var bo = Start("bo", address);
        foreach (var rival in (RivalProcess[])[ida, bo])
            rival.Do("speed 1"); // or the one waits for minutes before the other has come
        ida.Do("create den");
        bo.Do("enter den");
        bo.Do("wait GameRulePanel");
        ida.Do("say 1");
        Assert.Equal("\"1\"", bo.Ask("hear"));
        await server.DisposeAsync();
        // Both lines must be answered "ok" although no server runs. They reach Bo only after one
        // has started at the same address.
        ida.Do("say 2");
        ida.Do("say 3");
        foreach (var rival in (RivalProcess[])[ida, bo])
            rival.Do("rest"); // on a busy machine a server may start for longer than they wait for it
        await using var next = await StartServer(address);
        ida.Do("speed 1");
        // The tuple asks from left to right, so the order of the two messages is checked as well.
        Assert.Equal(("\"2\"", "\"3\""), (bo.Ask("hear"), bo.Ask("hear")));
    }

    [Fact]
    public void Each_line_gets_one_answer_whatever_it_says()
    {
        using var rival = Start();
        string[] hostile =
        [
            "", " ", "fire", "fire 1", "fire 99999999999 1", "fire 3 4", "tap", "tap /", "tap No/Such", "wait", "speed 0", "speed NaN", "play now",
            "link", "login ida", "\0\u001b[2J", "QUIT", new('x', 100_000),
        ];
        // An answer too many would be left over and read as the state by Tell below; one too few
        // would leave Ask waiting.
        foreach (var line in hostile)
            Assert.StartsWith("no ", rival.Ask(line), StringComparison.Ordinal);
        Assert.Equal("MainNavigationSnapPanel", rival.Tell().GetProperty("screen").GetString());
        rival.BreakOff("tap SINGLE PLA");
        Assert.Equal(0, rival.End());
    }

    RivalProcess Start() => new(Folder("alone"));
}
