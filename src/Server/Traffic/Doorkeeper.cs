using System.Globalization;
using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;

namespace Brinewake.Server.Traffic;

/// <summary>
/// Closes connections that are too many, from one address or from all. Each takes memory before anybody speaks on it, and a process that may
/// open no further file dies.
/// </summary>
sealed class Doorkeeper(ServerSettings settings, IConfiguration configuration) : IDisposable
{
    /// <summary>For the database, the other processes, and connections that are just being closed.</summary>
    const int FilesKept = 500;

    readonly PartitionedRateLimiter<string> limits = PartitionedRateLimiter.CreateChained(
        Limit(AddressBlock.Of, configuration.GetValue<bool>("ForwardedHeaders_Enabled") ? int.MaxValue : settings.ConnectionsOfAddress),
        Limit(static _ => "", FindMost()));

    public ConnectionDelegate Guard(ConnectionDelegate next) => async connection =>
    {
        using var place = limits.AttemptAcquire((connection.RemoteEndPoint as IPEndPoint)?.Address.ToString() ?? "");
        if (place.IsAcquired)
            await next(connection);
        else
            connection.Abort();
    };

    public void Dispose() => limits.Dispose();

    static PartitionedRateLimiter<string> Limit(Func<string, string> keyOf, int most) => PartitionedRateLimiter.Create<string, string>(
        address => RateLimitPartition.GetConcurrencyLimiter(keyOf(address), _ => new ConcurrencyLimiterOptions { PermitLimit = most }));

    /// <summary>Three quarters of the files that this process may open, where the system says how many those are.</summary>
    static int FindMost()
    {
        const string limits = "/proc/self/limits";
        const string files = "Max open files";
        var line = File.Exists(limits)
            ? File.ReadLines(limits).FirstOrDefault(static line => line.StartsWith(files, StringComparison.Ordinal)) : null;
        return int.TryParse(line?[files.Length..].Split(' ', StringSplitOptions.RemoveEmptyEntries)[0], CultureInfo.InvariantCulture, out var most)
            ? Math.Max(1, most - Math.Max(FilesKept, most / 4))
            : int.MaxValue;
    }
}
