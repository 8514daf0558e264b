/*
 * Runs a weekly contest through real processes and then compares the server's database with what
 * each game tells its player. In each week the small clients report random scores while Ida and Bo
 * play a match each; then the server is replaced by one whose clock is a week further on, and both
 * games are killed and started again. All servers use one folder and one address, so the players
 * and their bookings carry over. Compare reads that folder's database directly, beside the running
 * server.
 */
using System.Globalization;
using System.Text.Json;
using Brinewake.Server;
using Brinewake.Server.Players;
using Brinewake.Server.Tests;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Rival.Tests;

/// <summary>
/// Two whole games play for places among a hundred small clients, week after week, while now the server is killed, now a game. WEEKS=14 before
/// the test plays a season.
/// </summary>
public sealed class SeasonTrial : ProcessTrial
{
    const int Others = 100;
    static readonly string[] tiers = [.. Enumerable.Range(1, 9).Select(static tier => FormattableString.Invariant($"champSpWeeklyT{tier}"))];

    [Fact]
    public async Task Each_place_is_paid_once_and_the_games_know_it()
    {
        var weeks = int.Parse(Environment.GetEnvironmentVariable("WEEKS") ?? "1", CultureInfo.InvariantCulture);
        // The clock starts without an advance. StartServer also raises the limits: 100000 session
        // hours are some 595 weeks, so the leaps in time do not outlast a session, and the clients
        // may sign in all at once.
        var server = await StartServer(0);
        var address = server.Address;
        var others = Enumerable.Range(0, Others).Select(_ => new TestLine(address)).ToList();
        var rivals = new Dictionary<string, RivalProcess>();
        try
        {
            await Task.WhenAll(others.Select(static line => line.Arrive()));
            for (var week = 0; week < weeks; week++)
            {
                // Not awaited yet, so the scores come in while the two games play. The await below
                // must stay before the server's end, or some scores would miss their week.
                var scoring = Task.WhenAll(others.Select(static async line =>
                {
                    var match = new FinishSingleplayer { Score = Random.Shared.Next(200), Rscore = 0, GameResultFactor = 1 };
                    Assert.True((await line.Call(match)).IsGood);
                }));
                foreach (var name in (string[])["ida", "bo"])
                {
                    var rival = rivals.TryGetValue(name, out var known) ? known : rivals[name] = Start(name, address);
                    rival.StartMatch();
                    rival.Do("play");
                    rival.Do("wait GameResultsPanel");
                }
                await scoring;
                await server.DisposeAsync();
                // After week 0 this server runs 7 days, or 604800 seconds, ahead of the real
                // clock.
                server = await StartServer(week + 1, address);
                // Who comes back is told his place; whoever dies then asks again.
                foreach (var name in rivals.Keys.ToArray())
                {
                    // The first life is killed once it has reached its menu; the second must not
                    // be paid for the same week again.
                    for (var lives = 0; lives < 2; lives++)
                    {
                        rivals[name].Dispose();
                        rivals[name] = Start(name, address);
                    }
                }
            }
            foreach (var (name, rival) in rivals)
                await Compare(name, rival, weeks);
        }
        finally
        {
            foreach (var rival in rivals.Values)
                rival.Dispose();
            foreach (var line in others)
                await line.DisposeAsync();
            await server.DisposeAsync();
        }
    }

    /// <summary>What the server has booked for him, and what his game says of it.</summary>
    async Task Compare(string name, RivalProcess rival, int weeks)
    {
        var id = rival.Tell().GetProperty("profile").GetString();
        var career = JsonElement.Parse(rival.Ask("career"));
        await using var database = ServerProgram.OpenDatabase(["--Data", Folder("server")]);
        var row = await database.Records.SingleAsync(row => row.Kind == PlayerRecord.Kind && row.Id == id, TestContext.Current.CancellationToken);
        var record = Forms.Read<PlayerRecord>(row.Text);
        var places = tiers.ToDictionary(static tier => tier, tier => record.Statistics.GetValueOrDefault(tier));
        TestContext.Current.TestOutputHelper!.WriteLine($"{name}: {Forms.Write(places)}, {career.GetProperty("balances")}");
        // Each tier counts how often it was reached, and a missing one counts as 0. One place a
        // week makes a sum of 14 after 14 weeks; a week paid twice would give 15.
        Assert.Equal(weeks, places.Values.Sum());
        Assert.Equal(record.Currencies[CurrencyId.Gold], career.GetProperty("balances").GetProperty("gold").GetInt64());
    }

    /// <summary>So many weeks later, at the same address.</summary>
    Task<ServerProcess> StartServer(int week, string? address = null) => ServerProcess.Start(
        Folder("server"), address, "--SessionHours", "100000", "--SignInsEachMinute", "100000", "--SecondsAhead",
        TimeSpan.FromDays(7 * week).TotalSeconds.ToString(CultureInfo.InvariantCulture));
}
