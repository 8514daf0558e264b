using System.Diagnostics;

namespace Brinewake.Server.Tests;

/// <summary>Servers die while people talk.</summary>
public sealed class ChannelKillTrial : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brinewake");

    [Fact]
    public Task Talk_goes_on_when_the_only_server_begins_again() => TalkWhileServersDie(1);

    [Fact]
    public async Task Talk_goes_on_at_the_server_that_is_left()
    {
        await using var database = await PostgreSql.Create();
        await TalkWhileServersDie(2, "--Database", database.ConnectionString);
    }

    public void Dispose() => folder.Delete(recursive: true);

    /// <summary>Each of the two is at another process, if there are two. Both hear every post once and in the same order.</summary>
    async Task TalkWhileServersDie(int processes, params string[] arguments)
    {
        const string channel = ChannelName.Global;
        var servers = new List<ServerProcess>();
        while (servers.Count < processes)
            servers.Add(await ServerProcess.Start(folder.FullName, arguments: arguments));
        await using var ida = await Listener.Open(new TestLine(servers[0].Address));
        await using var bo = await Listener.Open(new TestLine(servers[^1].Address));
        foreach (var listener in new[] { ida, bo })
            Assert.True((await listener.Call(new ConnectChannel(channel, 20))).IsGood);
        var count = 0;
        for (var kills = 0; kills < 2; kills++)
        {
            await Say();
            var dying = servers[0];
            servers.RemoveAt(0);
            await dying.DisposeAsync();
            var watch = Stopwatch.StartNew();
            var saying = Say();
            if (processes == 1)
                servers.Add(await ServerProcess.Start(folder.FullName, dying.Address, arguments));
            await saying;
            foreach (var listener in new[] { ida, bo })
                await listener.Hear(count, Listener.Text);
            TestContext.Current.TestOutputHelper?.WriteLine($"Talk went on after {watch.Elapsed.TotalSeconds:0.0} s");
            if (processes > 1)
                servers.Add(await ServerProcess.Start(folder.FullName, dying.Address, arguments));
        }
        var heard = await ida.Hear(count, Listener.Text);
        Assert.Equal(Enumerable.Range(0, count).Select(static i => $"{i}"), heard.OrderBy(int.Parse));
        Assert.Equal(heard, await bo.Hear(count, Listener.Text));
        foreach (var server in servers)
            await server.DisposeAsync();

        async Task Say()
        {
            var answers = await Task.WhenAll(Enumerable.Range(count, 8).Select(i =>
                (i % 2 == 0 ? ida : bo).Call(new PostToChannel(channel, $"{i}"))));
            Assert.All(answers, static answer => Assert.True(answer.IsGood, answer.Text));
            count += answers.Length;
        }
    }
}
