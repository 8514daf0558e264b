using System.Diagnostics;

namespace Brinewake.Server.Tests;

/// <summary>Two processes on one database. Each serves every player, wherever his record lives.</summary>
public sealed class ClusterTrial
{
    [Fact]
    public async Task When_one_process_dies_its_players_go_on_at_the_other()
    {
        await using var database = await PostgreSql.Create();
        await using var servers = await ServerGroup.Start(2, "--Database", database.ConnectionString);
        var lines = Enumerable.Range(0, 20).Select(_ => new TestLine(servers.Addresses[0])).ToList();
        foreach (var line in lines)
        {
            var welcome = await line.SignIn(AnonymousId.New());
            Assert.Equal(servers.Addresses, welcome.Read<Session>().Servers);
        }
        await servers.KillOldest();
        var coin = new Record { ["currencies"] = new Record { ["Gold"] = 1 } };
        var watch = Stopwatch.StartNew();
        var answers = await Task.WhenAll(lines.Select(line => line.Call("trial/Give", coin)));
        TestContext.Current.TestOutputHelper!.WriteLine($"All went on after {watch.Elapsed.TotalSeconds:0.0} s.");
        Assert.All(answers, static answer => Assert.Equal(1, answer.Read<Give.Answer>().Currencies["Gold"]));
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 15);
        Assert.InRange(servers.Log.Length, 0, 10); // whoever reads it finds what counts
        foreach (var line in lines)
            await line.DisposeAsync();
    }

    [Fact]
    public async Task When_one_process_freezes_its_players_go_on_at_the_other()
    {
        await using var database = await PostgreSql.Create();
        await using var servers = await ServerGroup.Start(2, "--Database", database.ConnectionString);
        await using var line = new TestLine(servers.Addresses[0]);
        await line.Arrive();
        var changes = new List<bool>(); // the other process answers at once, so that nobody may see the line closed
        line.Do(() => line.Line.OpenChanged += changes.Add);
        await servers.Freeze(line.Line.Server!); // after a slow sign-in it is the other one
        var calling = line.Call(new Heartbeat());
        await line.Until(() => changes is [false, .., true], () => changes.Count == 0 ? "The line never noticed." : "The line did not open again.");
        Assert.True((await calling).IsGood);
    }
}
