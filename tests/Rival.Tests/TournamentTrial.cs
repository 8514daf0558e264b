using System.Globalization;
using Brinewake.Server;
using Brinewake.Server.Tests;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Rival.Tests;

/// <summary>
/// Whole programs play tournaments to their end, strangers as well as friends, by all rules and with all fleets, while games and their server are
/// killed. TOURNAMENTS=54 before the test has had all there is, FIRST=20 begins with other rules.
/// </summary>
public sealed class TournamentTrial : ProcessTrial
{
    const int Players = 8;
    static readonly string[] rules = ["Streak", "OneShot", "Chain", "Salvo", "TwoShot", "ThreeShot", "FourShot", "FiveShot", "SixShot"];
    static readonly string[] fleets = ["Standard", "Classic", "Russian"];
    static readonly int count = Read("TOURNAMENTS", 3);
    static readonly int first = Read("FIRST", 0);
    readonly Random chance = new(first);
    readonly List<Contestant> players = [];

    [Fact]
    public async Task Each_tournament_has_one_winner_and_leaves_everybody_his_own_rules()
    {
        Offer();
        var server = await StartServer();
        var address = server.Address;
        try
        {
            for (var number = 0; number < Players; number++)
            {
                string[] settings = ["--server", address, "--seed", $"{number}"]; // two of one seed would play alike, and never come to an end
                var folder = Folder($"{number}");
                players.Add(new Contestant(() => new RivalProcess(folder, settings), Choose(number * 7)));
            }
            for (var number = first; number < first + count;)
            {
                var games = players.Chunk(SizeOf(number)).Take(first + count - number).Select(some => PlayOne(number++, some)).ToList();
                var playing = Task.WhenAll(games);
                for (var kills = 0;
                    await Task.WhenAny(playing, Task.Delay(chance.Next(15_000, 40_000), TestContext.Current.CancellationToken)) != playing;
                    kills++)
                {
                    if (kills % 4 == 3)
                    {
                        await server.DisposeAsync();
                        server = await StartServer(address);
                    }
                    else
                        chance.GetItems(players.ToArray(), 1)[0].Kill();
                }
                await playing;
                players.ForEach(static player => player.End());
            }
        }
        finally
        {
            players.ForEach(static player => player.Dispose());
            await server.DisposeAsync();
        }
        await CountWinners();
    }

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
    void Offer()
    {
        var offered = new Record(Enumerable.Range(first, count + 1).Select(static number =>
        {
            var words = Choose(number).Split(' ');
            return KeyValuePair.Create<string, object?>($"cup{number}", new Record
            {
                ["ruleType"] = words[0], ["fleetSetupType"] = words[1], ["keepDistance"] = words.Length > 2, ["maxPlayers"] = (long)SizeOf(number),
            });
        }));
        var content = Directory.CreateDirectory(Path.Combine(Folder("server"), "Content"));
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
        TestContext.Current.TestOutputHelper?.WriteLine($"{DateTime.Now:T} {number}: {Choose(number)}, {some.Length} players");
    }

    /// <summary>Each win stands once in its player's record, and nobody is left in a tournament.</summary>
    async Task CountWinners()
    {
        var token = TestContext.Current.CancellationToken;
        await using var database = ServerProgram.OpenDatabase(["--Data", Folder("server")]);
        var records = await database.Records.Where(static row => row.Kind == "player").ToListAsync(token);
        Assert.Equal(count, records.Sum(static row => new RecordReader(Json.AsRecord(Json.Read(row.Text))).Part("statistics") is var known
            ? known.Int("eliminationWinsP4", 0) + known.Int("eliminationWinsP8", 0) : 0));
        Assert.Empty(await database.Contenders.Where(static row => row.Tournament != null).ToListAsync(token));
    }
}
