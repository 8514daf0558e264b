using System.Globalization;
using Brinewake.Line;
using Brinewake.Rival;
using Brinewake.Rival.Tests;
using Brinewake.Server.Cluster;
using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Player = Quarvel.Corvane.Player;

namespace Brinewake.Tests;

/// <summary>
/// Two strangers play a rated match in a storm: lines fall or are slow, in one direction, too; programs die, computers sleep, and the server
/// starts again, once more when the last salvo falls. Both games and the server are here and share one clock, so a match takes seconds, and each
/// frame can be the one in which something breaks.
/// <c>STORMS=100 SEED=7 dotnet test tests/Match.Tests --filter StormTrial</c> plays a hundred, and shows the diary of both players for each that
/// ends differently for them.
/// </summary>
public sealed class StormTrial : TwoPlayerTest
{
    const int FirstRating = 400;

    /// <summary>What a defeat by somebody of the same rating costs.</summary>
    const int Stake = 16;
    const int Tickets = 3;
    const double LongestMatch = 1500;
    static readonly bool isWild = Environment.GetEnvironmentVariable("STORMS") is not null;
    readonly Dictionary<SeparateRun, StormPlayer> players = [];
    readonly PriorityQueue<Action, DateTimeOffset> due = new();
    readonly StringWriter diary = new();
    readonly List<string> faults = [];
    Random weather = new(0);
    Random moods = new(0);
    bool hasStruckLast;
    bool isOver;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(Read("SEED", 1), Read("STORMS", 1))];

    /// <summary>Nobody may find a way around his road.</summary>
    protected override string[] ServerArguments => [.. base.ServerArguments, "--PublicAddress", "http://server.invalid"];

    StormPlayer[] Both => [players[Ida], players[Bo]];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Whatever_breaks_both_are_free_again_and_have_read_the_end_that_counts(int seed)
    {
        (weather, moods) = (new Random(seed), new Random(~seed)); // what breaks when does not depend on what the players do
        OpenRatedMatches();
        foreach (var game in Games)
            Seek(game, GameType.MultiPlayerBattleRatingMatch);
        StepUntil(() => Array.TrueForAll(Games, game => Of(game, static () => GameStateManager.IsAvailable)), 30, "they have met");
        for (var (count, at) = (weather.Next(1, 6), weather.Next(40)); count > 0; count--, at += weather.Next(1, 30))
            After(at + weather.NextDouble(), Strike);
        try
        {
            Play();
            CalmDown();
            Judge();
        }
        finally
        {
            var ends = Both.Select(static player => $"{player.Name} has read {player.End ?? "nothing"}{(player.HasGivenUp ? " and given up" : "")}");
            TestContext.Current.TestOutputHelper!.WriteLine($"Storm {seed}: {string.Join(", ", ends)}. {string.Join(' ', faults)}\n{diary}");
        }
        Assert.Empty(faults);
    }

    public override void Dispose()
    {
        foreach (var player in players.Values)
            player.Road.Dispose();
        base.Dispose();
    }

    protected override void Connect(SeparateRun game, string? road = null)
    {
        if (!players.TryGetValue(game, out var player))
            players[game] = player = new StormPlayer(game == Ida ? "Ida" : "Bo", game, new BreakableRoad(Get<ServerAddresses>().Own));
        base.Connect(game, player.Road.Address);
        var line = LineOf(game);
        (player.Line, player.Diary) = (new SlowLine(line), new Diary(game.Host, diary, Time, $"{player.Name}: "));
        GameScenes.Connect(player.Line);
        game.Host.AwaitsAnswer = () => line.AwaitsAnswer && !player.Road.IsClosed && !IsServerAway && !game.IsAsleep;
    }

    void Play()
    {
        var end = Time.GetUtcNow().AddSeconds(LongestMatch);
        for (var frame = 0; !Array.TrueForAll(Both, static player => player.IsDone); frame++)
        {
            if (Time.GetUtcNow() > end)
            {
                faults.AddRange(Both.Where(static player => !player.IsDone).Select(static player => $"{player.Name} is stuck."));
                return;
            }
            Step();
            while (due.TryPeek(out var strike, out var at) && at <= Time.GetUtcNow())
            {
                due.Dequeue();
                strike();
            }
            if (frame % (50 / StormPlayer.Looks) > 0)
                continue;
            foreach (var player in Both.Where(static player => !player.IsAway && !player.IsDone))
                In(player.Game, () => LetPlay(player));
        }
    }

    void LetPlay(StormPlayer player)
    {
        if (!hasStruckLast && Player.MyOpponent is { Grid: not null } enemy && TilesOf(enemy, withShip: true).Count is > 0 and <= RatedSalvo.Targets)
        {
            hasStruckLast = true;
            After(9 * weather.NextDouble(), Strike);
        }
        player.Look(moods);
    }

    void After(double seconds, Action action) => due.Enqueue(action, Time.GetUtcNow().AddSeconds(seconds));

    void Strike()
    {
        if (isOver)
            return;
        var kind = weather.Next(10);
        if (kind == 0)
        {
            LoseServer(ChooseLength());
            return;
        }
        StormPlayer[] hit = weather.Next(4) == 0 ? Both : [Both[weather.Next(2)]];
        foreach (var player in hit.Where(static player => !player.IsAway && !player.IsDone))
        {
            var seconds = ChooseLength();
            if (kind < 5)
                LoseLine(player, seconds);
            else if (kind < 7)
                SlowDown(player, Math.Min(seconds, 7));
            else if (kind < 9)
                Kill(player, seconds);
            else
                Sleep(player, seconds);
        }
    }

    /// <summary>Without a wish for storms nobody is away for so long that both could play on alone, and see ends of their own.</summary>
    double ChooseLength() => (isWild ? weather.Next(8) : 7) switch
    {
        0 => weather.Next(60, 330),
        1 or 2 => weather.Next(15, 60),
        3 or 4 => weather.Next(8, 15),
        _ => 1 + (7 * weather.NextDouble()),
    };

    void LoseServer(double seconds)
    {
        if (IsServerAway)
            return;
        Note(Both[0], $"the server is away for {seconds:0.0} s");
        foreach (var player in Both)
            player.Road.IsClosed = true; // it would wait for those who do not go
        StopServer();
        After(seconds, ReturnServer);
    }

    void ReturnServer()
    {
        StartServer();
        foreach (var player in Both)
            (player.Road.Server, player.Road.IsClosed) = (new Uri(Get<ServerAddresses>().Own), player.Game.IsAsleep);
        Note(Both[0], "the server is back");
    }

    void LoseLine(StormPlayer player, double seconds)
    {
        Note(player, $"the line falls for {seconds:0.0} s");
        player.Road.IsClosed = true;
        After(seconds, () =>
        {
            player.Road.IsClosed = false;
            Note(player, "the line is back");
        });
    }

    void SlowDown(StormPlayer player, double seconds)
    {
        var (isUp, isDown) = weather.Next(3) switch
        {
            0 => (true, true),
            1 => (true, false),
            _ => (false, true),
        };
        Note(player, $"words wait for {seconds:0.0} s:{(isUp ? " his" : "")}{(isDown ? " those for him" : "")}");
        player.Line.Hold(isUp, isDown);
        After(seconds, () =>
        {
            In(player.Game, () => player.Line.Release(isBroken: seconds > 4));
            if (seconds > 4)
                LoseLine(player, 0.3);
        });
    }

    void Kill(StormPlayer player, double seconds)
    {
        Note(player, $"the program dies for {seconds:0.0} s");
        player.IsOff = true;
        In(player.Game, () => RestartProcess());
        After(seconds, () =>
        {
            player.IsOff = false;
            In(player.Game, GameScenes.Start);
        });
    }

    void Sleep(StormPlayer player, double seconds)
    {
        Note(player, $"the computer sleeps for {seconds:0.0} s");
        player.Road.IsClosed = player.Game.IsAsleep = true;
        After(seconds, () =>
        {
            player.Game.Host.LetPass(TimeSpan.FromSeconds(seconds));
            player.Road.IsClosed = player.Game.IsAsleep = false;
            Note(player, "the computer wakes up");
        });
    }

    static int Read(string name, int usual) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), CultureInfo.InvariantCulture, out var number) ? number : usual;

    static void Note(StormPlayer player, string text) => player.Diary.Write(FormattableString.Invariant($"-- {text}"));

    /// <summary>Whatever is still broken is mended, and both begin another match: then the server takes back what it has given too early.</summary>
    void CalmDown()
    {
        isOver = true;
        while (due.TryDequeue(out var mend, out _))
            mend();
        Step(seconds: 25);
        foreach (var game in (SeparateRun[])[Ida, Bo, Ida])
        {
            var mayBegin = false;
            LineOf(game).Call(new StartQuickmatch(), answer =>
            {
                mayBegin = answer.IsGood;
                if (mayBegin && answer.Read<MatchAnswer>().Recounted is { } result)
                    players[game].End = $"{FinalResultData.ReadFactor(result)}"; // his game tells him so in the menu
            });
            StepUntil(() => mayBegin, 40, "another match may begin");
        }
        for (var minute = 0; minute < 12; minute++)
        {
            LetPass(TimeSpan.FromMinutes(1));
            Step(seconds: 1);
        }
    }

    /// <summary>Who gives up may lose points that nobody wins, but nobody wins what nobody has lost.</summary>
    void Judge()
    {
        using var database = Get<IDbContextFactory<ServerDatabase>>().CreateDbContext();
        var records = database.Records.ToList();
        var sum = 0L;
        foreach (var player in Both)
        {
            var text = records.Single(row => row.Kind == PlayerRecord.Kind && row.Id == LineOf(player.Game).ProfileId).Text;
            var record = Forms.Read<PlayerRecord>(text);
            var won = record.Statistics.GetValueOrDefault("battleRating", FirstRating) - FirstRating;
            var tickets = record.Currencies[CurrencyId.BattleRatedGameTickets];
            sum += won;
            if (Math.Sign(won) != (player.End switch { "Win" => 1, "Loss" => -1, null when player.HasGivenUp => Math.Sign(won), _ => 0 }))
                faults.Add($"{player.Name} has won {won} points.");
            if (tickets < Tickets - 1)
                faults.Add($"{player.Name} has {tickets} tickets.");
        }
        if (sum > 0 || sum < -Stake || (sum < 0 && !Array.Exists(Both, static player => player.HasGivenUp)))
            faults.Add($"Both together have won {sum} points.");
        if (records.Count(static row => row.Kind == "room") is > 0 and var rooms)
            faults.Add($"{rooms} rooms stay.");
    }
}
