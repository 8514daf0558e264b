using System.Globalization;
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

    /// <summary>
    /// With this value it keeps everything on the own machine. "loopback:20000" also takes the ports from there on: trials that run side by side
    /// would leave each other none.
    /// </summary>
    public const string Variable = "BRINEWAKE_NETWORK";
    public const string OwnMachine = "loopback";

    public static bool IsOwnMachineOnly => Choice[0] == OwnMachine;

    /// <summary>Where a game may be open, the first ones first.</summary>
    public static IEnumerable<int> OpenPorts => Enumerable.Range(
        Choice is [OwnMachine, var first] && int.TryParse(first, CultureInfo.InvariantCulture, out var port) ? port : FirstPort, Ports);

    static string[] Choice => (Environment.GetEnvironmentVariable(Variable) ?? "").Split(':');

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
