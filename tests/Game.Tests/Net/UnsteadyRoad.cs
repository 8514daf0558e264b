using System.Net;
using System.Net.Sockets;

namespace Quarvel.Corvane.Tests.Net;

/// <summary>Stands between a guest and his host, and can be cut.</summary>
sealed class UnsteadyRoad : IDisposable
{
    readonly Socket outside = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
    readonly Socket inside = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
    readonly IPEndPoint host;
    volatile EndPoint guest = new IPEndPoint(IPAddress.Loopback, 0);

    public UnsteadyRoad(IPEndPoint host)
    {
        this.host = host;
        outside.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        inside.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        _ = Carry(outside, isFromGuest: true);
        _ = Carry(inside, isFromGuest: false);
    }

    public bool IsCut { get; set; }

    /// <summary>What the host says still arrives, and nothing else.</summary>
    public bool IsGuestMute { get; set; }
    public IPEndPoint Address => (IPEndPoint)outside.LocalEndPoint!;

    public void Dispose()
    {
        outside.Dispose();
        inside.Dispose();
    }

    async Task Carry(Socket from, bool isFromGuest)
    {
        var packet = new byte[2048];
        try
        {
            while (true)
            {
                var came = await from.ReceiveFromAsync(packet, new IPEndPoint(IPAddress.Any, 0));
                if (isFromGuest)
                    guest = came.RemoteEndPoint;
                if (!IsCut && !(isFromGuest && IsGuestMute))
                    await (isFromGuest ? inside : outside).SendToAsync(packet.AsMemory(0, came.ReceivedBytes), isFromGuest ? host : guest);
            }
        }
        catch (Exception exception) when (exception is ObjectDisposedException or SocketException)
        {
            // The trial is over.
        }
    }
}
