/*
 * Plays whole tournaments while a task beside them kills servers and starts them again, then
 * compares what the players saw with what the database holds. Play starts Kill, runs PlayOne in
 * batches and stops the killing; PlayOne gathers the winners by match; Count sets them against
 * scores, records and contenders. Count has to come after Play, which fills winners and waits for
 * the last restart.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tests;

/// <summary>
/// Tournaments of four and of eight, among friends and among strangers, while servers and games are killed. TOURNAMENTS=50 before the test makes
/// it a long one.
/// </summary>
public sealed class TournamentKillTrial
{
    const int AtOnce = 10;

    static readonly TimeSpan longest = TimeSpan.FromMinutes(10);
    readonly ConcurrentDictionary<string, string> winners = new();
    string[] addresses = [];
    int kills;

    [Fact]
    public async Task Each_tournament_has_one_winner_when_the_only_server_begins_again_and_again()
    {
        await using var servers = await ServerGroup.Start(1, "--SignInsEachMinute", "100000");
        await Play(servers, 1);
        await using var database = ServerProgram.OpenDatabase(["--Data", servers.Folder]);
        await Count(database);
    }

    [Fact]
    public async Task Each_tournament_has_one_winner_at_the_server_that_is_left()
    {
        await using var postgres = await PostgreSql.Create();
        string[] database = ["--Database", postgres.ConnectionString];
        await using var servers = await ServerGroup.Start(2, [.. database, "--SignInsEachMinute", "100000"]);
        await Play(servers, 2);
        await using var rows = ServerProgram.OpenDatabase(database);
        await Count(rows);
    }

    async Task Play(ServerGroup servers, int processes)
    {
        var count = Environment.GetEnvironmentVariable("TOURNAMENTS") is { } many ? int.Parse(many, CultureInfo.InvariantCulture) : 2;
        addresses = servers.Addresses;
        using var over = new CancellationTokenSource();
        var killing = Task.Run(() => Kill(servers, processes, over.Token), TestContext.Current.CancellationToken);
        try
        {
            foreach (var some in Enumerable.Range(0, count).Chunk(AtOnce))
            {
                // Four numbers in a row cover the four kinds: 0 is four friends, 1 eight
                // strangers, 2 eight friends, 3 four strangers. The default count of two plays
                // only the first two kinds.
                await Task.WhenAll(some.Select(number => PlayOne(number % 4 is 0 or 3 ? 4 : 8, isPublic: number % 2 == 1)));
                TestContext.Current.TestOutputHelper?.WriteLine($"{winners.Count} are over after {kills} kills.");
            }
        }
        finally
        {
            await over.CancelAsync();
            await killing;
        }
        Assert.Equal(count, winners.Count);
    }

    async Task Kill(ServerGroup servers, int processes, CancellationToken over)
    {
        while (!over.IsCancellationRequested)
        {
            // The waits do not heed over, so a round that has begun is finished and a killed
            // server is started again before Play goes on. The waits of a last round can take 27
            // seconds, 25 here and 2 below.
            await Task.Delay(Random.Shared.Next(5000, 25_000), CancellationToken.None);
            kills++;
            // The only server is started again at once; of two, one stays away for two seconds, in
            // which the other one has to serve everybody.
            if (processes == 1)
                await servers.Add(await servers.KillOldest());
            else
            {
                var address = await servers.KillOldest();
                await Task.Delay(2000, CancellationToken.None);
                await servers.Add(address);
            }
        }
    }

    async Task PlayOne(int size, bool isPublic)
    {
        var players = await Task.WhenAll(Enumerable.Range(0, size).Select(_ => KnockoutPlayer.Arrive(addresses)));
        try
        {
            if (isPublic)
                await Task.WhenAll(players.Select(player => player.Join(size)));
            else
                await players[0].Invite(players[1..]);
            var playing = Task.WhenAll(players.Select(static player => player.Play()));
            if (await Task.WhenAny(playing, Task.Delay(longest)) != playing)
                Assert.Fail($"A tournament does not end: {string.Join("\n", players.Select(static player => player.Describe()))}");
            // Each player tells the match and its winner. The first one told is stored and given
            // back to the others, so a player who saw another winner fails here.
            foreach (var (match, winner) in await playing)
                Assert.Equal(winner, winners.GetOrAdd(match, winner));
        }
        finally
        {
            foreach (var player in players)
                await player.DisposeAsync();
        }
    }

    /// <summary>Each win stands once in its player's own record, once on the board, and nobody is left in a tournament.</summary>
    async Task Count(ServerDatabase database)
    {
        var token = TestContext.Current.CancellationToken;
        string[] boards = [LeaderboardId.EliminationWinners4Players, LeaderboardId.EliminationWinners8Players];
        var scores = await database.Scores.Where(row => boards.Contains(row.Board)).ToListAsync(token);
        // Points are unfolded into one name for each win: rows with 2 and 1 points give three
        // names. A win that is lost or counted twice makes the sorted lists differ.
        Assert.Equal(winners.Values.Order(), scores.SelectMany(static row => Enumerable.Repeat(row.Player, (int)row.Points)).Order());
        var records = await database.Records.Where(static row => row.Kind == "player").ToListAsync(token);
        // The pattern with var matches whatever Part gives and only names it, so the last 0 is not
        // reached; wins of both sizes are added up.
        Assert.Equal(winners.Count, records.Sum(static row => new RecordReader(Json.AsRecord(Json.Read(row.Text))).Part("statistics") is var known
            ? known.Int("eliminationWinsP4", 0) + known.Int("eliminationWinsP8", 0) : 0));
        Assert.Empty(await database.Contenders.Where(static row => row.Tournament != null).ToListAsync(token));
    }
}
