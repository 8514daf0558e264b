using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Quarvel.Corvane.Networking;

/// <summary>The addresses by which this machine is known in its networks.</summary>
public static class IPManager
{
    public enum ADDRESSFAM
    {
        IPv4 = 0,
        IPv6 = 1,
    }

    /// <summary>The first one that others can reach; none without a network.</summary>
    public static string? GetIP(ADDRESSFAM family) => GetAllIPs(family, includeDetails: false).Find(static address => address is not ("127.0.0.1" or "::1"));

    /// <param name="includeDetails">Whether the name and the kind of the network follow each IPv4 address.</param>
    public static List<string> GetAllIPs(ADDRESSFAM family, bool includeDetails)
    {
        List<string> all = [];
        if (family == ADDRESSFAM.IPv6 && !Socket.OSSupportsIPv6)
            return all;
        var wanted = family == ADDRESSFAM.IPv4 ? AddressFamily.InterNetwork : AddressFamily.InterNetworkV6;
        foreach (var card in NetworkInterface.GetAllNetworkInterfaces())
        {
            var details = includeDetails && family == ADDRESSFAM.IPv4 ? $"  {card.Description,6}{card.NetworkInterfaceType,10}" : "";
            foreach (var own in card.GetIPProperties().UnicastAddresses)
            {
                if (own.Address.AddressFamily == wanted)
                    all.Add(own.Address + details);
            }
        }
        return all;
    }
}
