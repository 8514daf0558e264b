using System.Net;

namespace Quarvel.Corvane.Networking;

/// <summary>A game that somebody in the local network has opened.</summary>
public sealed class DiscoveredServer
{
    public required IPEndPoint Address { get; init; }
    public required string GameName { get; init; }
    public RuleType RuleSetType { get; init; }
    public FleetSetupType FleetSetupType { get; init; }

    /// <summary>0 when the host does not tell.</summary>
    public int HostVersion { get; init; }
    public string? GuidId { get; init; }

    /// <summary>When the host was last heard, in seconds since the program's start.</summary>
    public double LastReceived { get; set; }

    /// <summary>What a host says of itself; none when that is no game.</summary>
    public static DiscoveredServer? Read(IPEndPoint from, Record data, double now) =>
        !data.ContainsKey("n") || !Enum.IsDefined((RuleType)QVHelper.SafeIntCast(data.GetValueOrDefault("rt", -1L)))
        || !Enum.IsDefined((FleetSetupType)QVHelper.SafeIntCast(data.GetValueOrDefault("fst", -1L))) ? null : new DiscoveredServer
        {
            Address = from,
            GameName = QVHelper.SafeStringCast(data["n"]) ?? "",
            RuleSetType = (RuleType)QVHelper.SafeIntCast(data["rt"]),
            FleetSetupType = (FleetSetupType)QVHelper.SafeIntCast(data["fst"]),
            HostVersion = QVHelper.GetIntAppVersion(QVHelper.SafeStringCast(data.GetValueOrDefault("v")) ?? ""),
            GuidId = QVHelper.SafeStringCast(data.GetValueOrDefault("id")),
            LastReceived = now,
        };
}
