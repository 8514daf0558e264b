/*
 * Takes one match through two breakdowns: first the server is killed and started again on the same
 * data and address, then Bo's game is killed and started again on its folder. Orders go to both
 * games in step, each acknowledged before the next, and Await polls the state where a change has
 * to travel from one process to the other. At the end both play on to their results, which must be
 * one win and one loss.
 */
using Brinewake.Server.Tests;

namespace Brinewake.Rival.Tests;

/// <summary>Two programs and a server, each in a process of its own, any of which may die in the middle of a match.</summary>
public sealed class RoomKillTrial : ProcessTrial
{
    /// <summary>So long the players miss their server. Until it has started they rest, or a busy machine would lose them.</summary>
    static readonly TimeSpan outage = TimeSpan.FromSeconds(2);

    [Fact]
    public async Task A_match_outlives_its_server_and_a_player_who_was_killed_finds_back()
    {
        var data = Folder("server");
        var server = await ServerProcess.Start(data);
        var address = server.Address;
        using var ida = Start("ida", address);
        // Not a using, since a second process takes its place on the way; the finally block ends
        // whichever one it holds then.
        var bo = Start("bo", address);
        try
        {
            RivalProcess[] both = [ida, bo];
            Array.ForEach(both, static rival => rival.Do("speed 1"));
            Array.ForEach(both, static rival => rival.Do("search quick"));
            foreach (var line in (string[])["wait FleetSetupPanel", "tap RANDOM", "tap START BATTLE"])
                Array.ForEach(both, rival => rival.Do(line));
            Array.ForEach(both, static rival => rival.Do("wait Player1Turn"));

            await server.DisposeAsync();
            await Task.Delay(outage, TestContext.Current.CancellationToken);
            Array.ForEach(both, static rival => rival.Do("rest"));
            server = await ServerProcess.Start(data, address);
            Array.ForEach(both, static rival => rival.Do("speed 1"));
            // The server settles who begins, so the test asks instead of assuming it.
            var first = ida.Tell().GetProperty("isMyTurn").GetBoolean() ? ida : bo;
            var second = first == ida ? bo : ida;
            first.Do("fire 3 4");
            Await(() => Shots(second, "own") == 1, "the shot has arrived");

            bo.Dispose();
            Await(() => ida.Tell().TryGetProperty("isOpponentLost", out _), "the computer plays on");
            // The constructor leaves the game at speed 1000, so it must be slowed again before it
            // meets Ida.
            bo = Start("bo", address);
            bo.Do("speed 1");
            bo.Do("wait TextWindow");
            bo.Do("tap Reconnect");
            Await(() => !ida.Tell().TryGetProperty("isOpponentLost", out _), "Bo plays again himself");
            both = [ida, bo];
            Array.ForEach(both, static rival => rival.Do("speed 8"));
            // Both orders go out before either answer is read. With Do, the second game would not
            // be told to play until the first had answered.
            Array.ForEach(both, static rival => rival.Say("play"));
            Array.ForEach(both, static rival => Assert.Equal("ok", rival.Listen()));
            Array.ForEach(both, static rival => rival.Do("wait GameResultsPanel"));
            string?[] results = [.. both.Select(static rival => rival.Tell().GetProperty("result").GetString())];
            Assert.Equal(["Loss", "Win"], results.Order());
        }
        finally
        {
            bo.Dispose();
            await server.DisposeAsync();
        }
    }

    static int Shots(RivalProcess rival, string board) =>
        rival.Tell().GetProperty(board).EnumerateArray().Sum(static row => row.GetString()!.Count(static sign => sign is 'x' or 'o' or '$'));

    /// <summary>
    /// The condition is looked at before the clock, about every 200 ms, so one that is met ends the
    /// wait even if the minute has just run out.
    /// </summary>
    static void Await(Func<bool> condition, string what)
    {
        var until = DateTime.UtcNow.AddSeconds(60);
        while (!condition())
        {
            Assert.True(DateTime.UtcNow < until, $"It never came to this: {what}.");
            Thread.Sleep(200);
        }
    }
}
