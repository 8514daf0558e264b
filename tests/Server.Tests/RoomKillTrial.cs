using System.Diagnostics;

namespace Brinewake.Server.Tests;

/// <summary>The only server dies while two play, and begins again on the same database.</summary>
public sealed class RoomKillTrial : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brinewake");

    [Fact]
    public async Task Play_goes_on_without_an_event_lost_or_doubled()
    {
        var server = await ServerProcess.Start(folder.FullName);
        var (ida, bo) = (await Arrive(server.Address), await Arrive(server.Address));
        await ida.Enter(new CreateRoom("1", "den", new RoomOptions()));
        await bo.Enter(new JoinRoom("1", "den"));
        await ida.Until(static guest => guest.Seat.View?.Other is not null);
        var count = 0L;
        for (var kills = 0; kills < 2; kills++)
        {
            await Say(100);
            await server.DisposeAsync();
            await Say(20);
            var watch = Stopwatch.StartNew();
            server = await ServerProcess.Start(folder.FullName, server.Address);
            foreach (var guest in new[] { ida, bo })
                await guest.Until(guest => guest.Heard.Count >= count);
            TestContext.Current.TestOutputHelper?.WriteLine($"Play went on after {watch.Elapsed.TotalSeconds:0.0} s");
        }
        foreach (var guest in new[] { ida, bo })
        {
            Assert.Equal(Enumerable.Range(0, (int)count).Select(static i => (object?)(long)i), guest.Heard);
            await guest.DisposeAsync();
        }
        Assert.Equal(["entered 2"], ida.News);
        Assert.Empty(bo.News);
        await server.DisposeAsync();

        async Task Say(int events)
        {
            for (var last = count + events; count < last; count++)
            {
                ida.Send(count);
                bo.Send(count);
                await Task.Delay(2, TestContext.Current.CancellationToken);
            }
        }
    }

    public void Dispose() => folder.Delete(recursive: true);

    static async Task<RoomGuest> Arrive(string address)
    {
        var line = new TestLine(address);
        Assert.True((await line.SignIn(AnonymousId.New())).IsGood);
        Assert.True((await line.Open()).IsGood);
        return new RoomGuest(line);
    }
}
