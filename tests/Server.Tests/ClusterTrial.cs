using System.Diagnostics;

namespace Brinewake.Server.Tests;

/// <summary>Two processes on one database. Each serves every player, wherever his record lives.</summary>
public sealed class ClusterTrial : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brinewake");

    [Fact]
    public async Task When_one_process_dies_its_players_go_on_at_the_other()
    {
        await using var database = await PostgreSql.Create();
        var dying = await Start(database);
        await using var staying = await Start(database);
        var lines = Enumerable.Range(0, 20).Select(_ => new TestLine(dying.Address)).ToList();
        foreach (var line in lines)
        {
            var welcome = await line.SignIn(AnonymousId.New());
            Assert.Equal([dying.Address, staying.Address], welcome.Read<Session>().Servers);
        }
        await dying.DisposeAsync();
        var coin = new Record { ["currencies"] = new Record { ["Gold"] = 1 } };
        var watch = Stopwatch.StartNew();
        var answers = await Task.WhenAll(lines.Select(line => line.Call("trial/Give", coin)));
        TestContext.Current.TestOutputHelper!.WriteLine($"All went on after {watch.Elapsed.TotalSeconds:0.0} s.");
        Assert.All(answers, static answer => Assert.Equal(1, answer.Read<Purse>().Currencies["Gold"]));
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 15);
        foreach (var line in lines)
            await line.DisposeAsync();
    }

    public void Dispose() => folder.Delete(recursive: true);

    Task<ServerProcess> Start(PostgreSql database) => ServerProcess.Start(folder.FullName, arguments: ["--Database", database.ConnectionString]);
}
