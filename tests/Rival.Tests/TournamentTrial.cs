using System.Diagnostics;
using System.Globalization;
using Brinewake.Server;
using Brinewake.Server.Tests;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Rival.Tests;

/// <summary>
/// Whole programs play tournaments to their end, strangers as well as friends, by all rules and with all fleets, while games and their server are
/// killed, this one most of all while it books a game. TOURNAMENTS=54 before the test has had all there is, FIRST=20 begins with other rules,
/// BROKEN=1 breaks the players' lines, too. Where BRINEWAKE_POSTGRES names a PostgreSQL, SERVERS=2 lets two processes share the players.
/// </summary>
public sealed class TournamentTrial : ProcessTrial
{
    const int Players = 8;
    static readonly TimeSpan leastLife = TimeSpan.FromSeconds(20);
    static readonly string[] rules = ["Streak", "OneShot", "Chain", "Salvo", "TwoShot", "ThreeShot", "FourShot", "FiveShot", "SixShot"];
    static readonly string[] fleets = ["Standard", "Classic", "Russian"];
    static readonly int count = Read("TOURNAMENTS", 3);
    static readonly int first = Read("FIRST", 0);
    static readonly bool breaksLines = Read("BROKEN", 0) > 0;
    static readonly int processes = Read("SERVERS", 1);
    readonly List<Contestant> players = [];
    readonly List<BreakableRoad> roads = [];
    readonly SemaphoreSlim bookings = new(0);
    readonly Stopwatch sinceKill = new();

    [Fact]
    public async Task Each_tournament_has_one_winner_and_leaves_everybody_his_own_rules()
    {
        await using var postgres = processes > 1 ? await PostgreSql.Create() : null;
        string[] storage = postgres is null ? [] : ["--Database", postgres.ConnectionString];
        // Nobody may find a way around a road that breaks. Else who loses one process goes on at the other.
        string[] hiding = breaksLines ? ["--PublicAddress", "http://server.invalid"] : [];
        await using var servers = await ServerGroup.Start(processes, ["--SignInsEachMinute", "1000", .. hiding, .. storage]);
        var addresses = servers.Addresses;
        Offer(servers.Folder);
        sinceKill.Start();
        try
        {
            for (var number = 0; number < Players; number++)
            {
                var road = new BreakableRoad(addresses[number % processes]);
                roads.Add(road);
                road.Called += OnCalled;
                string[] settings = ["--server", road.Address, "--seed", $"{number}"]; // two of one seed would play alike, and never come to an end
                var folder = Folder($"{number}");
                players.Add(new Contestant(() => new RivalProcess(folder, settings), Choose(number * 7), breaksLines ? 2 : 8));
            }
            for (var number = first; number < first + count;)
            {
                var games = players.Chunk(SizeOf(number)).Take(first + count - number).Select(some => PlayOne(number++, some)).ToList();
                var playing = Task.WhenAll(games);
                var breaking = breaksLines ? BreakLines(playing) : Task.CompletedTask;
                for (var kills = 0; await AwaitKill(playing) is { } isBooking; kills++)
                {
                    var isServer = isBooking || kills % 4 == 3;
                    Note(isBooking ? "The server dies while it books a game." : isServer ? "The server dies." : "A game dies.");
                    if (isServer)
                    {
                        await servers.Add(await servers.KillOldest());
                        sinceKill.Restart();
                    }
                    else
                        PickOne(players).Kill();
                }
                await playing;
                await breaking;
                players.ForEach(static player => player.End());
            }
        }
        finally
        {
            players.ForEach(static player => player.Dispose());
            roads.ForEach(static road => road.Dispose());
        }
        await CountWinners(["--Data", servers.Folder, .. storage]);
    }

    /// <summary>Games tell it again to the next server, which must have time to listen.</summary>
    void OnCalled(string name)
    {
        if (name == FinishKnockoutMatch.Name && sinceKill.Elapsed > leastLife && Random.Shared.Next(2) == 0)
            bookings.Release();
    }

    /// <summary>Until somebody shall die.</summary>
    /// <returns>Whether it must be the server, which books a game now; none when all is played.</returns>
    async Task<bool?> AwaitKill(Task playing)
    {
        var booking = bookings.WaitAsync(Random.Shared.Next(15_000, 40_000));
        if (await Task.WhenAny(playing, booking) == playing)
            return null;
        if (!await booking)
            return false;
        await Task.Delay(Random.Shared.Next(50));
        while (bookings.Wait(0))
        {
            // Two games that are booked at once need one kill.
        }
        return true;
    }

    async Task BreakLines(Task playing)
    {
        while (!playing.IsCompleted)
        {
            await Task.WhenAny(playing, Task.Delay(Random.Shared.Next(3000, 15_000)));
            var broken = Random.Shared.Next(4) == 0 ? roads : [PickOne(roads)]; // the server's own line, or one player's
            broken.ForEach(static road => road.IsCut = true);
            await Task.WhenAny(playing, Task.Delay(Random.Shared.Next(1000, 20_000)));
            broken.ForEach(static road => road.IsCut = false);
        }
    }

    static T PickOne<T>(List<T> from) => from[Random.Shared.Next(from.Count)];

    /// <summary>For all eight, or for four while the others play the next one.</summary>
    static int SizeOf(int number) => (number - first) % 3 == 2 ? Players : Players / 2;

    /// <summary>Each tournament has other rules, another fleet or another distance than the last.</summary>
    static string Choose(int number)
    {
        var fleet = fleets[(number + (number / 9)) % 3];
        return $"{rules[number % 9]} {fleet}{(fleet == "Russian" || KeepsDistance(number) ? " distance" : "")}";
    }

    static bool KeepsDistance(int number) => ((number % 27) + (number / 27)) % 2 == 1;

    static int Read(string name, int usual) =>
        Environment.GetEnvironmentVariable(name) is { } told ? int.Parse(told, CultureInfo.InvariantCulture) : usual;

    /// <summary>Strangers find all rules, too.</summary>
    static void Offer(string folder)
    {
        var offered = new Record(Enumerable.Range(first, count + 1).Select(static number =>
        {
            var words = Choose(number).Split(' ');
            return KeyValuePair.Create<string, object?>($"cup{number}", new Record
            {
                ["ruleType"] = words[0], ["fleetSetupType"] = words[1], ["keepDistance"] = words.Length > 2, ["maxPlayers"] = (long)SizeOf(number),
            });
        }));
        var content = Directory.CreateDirectory(Path.Combine(folder, "Content"));
        File.WriteAllText(Path.Combine(content.FullName, "tournaments.json"), Json.Write(offered));
    }

    static async Task PlayOne(int number, Contestant[] some)
    {
        var isPublic = number % 2 == 1;
        var gathers = $"gather {Choose(number)} {string.Join(' ', some[1..].Select(static guest => guest.Id))}";
        var results = await Task.WhenAll(some.Select(player => Task.Run(() =>
            player.Play(isPublic ? $"tournament cup{number}" : player == some[0] ? gathers : "tournament"))));
        var winners = results.Count(static hasWon => hasWon == true);
        Assert.True(winners == 1 || (winners == 0 && results.Contains(null)), $"{winners} have won number {number}.");
        var winner = winners == 1 ? $"{Array.FindIndex(results, static hasWon => hasWon == true) + 1} has won" : "the winner was killed before he could tell";
        Note($"{number}: {Choose(number)}, {some.Length} {(isPublic ? "strangers" : "friends")}, {winner}");
    }

    static void Note(string line) => TestContext.Current.TestOutputHelper?.WriteLine($"{DateTime.Now:T} {line}");

    /// <summary>Each win stands once in its player's record, and nobody is left in a tournament.</summary>
    static async Task CountWinners(string[] storage)
    {
        var token = TestContext.Current.CancellationToken;
        await using var database = ServerProgram.OpenDatabase(storage);
        var records = await database.Records.Where(static row => row.Kind == "player").ToListAsync(token);
        Assert.Equal(count, records.Sum(static row => new RecordReader(Json.AsRecord(Json.Read(row.Text))).Part("statistics") is var known
            ? known.Int("eliminationWinsP4", 0) + known.Int("eliminationWinsP8", 0) : 0));
        Assert.Empty(await database.Contenders.Where(static row => row.Tournament != null).ToListAsync(token));
    }
}
