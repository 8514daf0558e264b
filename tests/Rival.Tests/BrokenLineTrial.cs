using System.Globalization;
using Brinewake.Server.Tests;

namespace Brinewake.Rival.Tests;

/// <summary>
/// Two friends play whole matches while now one line breaks, now the other, or a program dies. Each comes back as soon as he can.
/// <c>MATCHES=20 SEED=3 dotnet test tests/Rival.Tests --filter BrokenLineTrial</c> plays more.
/// </summary>
public sealed class BrokenLineTrial : ProcessTrial
{
    static readonly TimeSpan longestMatch = TimeSpan.FromMinutes(8);
    readonly Random chance = new(Read("SEED", 5));

    [Fact]
    public async Task However_often_a_line_breaks_two_players_never_tell_of_different_ends()
    {
        // Nobody may find a way around his road.
        await using var server = await ServerProcess.Start(Folder("server"), null, "--PublicAddress", "http://server.invalid");
        for (var match = 0; match < Read("MATCHES", 1); match++)
            await Play(server.Address, match);
    }

    async Task Play(string server, int match)
    {
        using var ida = new Friend(Folder("ida"), new BreakableRoad(server));
        using var bo = new Friend(Folder("bo"), new BreakableRoad(server));
        Friend[] both = [ida, bo];
        ida.Rival.Do($"create den{match}");
        bo.Rival.Do($"enter den{match}");
        ida.Rival.Do("wait GameRulePanel");
        ida.Rival.Do($"tap {new[] { "Salvo", "Streak", "FiveShot" }[match % 3]}");
        ida.Rival.Do("tap Continue");
        foreach (var line in (string[])["wait FleetSetupPanel", "tap RANDOM", "tap START BATTLE"])
            Array.ForEach(both, friend => friend.Rival.Do(line));
        Array.ForEach(both, static friend => friend.Rival.Do("speed 3")); // faster, and a turn would end before a lost line is found out

        using var ended = new CancellationTokenSource(longestMatch);
        var breaking = Break(both, ended.Token);
        await Task.WhenAll(both.Select(friend => Task.Run(() => friend.Play(ended.Token))));
        var isOver = !ended.IsCancellationRequested;
        await ended.CancelAsync();
        await breaking;
        Assert.True(isOver, $"Match {match} does not end. {ida.Rival.Ask("state")} {bo.Rival.Ask("state")}");
        var results = $"{ida.Result} {bo.Result}";
        TestContext.Current.TestOutputHelper!.WriteLine($"Match {match}: {results}, {ida.Returns} and {bo.Returns} returns");
        // Whoever does not find back before the other one has played to the end against the computer has no result.
        Assert.NotNull(ida.Result ?? bo.Result);
        Assert.True(
            ida.Result is null || bo.Result is null || results is "Win Loss" or "Loss Win" or "Draw Draw", $"Match {match} has ended with {results}.");
    }

    /// <summary>Some cuts are over before anybody misses a player.</summary>
    async Task Break(Friend[] both, CancellationToken ended)
    {
        try
        {
            while (true)
            {
                await Task.Delay(TimeSpan.FromSeconds(chance.Next(2, 15)), ended);
                var road = both[chance.Next(2)].Road;
                road.IsCut = true;
                await Task.Delay(TimeSpan.FromSeconds(chance.Next(1, 25)), ended);
                road.IsCut = false;
            }
        }
        catch (OperationCanceledException)
        {
            Array.ForEach(both, static friend => friend.Road.IsCut = false);
        }
    }

    static int Read(string name, int usual) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), CultureInfo.InvariantCulture, out var number) ? number : usual;

    sealed class Friend(string folder, BreakableRoad road) : IDisposable
    {
        public BreakableRoad Road => road;
        public RivalProcess Rival { get; } = Start(folder, road);
        public string? Result { get; private set; }
        public int Returns { get; private set; }

        /// <summary>Until he sees his results, or reads that there is no way back.</summary>
        public void Play(CancellationToken ended)
        {
            while (!ended.IsCancellationRequested && Result is null)
            {
                var seen = Rival.Tell();
                Result = seen.TryGetProperty("result", out var result) ? result.GetString() : null;
                if (seen.TryGetProperty("window", out _))
                {
                    if (Rival.Ask("tap Reconnect") == "ok")
                        Returns++;
                    else if (Rival.Ask("tap Yes") != "ok")
                        Rival.Ask("tap Buttons/Close");
                }
                else if (!seen.TryGetProperty("state", out _))
                    return;
                else if (Result is null)
                    Rival.Ask("play");
                Thread.Sleep(200);
            }
        }

        public void Dispose()
        {
            Rival.Dispose();
            road.Dispose();
        }

        static RivalProcess Start(string folder, BreakableRoad road)
        {
            var rival = new RivalProcess(folder, "--server", road.Address);
            rival.Do("speed 1");
            return rival;
        }
    }
}
