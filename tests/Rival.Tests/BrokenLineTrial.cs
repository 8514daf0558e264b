using System.Globalization;
using Brinewake.Server.Tests;

namespace Brinewake.Rival.Tests;

/// <summary>
/// Two friends or strangers play whole matches while now one line breaks, now the other or both, or a program dies, and once more when the last
/// shot falls. Each comes back as soon as he can. Some have turns of 5 s, and friends change their minds about the rules at the last moment.
/// <c>MATCHES=20 SEED=3 dotnet test tests/Rival.Tests --filter BrokenLineTrial</c> plays more, in one to four minutes each. <c>FIRST=4</c> begins
/// with the first rated match, <c>DIARIES=FOLDER</c> keeps what both have seen.
/// </summary>
public sealed class BrokenLineTrial : ProcessTrial
{
    const string Password = "a wide sea";
    static readonly TimeSpan longestMatch = TimeSpan.FromMinutes(12);
    static readonly int seed = Read("SEED", 5);
    static readonly string[] kinds = ["friends", "friends", "friends", "quick", "rated"];
    static readonly string[] rules = ["Salvo", "Streak", "FiveShot", "Chain", "OneShot"];
    static readonly string[] fleets = ["Standard", "Classic", "Russian"];
    readonly string diaries;
    readonly List<string> faults = [];
    Random chance = new(seed);

    public BrokenLineTrial() => diaries = Environment.GetEnvironmentVariable("DIARIES") ?? Folder("diaries");

    [Fact]
    public async Task However_often_a_line_breaks_two_players_never_tell_of_different_ends()
    {
        var content = Directory.CreateDirectory(Path.Combine(Folder("server"), "Content")).FullName;
        await File.WriteAllTextAsync(
            Path.Combine(content, "constants.json"), """{"BattleRatedGameSettings":null}""", TestContext.Current.CancellationToken);
        // Nobody may find a way around his road.
        await using var server = await ServerProcess.Start(Folder("server"), null, "--PublicAddress", "http://server.invalid");
        var first = Read("FIRST", 0);
        for (var match = first; match < first + Read("MATCHES", 1); match++)
        {
            chance = new Random((seed * 1000) + match);
            await Play(server.Address, match);
        }
        Assert.Empty(faults);
    }

    async Task Play(string server, int match)
    {
        var kind = kinds[match % kinds.Length];
        using var ida = Invite("ida");
        using var bo = Invite("bo");
        Returner[] both = [ida, bo];
        var hasShortTurns = match % 2 == 1;
        if (kind == "friends")
            MeetAsFriends(ida, bo, match, hasShortTurns);
        else
            Meet(both, kind, hasShortTurns && kind == "quick"); // rated turns have their own length
        // Faster, and the games would give up a player before the server, whose clock is that of the wall, has missed him.
        Array.ForEach(both, player => player.Speed = hasShortTurns ? 1 : 2);

        using var ended = new CancellationTokenSource(longestMatch);
        var last = new Random(chance.Next());
        Array.ForEach(both, player => player.BeforeLastShot = () => _ = StrikeAtTheEnd(both, last));
        var breaking = Break(both, ended.Token);
        await Task.WhenAll(both.Select(player => Task.Run(() => player.Play(ended.Token))));
        var isOver = !ended.IsCancellationRequested;
        await ended.CancelAsync();
        await breaking;
        var story = $"Match {match}: {Tell(ida)}, {Tell(bo)}";
        TestContext.Current.TestOutputHelper!.WriteLine(story);
        if (!isOver || !IsOneEnd(ida, bo))
            faults.Add($"{story}\n\nIda:\n{ida.Diary}\n\nBo:\n{bo.Diary}");

        Returner Invite(string name)
        {
            var folder = Folder($"{name}{match}");
            if (kind == "rated")
                PrepareForRatedMatches(folder, server);
            return new Returner(folder, Path.Combine(diaries, $"{name}{match}.txt"), server);
        }
    }

    static string Tell(Returner player) => $"{player.Result ?? player.Farewell ?? "nothing"} after {player.Attempts} attempts to return";

    /// <summary>
    /// Whoever does not find back before the other one has played to the end against the computer has no result. He has read why, and nobody has
    /// heard another end.
    /// </summary>
    static bool IsOneEnd(Returner ida, Returner bo) => Array.TrueForAll([ida, bo], static player => player.Result is not null || HasReadWhy(player))
        && (ida.Result is null || bo.Result is null || (ida.Result, bo.Result) is ("Win", "Loss") or ("Loss", "Win") or ("Draw", "Draw"));

    static bool HasReadWhy(Returner player) => player.Farewell?.Contains("There is no way back", StringComparison.Ordinal) == true;

    static void Meet(Returner[] both, string kind, bool hasShortTurns)
    {
        Array.ForEach(both, player => player.Rival.Do($"search {kind}"));
        Array.ForEach(both, static player => player.Rival.Do("wait FleetSetupPanel"));
        if (hasShortTurns)
            Array.ForEach(both, ShortenTurns);
        Array.ForEach(both, PlaceFleet);
    }

    void MeetAsFriends(Returner ida, Returner bo, int match, bool hasShortTurns)
    {
        ida.Rival.Do($"create den{match}");
        bo.Rival.Do($"enter den{match}");
        ida.Rival.Do("wait GameRulePanel");
        bo.Rival.Do("wait GameRulePanel");
        var isLost = chance.Next(2) == 0;
        bo.Road.IsCut = isLost;
        var (rule, fleet) = (rules[match % rules.Length], fleets[match % fleets.Length]);
        foreach (var choice in (string[])["TwoShot", "Russian", rule, fleet, "Continue"])
            ida.Rival.Do($"tap {choice}");
        if (isLost)
            Thread.Sleep(TimeSpan.FromSeconds(2));
        bo.Road.IsCut = false;
        ida.Rival.Do("wait FleetSetupPanel");
        bo.Rival.Do("wait FleetSetupPanel");
        if (hasShortTurns)
            Array.ForEach([ida, bo], ShortenTurns);
        PlaceFleet(bo);
        if (fleet != "Russian") // which always keeps distance
        {
            Choose(ida, "FLEET OPTIONS", "Keep distance/Switch");
            Thread.Sleep(TimeSpan.FromSeconds(2));
            // By chance his ships may lie far enough from each other, and he waits on. If he hears of it later, his game places them in time.
            if (bo.Rival.Tell().GetProperty("state").ValueEquals("Player2FleetSetup"))
                PlaceFleet(bo);
        }
        PlaceFleet(ida);
    }

    /// <summary>His game hears of the tickets when it starts the next time.</summary>
    static void PrepareForRatedMatches(string folder, string server)
    {
        using var rival = new RivalProcess(folder, "--server", server);
        rival.Do($"link {Guid.NewGuid():N}@example.org {Password}");
        rival.Do("sync");
        rival.Do($"give {CurrencyId.BattleRatedGameTickets} 3");
    }

    static void ShortenTurns(Returner player) => Choose(player, "TURN LENGTH", "From5/5");

    static void Choose(Returner player, string options, string choice)
    {
        foreach (var button in (string[])[options, choice, "Close"])
            player.Rival.Do($"tap {button}");
    }

    static void PlaceFleet(Returner player)
    {
        player.Rival.Do("tap RANDOM");
        player.Rival.Do("tap START BATTLE");
    }

    /// <summary>Some cuts are over before anybody misses a player.</summary>
    async Task Break(Returner[] both, CancellationToken ended)
    {
        try
        {
            while (true)
            {
                await Task.Delay(TimeSpan.FromSeconds(chance.Next(5, 20)), ended);
                var hit = chance.Next(5) == 0 ? both : [both[chance.Next(2)]];
                if (chance.Next(6) == 0)
                    both[1].Kill(); // the other one still knows the match
                await Cut(hit, chance.Next(1, 20), ended);
            }
        }
        catch (OperationCanceledException)
        {
            // The match is over.
        }
    }

    /// <summary>The shot may be on its way to the other game, or not even fired.</summary>
    static async Task StrikeAtTheEnd(Returner[] both, Random last)
    {
        await Task.Delay(last.Next(2500));
        if (last.Next(3) == 0)
            both[last.Next(2)].Kill();
        else
            await Cut(last.Next(4) == 0 ? both : [both[last.Next(2)]], last.Next(1, 30), default);
    }

    static async Task Cut(Returner[] hit, int seconds, CancellationToken ended)
    {
        Array.ForEach(hit, static player => player.Road.IsCut = true);
        try
        {
            await Task.Delay(TimeSpan.FromSeconds(seconds), ended);
        }
        finally
        {
            Array.ForEach(hit, static player => player.Road.IsCut = false);
        }
    }

    static int Read(string name, int usual) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), CultureInfo.InvariantCulture, out var number) ? number : usual;
}
