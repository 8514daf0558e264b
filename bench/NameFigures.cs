using System.Diagnostics;
using System.Globalization;
using Brinewake.Server.Storage;
using Brinewake.Server.Tests;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Bench;

/// <summary>How long a player waits for those whose names hold a few letters. Half of all names were made by games.</summary>
static class NameFigures
{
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
        await Fill(Path.Combine(folder.FullName, "brinewake.db"));
        await using (var server = await ServerProcess.Start(folder.FullName, arguments: ["--Logging:LogLevel:Default", "Error"]))
        {
            await using var line = new TestLine(server.Address);
            await line.SignIn(AnonymousId.New());
            using var http = new HttpClient();
            foreach (var (what, part) in new[] { ("Somebody is found among 100,000 by a rare part of his name", "4217"), ("    by one that half of them have", "pla") })
            {
                var times = new Figure(Rounds);
                for (var round = 0; round < Rounds; round++)
                {
                    (await http.PostAsync(new Uri($"{server.Address}/trial/clock?seconds=4"), null)).EnsureSuccessStatusCode();
                    var start = Stopwatch.GetTimestamp();
                    var answer = await line.Call(new SearchPlayers(part));
                    times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                    if (!answer.IsGood)
                        throw new InvalidOperationException(answer.Text);
                }
                Figure.Print(what, times.Median, "ms", "goal 10 ms");
            }
        }
        folder.Delete(recursive: true);
    }

    static async Task Fill(string file)
    {
        await using var database = new ServerDatabase(new DbContextOptionsBuilder<ServerDatabase>().UseSqlite($"Data Source={file};Pooling=False").Options);
        for (var number = 0; number < Names; number++)
        {
            var (id, name) = ($"{Guid.NewGuid()}", string.Create(CultureInfo.InvariantCulture, $"{(number % 2 == 0 ? "Player" : "Captain")} {number * 7919L}"));
            database.Names.Add(new TakenName { Key = TakenName.KeyOf(name), Player = id });
            database.Records.Add(new StoredRecord { Kind = "player", Id = id, Version = 1, Text = $$"""{"name":"{{name}}"}""" });
        }
        await database.SaveChangesAsync();
    }
}
