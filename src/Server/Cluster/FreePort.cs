using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;

namespace Brinewake.Server.Cluster;

/// <summary>
/// Finds a port on which nobody listens. Those that systems give to outgoing connections begin above: one of them might be taken again before
/// its new owner listens, and then the server would not start.
/// </summary>
public static class FreePort
{
    const int First = 20_000;
    const int AfterLast = 32_000;

    public static int Find(IPAddress address, int first = First, int afterLast = AfterLast)
    {
        while (true)
        {
            var port = RandomNumberGenerator.GetInt32(first, afterLast);
            try
            {
                using var listener = new TcpListener(address, port);
                listener.Start();
                return port;
            }
            catch (SocketException exception) when (exception.SocketErrorCode is SocketError.AddressAlreadyInUse or SocketError.AccessDenied)
            {
                // Somebody listens there; another one is free.
            }
        }
    }
}
