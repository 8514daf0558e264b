/*
 * Runs one tournament of four for each way of holding up, all at once at one server. In each, a
 * real game is told to persist while three Holdup clients misbehave in the same way. Wait gathers
 * the players, sets the clients going with the match they were given, and then reads the first
 * round every second until the real player's game has a winner, who must be the real player.
 */
namespace Brinewake.Rival.Tests;

/// <summary>
/// A real game waits in a tournament for changed clients, who let no match begin. It passes. WAYS="never places,never comes" before
/// the test has others of <see cref="Holdup"/>; most take minutes.
/// </summary>
public sealed class HeldUpTournamentTrial : ProcessTrial
{
    /// <summary>
    /// Each way is also the name of its tournament, and a Holdup refuses one it does not know, so a
    /// misspelt WAYS fails the test.
    /// </summary>
    static readonly string[] ways = (Environment.GetEnvironmentVariable("WAYS") ?? Holdup.ComesAndGoes).Split(',');

    /// <summary>Many times what a player must wait.</summary>
    static readonly TimeSpan longest = TimeSpan.FromMinutes(10);

    [Fact]
    public async Task Who_holds_up_a_tournament_loses_his_game()
    {
        var content = Directory.CreateDirectory(Path.Combine(Folder("server"), "Content")).FullName;
        var offered = new Record(ways.Select(static way => KeyValuePair.Create<string, object?>(way, new Record
        {
            ["ruleType"] = "Streak", ["fleetSetupType"] = "Standard", ["maxPlayers"] = 4L,
        })));
        await File.WriteAllTextAsync(Path.Combine(content, "tournaments.json"), Json.Write(offered), TestContext.Current.CancellationToken);
        await using var server = await StartServer();
        // Orders to a game block until it answers. Without Task.Run each way would hold back the
        // start of the next.
        await Task.WhenAll(ways.Select(way => Task.Run(() => Wait(way, server.Address))));
    }

    async Task Wait(string way, string server)
    {
        var token = TestContext.Current.CancellationToken;
        using var rival = Start(way, server);
        rival.Do("speed 1");
        var self = rival.Ask("id").Trim('"');
        var changed = await Task.WhenAll(Enumerable.Range(0, 3).Select(_ => Holdup.Begin(server, way)));
        // Said without listening for the answer, because the clients must join meanwhile or the
        // four never come together.
        rival.Say($"persist {way}");
        try
        {
            string? match = null;
            while (match is null)
            {
                await Task.Delay(TimeSpan.FromSeconds(1), token);
                // Once one client has been told the match, ??= asks the others no more. Until then
                // each is asked again every second.
                foreach (var one in changed)
                    match ??= await one.Join(way);
            }
            Array.ForEach(changed, one => one.Live(match));
            for (var (watch, winner) = (System.Diagnostics.Stopwatch.StartNew(), default(string)); winner is null; await Task.Delay(1000, token))
            {
                Assert.True(watch.Elapsed < longest, $"One who {way} holds up the tournament.");
                winner = (await changed[0].Captain.Read(match))!.Round1!.Values.First(game => game.ContainsPlayer(self)).WinnerId;
                if (winner is not null)
                    TestContext.Current.TestOutputHelper?.WriteLine($"One who {way} is out after {watch.Elapsed:m\\:ss}.");
                // While there is no winner this compares self with self and passes. A win for the
                // other one fails here at once, without waiting for the time limit.
                Assert.Equal(self, winner ?? self);
            }
        }
        finally
        {
            await Task.WhenAll(changed.Select(static one => one.DisposeAsync().AsTask()));
        }
    }
}
