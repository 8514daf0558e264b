using System.Diagnostics;

namespace Brinewake.Server.Tests;

/// <summary>Servers die while people talk.</summary>
public sealed class ChannelKillTrial
{
    [Fact]
    public Task Talk_goes_on_when_the_only_server_begins_again() => TalkWhileServersDie(1);

    [Fact]
    public async Task Talk_goes_on_at_the_server_that_is_left()
    {
        await using var database = await PostgreSql.Create();
        await TalkWhileServersDie(2, "--Database", database.ConnectionString);
    }

    /// <summary>Each of the two is at another process, if there are two. Both hear every post once and in the same order.</summary>
    static async Task TalkWhileServersDie(int processes, params string[] arguments)
    {
        const string channel = ChannelName.Global;
        await using var servers = await ServerGroup.Start(processes, arguments);
        await using var ida = await Listener.Open(new TestLine(servers.Addresses[0]));
        await using var bo = await Listener.Open(new TestLine(servers.Addresses[^1]));
        foreach (var listener in new[] { ida, bo })
        {
            listener.Line.Patience = [.. Enumerable.Repeat(TimeSpan.FromSeconds(10), 10)]; // a server starts slowly on a busy machine
            Assert.True((await listener.Call(new ConnectChannel(channel, 20))).IsGood);
        }
        var count = 0;
        for (var kills = 0; kills < 2; kills++)
        {
            await Say();
            var address = await servers.KillOldest();
            var watch = Stopwatch.StartNew();
            var saying = Say();
            if (processes == 1)
                await servers.Add(address);
            await saying;
            foreach (var listener in new[] { ida, bo })
                await listener.Hear(count, Listener.Text);
            TestContext.Current.TestOutputHelper?.WriteLine($"Talk went on after {watch.Elapsed.TotalSeconds:0.0} s");
            if (processes > 1)
                await servers.Add(address);
        }
        var heard = await ida.Hear(count, Listener.Text);
        Assert.Equal(Enumerable.Range(0, count).Select(static i => $"{i}"), heard.OrderBy(int.Parse));
        Assert.Equal(heard, await bo.Hear(count, Listener.Text));

        async Task Say()
        {
            var answers = await Task.WhenAll(Enumerable.Range(count, 8).Select(i =>
                (i % 2 == 0 ? ida : bo).Call(new PostToChannel(channel, Listener.Write($"{i}")))));
            Assert.All(answers, static answer => Assert.True(answer.IsGood, answer.Text));
            count += answers.Length;
        }
    }
}
