using System.Globalization;
using Brinewake.Server.Tests;

namespace Brinewake.Rival.Tests;

/// <summary>
/// Two friends or strangers play whole matches while now one line breaks, now the other or both, or a program dies. Each comes back as soon
/// as he can. Some have turns of 5 s, and some friends change their minds about the distance when one of them is ready.
/// <c>MATCHES=20 SEED=3 dotnet test tests/Rival.Tests --filter BrokenLineTrial</c> plays more.
/// </summary>
public sealed class BrokenLineTrial : ProcessTrial
{
    static readonly TimeSpan longestMatch = TimeSpan.FromMinutes(12);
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
        using var ida = new Friend(Folder($"ida{match}"), new BreakableRoad(server));
        using var bo = new Friend(Folder($"bo{match}"), new BreakableRoad(server));
        Friend[] both = [ida, bo];
        var isQuick = match % 4 == 3;
        if (isQuick)
        {
            Array.ForEach(both, static friend => friend.Rival.Do("search quick"));
        }
        else
        {
            ida.Rival.Do($"create den{match}");
            bo.Rival.Do($"enter den{match}");
            ida.Rival.Do("wait GameRulePanel");
            ida.Rival.Do($"tap {new[] { "Salvo", "Streak", "FiveShot" }[match % 3]}");
            ida.Rival.Do("tap Continue");
        }
        Array.ForEach(both, static friend => friend.Rival.Do("wait FleetSetupPanel"));
        if (match % 2 == 1)
            Array.ForEach(both, static friend => Choose(friend, "TURN LENGTH", "From5/5"));
        PlaceFleet(bo);
        if (!isQuick && match % 4 != 0)
        {
            Choose(ida, "FLEET OPTIONS", "Keep distance/Switch");
            bo.Rival.Do("wait FleetSetupPanel");
            PlaceFleet(bo);
        }
        PlaceFleet(ida);
        // Faster, and the games would give up a player before the server, whose clock is that of the wall, has missed him.
        Array.ForEach(both, friend => friend.Speed = match % 2 == 1 ? 1 : 2);

        using var ended = new CancellationTokenSource(longestMatch);
        var breaking = Break(both, ended.Token);
        await Task.WhenAll(both.Select(friend => Task.Run(() => friend.Play(ended.Token))));
        var isOver = !ended.IsCancellationRequested;
        await ended.CancelAsync();
        await breaking;
        Assert.True(isOver, $"Match {match} does not end.");
        var results = $"{ida.Result} {bo.Result}";
        TestContext.Current.TestOutputHelper!.WriteLine($"Match {match}: {results}, {ida.Returns} and {bo.Returns} returns");
        // Whoever does not find back before the other one has played to the end against the computer has no result.
        Assert.NotNull(ida.Result ?? bo.Result);
        Assert.True(
            ida.Result is null || bo.Result is null || results is "Win Loss" or "Loss Win" or "Draw Draw", $"Match {match} has ended with {results}.");
    }

    static void Choose(Friend friend, string options, string choice)
    {
        foreach (var button in (string[])[options, choice, "Close"])
            friend.Rival.Do($"tap {button}");
    }

    static void PlaceFleet(Friend friend)
    {
        friend.Rival.Do("tap RANDOM");
        friend.Rival.Do("tap START BATTLE");
    }

    /// <summary>Some cuts are over before anybody misses a player.</summary>
    async Task Break(Friend[] both, CancellationToken ended)
    {
        try
        {
            while (true)
            {
                await Task.Delay(TimeSpan.FromSeconds(chance.Next(5, 20)), ended);
                var hit = chance.Next(5) == 0 ? both : [both[chance.Next(2)]];
                if (chance.Next(6) == 0)
                    both[1].Kill(); // the other one still knows the match
                Array.ForEach(hit, static friend => friend.Road.IsCut = true);
                await Task.Delay(TimeSpan.FromSeconds(chance.Next(1, 20)), ended);
                Array.ForEach(hit, static friend => friend.Road.IsCut = false);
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
        static readonly string[] answers = ["Reconnect", "Yes", "Close"];
        readonly Lock starting = new();
        public BreakableRoad Road => road;
        public RivalProcess Rival { get; private set; } = Start(folder, road);
        public string? Result { get; private set; }
        public int Returns { get; private set; }

        /// <summary>Also after a new start: both wait for each other by the clocks of their games.</summary>
        public int Speed
        {
            private get;
            set
            {
                field = value;
                Rival.Do($"speed {value}");
            }
        }

        /// <summary>Who has just been killed starts first: it takes longer on a busy machine than the next blow.</summary>
        public void Kill()
        {
            lock (starting)
                Rival.Kill();
        }

        /// <summary>Until he sees his results, or has read that there is no way back.</summary>
        public void Play(CancellationToken ended)
        {
            const int longestInMenu = 30; // looks; the server may first be asked whether there is a match to return to
            for (var inMenu = 0; !ended.IsCancellationRequested && Result is null && inMenu < longestInMenu; Thread.Sleep(200))
            {
                try
                {
                    inMenu = GoOn() ? 0 : inMenu + 1;
                }
                catch (IOException)
                {
                    lock (starting)
                    {
                        Rival.Dispose();
                        Rival = Start(folder, road);
                        Speed = Speed;
                    }
                }
            }
        }

        /// <returns>False when he sits in the menu and nobody asks him anything.</returns>
        bool GoOn()
        {
            var seen = Rival.Tell();
            Result = seen.TryGetProperty("result", out var result) ? result.GetString() : null;
            if (seen.TryGetProperty("windowTexts", out var texts))
            {
                // Only what this window offers: the next one may come meanwhile, and its "Close" may end the match.
                var answer = Array.Find(answers, answer => texts.EnumerateArray().Any(text => text.ValueEquals(answer)));
                if (answer is not null && Rival.Ask($"tap {answer}") == "ok" && answer == answers[0])
                    Returns++;
            }
            else if (!seen.TryGetProperty("state", out _))
                return !seen.TryGetProperty("screen", out _); // without one, a match is being built
            else if (Result is null)
                Rival.Ask("play");
            return true;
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
