using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Quarvel.Corvane.Networking;

/// <summary>Where games in the local network are found.</summary>
public static class LanAddresses
{
    /// <summary>A second game on one machine takes the next one.</summary>
    public const int FirstPort = 41970;
    public const int Ports = 4;

    /// <summary>With this value it keeps everything on the own machine.</summary>
    public const string Variable = "BRINEWAKE_NETWORK";
    public const string OwnMachine = "loopback";

    public static bool IsOwnMachineOnly => Environment.GetEnvironmentVariable(Variable) == OwnMachine;

    /// <summary>
    /// The own machine and the broadcast address of each network. The general one does not do: it fails where there is no router, as between
    /// two computers on one cable.
    /// </summary>
    public static List<IPAddress> WhereToAsk()
    {
        List<IPAddress> all = [IPAddress.Loopback];
        if (IsOwnMachineOnly)
            return all;
        foreach (var card in NetworkInterface.GetAllNetworkInterfaces())
        {
            if (card.OperationalStatus != OperationalStatus.Up || card.NetworkInterfaceType == NetworkInterfaceType.Loopback)
                continue;
            all.AddRange(
                card.GetIPProperties().UnicastAddresses.Where(static own => own.Address.AddressFamily == AddressFamily.InterNetwork)
                .Select(Broadcast));
        }
        return all;
    }

    static IPAddress Broadcast(UnicastIPAddressInformation own)
    {
        var address = own.Address.GetAddressBytes();
        var mask = own.IPv4Mask.GetAddressBytes();
        return new IPAddress([.. address.Select((part, index) => (byte)(part | ~mask[index]))]);
    }
}
