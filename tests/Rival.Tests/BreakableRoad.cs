using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Brinewake.Rival.Tests;

/// <summary>Stands between one game and its server. While it is cut both ends hear nothing, and neither is told why.</summary>
sealed class BreakableRoad : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromMilliseconds(20);
    static readonly byte[] call = Encoding.ASCII.GetBytes($"POST {Protocol.CallPath}");
    readonly TcpListener entrance = new(IPAddress.Loopback, 0);
    TaskCompletionSource closing = new();

    public BreakableRoad(string server)
    {
        Server = new Uri(server);
        entrance.Start();
        _ = Serve();
    }

    public string Address => $"http://{entrance.LocalEndpoint}";

    /// <summary>Where it leads. A server that starts again may listen elsewhere.</summary>
    public Uri Server { get; set; }
    public bool IsCut { get; set; }

    /// <summary>While it is closed nobody gets through either, but both ends know at once.</summary>
    public bool IsClosed
    {
        get => closing.Task.IsCompleted;
        set
        {
            if (value)
                closing.TrySetResult();
            else if (IsClosed)
                closing = new TaskCompletionSource();
        }
    }

    /// <summary>A call goes to the server now, by its name.</summary>
    public event Action<string>? Called;

    public void Dispose() => entrance.Dispose();

    async Task Serve()
    {
        try
        {
            while (true)
                _ = Connect(await entrance.AcceptTcpClientAsync());
        }
        catch (Exception exception) when (exception is ObjectDisposedException or SocketException)
        {
            // The trial is over.
        }
    }

    async Task Connect(TcpClient game)
    {
        using var near = game;
        using var far = new TcpClient { NoDelay = true };
        near.NoDelay = true;
        var closed = closing.Task;
        if (closed.IsCompleted)
            return;
        try
        {
            await far.ConnectAsync(Server.Host, Server.Port);
            await Task.WhenAny(Carry(near.GetStream(), far.GetStream(), Tell), Carry(far.GetStream(), near.GetStream(), static _ => { }), closed);
        }
        catch (Exception exception) when (exception is IOException or SocketException)
        {
            // One of the two has gone.
        }
    }

    /// <summary>What is under way waits, as packets are sent again until they arrive.</summary>
    async Task Carry(NetworkStream from, NetworkStream to, Action<ReadOnlySpan<byte>> tell)
    {
        var packet = new byte[16 * 1024];
        while (await from.ReadAsync(packet) is > 0 and var length)
        {
            while (IsCut)
                await Task.Delay(patience);
            await to.WriteAsync(packet.AsMemory(0, length));
            tell(packet.AsSpan(0, length));
        }
    }

    void Tell(ReadOnlySpan<byte> packet)
    {
        if (packet.StartsWith(call))
            Called?.Invoke(Encoding.ASCII.GetString(packet[call.Length..].Slice(0, packet[call.Length..].IndexOf((byte)' '))));
    }
}
