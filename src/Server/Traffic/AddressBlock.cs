using System.Net;
using System.Net.Sockets;

namespace Brinewake.Server.Traffic;

/// <summary>What counts as one address where somebody is held back: of the long ones, every home gets a whole block.</summary>
static class AddressBlock
{
    const int BytesOfBlock = 8;

    public static string Of(string address) =>
        IPAddress.TryParse(address, out var parsed) && parsed is { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false }
            ? Convert.ToHexString(parsed.GetAddressBytes().AsSpan(0, BytesOfBlock))
            : address;
}
