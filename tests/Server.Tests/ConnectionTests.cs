using System.Net;
using System.Net.Sockets;

namespace Brinewake.Server.Tests;

public sealed class ConnectionTests : ServerTest
{
    const int Most = 10;

    protected override string[] MakeSettings(DirectoryInfo folder) => ["--ConnectionsOfAddress", $"{Most}"];

    [Fact(Timeout = 60_000)]
    public async Task Who_holds_many_connections_gets_no_more_of_them()
    {
        var stop = TestContext.Current.CancellationToken;
        var sockets = Enumerable.Range(0, Most + 1).Select(static _ => new TcpClient()).ToList();
        var ends = sockets.ConvertAll(HoldUntilTheEnd);
        var first = await Task.WhenAny(ends).WaitAsync(TimeSpan.FromSeconds(20), stop);
        Assert.Equal([first], ends.Where(static end => end.IsCompleted));
        sockets.ForEach(static socket => socket.Dispose());
        // The server hears a moment later that they have gone.
        while (!(await NewLine().SignIn(AnonymousId.New())).IsGood)
            await Task.Delay(100, stop);

        // The one too many may hear that it is refused while it still connects.
        async Task HoldUntilTheEnd(TcpClient socket)
        {
            await socket.ConnectAsync(IPAddress.Loopback, new Uri(Address).Port, stop);
            await socket.GetStream().ReadAtLeastAsync(new byte[1], 1, throwOnEndOfStream: false, stop);
        }
    }
}
