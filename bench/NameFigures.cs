/*
 * Times two name searches and a friend list against a real server whose database holds 100,000
 * players. The server runs once just to make its tables, then Fill writes the players straight
 * into the SQLite file, and a second run answers the requests. Time asks each request in a warming
 * round first and then in a measured one, and reports the median wait and the server's processor
 * time.
 */
using System.Diagnostics;
using System.Globalization;
using Brinewake.Server.Storage;
using Brinewake.Server.Tests;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Bench;

/// <summary>How long a player waits for his friends, and for those whose names hold a few letters. Half of all names were made by games.</summary>
static class NameFigures
{
    const int Friends = 200;
    const int Names = 100_000;
    const int Rounds = 30;

    public static void Print() => Measure().GetAwaiter().GetResult();

    static async Task Measure()
    {
        var folder = Directory.CreateTempSubdirectory("brinewake-bench-");
        await using (await ServerProcess.Start(folder.FullName))
        {
            // It has made its tables.
        }
        // The rows go in while no server runs: the first has made the tables and stopped, the
        // second is not yet started.
        var known = await Fill(Path.Combine(folder.FullName, "brinewake.db"));
        await using (var server = await ServerProcess.Start(folder.FullName, arguments: ["--Logging:LogLevel:Default", "Error"]))
        {
            await using var line = new TestLine(server.Address);
            await line.SignIn(AnonymousId.New());
            using var http = new HttpClient();
            await Time("One of 100,000 is found by a rare part of his name", "goal 10 ms", new SearchPlayers("4217"));
            await Time("    by one that half of them have", "goal 10 ms", new SearchPlayers("pla"));
            await line.Call(new AddFriends(known));
            await Time($"A list of {Friends} friends comes", "", new GetFriendslist());

            // Asks the request 30 times uncounted, then 30 times for the median. An answer that is
            // not good throws, so a failure cannot pass as a fast reply.
            async Task Time<T>(string what, string goal, T request) where T : ICall
            {
                for (var first = 0; first < Rounds; first++)
                    await Ask(); // what the first ones cost a new server is over
                var times = new Figure(Rounds);
                var before = await server.Measure();
                for (var round = 0; round < Rounds; round++)
                    times.Add(await Ask());
                Figure.Print(what, times.Median, "ms", goal);
                // Processor seconds of the whole measured round become milliseconds for one
                // request: 0.06 s over 30 requests is 2 ms. The clock calls that Ask makes are
                // part of it.
                var work = (await server.Measure()).ProcessorSeconds - before.ProcessorSeconds;
                Figure.Print("        the server's processor time for it", work * 1000 / Rounds, "ms", "");

                async Task<double> Ask()
                {
                    (await http.PostAsync(new Uri($"{server.Address}/trial/clock?seconds=4"), null)).EnsureSuccessStatusCode();
                    // The clock starts only after the server's own clock has been moved on, so the
                    // player's wait does not include that call.
                    var start = Stopwatch.GetTimestamp();
                    var answer = await line.Call(request);
                    return answer.IsGood ? Stopwatch.GetElapsedTime(start).TotalMilliseconds : throw new InvalidOperationException(answer.Text);
                }
            }
        }
        folder.Delete(recursive: true);
    }

    /// <summary>Gives the ids of some.</summary>
    static async Task<string[]> Fill(string file)
    {
        var known = new List<string>();
        // Without pooling the file is closed once the database is disposed, so no idle connection
        // holds it when the server starts or the folder is deleted.
        await using var database = new ServerDatabase(new DbContextOptionsBuilder<ServerDatabase>().UseSqlite($"Data Source={file};Pooling=False").Options);
        for (var number = 0; number < Names; number++)
        {
            // Even numbers give a Player and odd ones a Captain: 0 is "Player 0", 1 is "Captain
            // 7919", 2 is "Player 15838". The factor spreads the digits and keeps the names
            // distinct.
            var (id, name) = ($"{Guid.NewGuid()}", string.Create(CultureInfo.InvariantCulture, $"{(number % 2 == 0 ? "Player" : "Captain")} {number * 7919L}"));
            if (number < Friends)
                known.Add(id);
            database.Names.Add(new TakenName { Key = TakenName.KeyOf(name), Player = id });
            database.Records.Add(new StoredRecord { Kind = "player", Id = id, Version = 1, Text = $$"""{"name":"{{name}}"}""" });
        }
        await database.SaveChangesAsync();
        return [.. known];
    }
}
