using System.Threading.RateLimiting;

namespace Brinewake.Server.Traffic;

/// <summary>
/// How much of their requests and answers callers may have here at once, from one address and all together: whoever sends a lot on many
/// connections, or takes his answers slowly, would else fill the memory.
/// </summary>
sealed class TrafficRoom : IDisposable
{
    const int Kilo = 1024;

    /// <summary>Most calls are smaller and are not counted, so that they never wait for the large ones.</summary>
    const int Small = 4 * Kilo;
    const int OfAddress = 8 * Kilo;
    const int OfAll = 64 * Kilo;

    /// <summary>What all documents of nearly every player need together. An answer grows to many times its size while it is made.</summary>
    const int Usual = 256 * Kilo;
    const int MadeForAddress = 12 * Kilo;
    const int MadeForAll = 24 * Kilo;

    readonly PartitionedRateLimiter<string> limits = PartitionedRateLimiter.CreateChained(
        Limit(AddressBlock.Of, OfAddress), Limit(static _ => "", OfAll));

    readonly PartitionedRateLimiter<string> made = PartitionedRateLimiter.CreateChained(
        Limit(AddressBlock.Of, MadeForAddress), Limit(static _ => "", MadeForAll));

    /// <summary>Waits until there is room for so many bytes. It is free again when the lease ends; little needs none.</summary>
    public async ValueTask<RateLimitLease?> Take(HttpContext http, long bytes, CancellationToken ending) =>
        bytes <= Small ? null : await limits.AcquireAsync(AddressOf(http), Count(bytes, OfAddress), ending);

    /// <summary>The same for what is here already and cannot wait: without room, the lease says so.</summary>
    public RateLimitLease? TryTake(HttpContext http, long bytes) =>
        bytes <= Small ? null : limits.AttemptAcquire(AddressOf(http), Count(bytes, OfAddress));

    /// <summary>Waits until an answer of so many letters may be made. Nobody waits for long ones with a usual one.</summary>
    public async ValueTask<RateLimitLease?> TakeToMake(string address, long letters) =>
        letters <= Usual ? null : await made.AcquireAsync(address, Count(letters, MadeForAddress));

    public void Dispose()
    {
        limits.Dispose();
        made.Dispose();
    }

    static string AddressOf(HttpContext http) => http.Connection.RemoteIpAddress?.ToString() ?? "";

    static int Count(long bytes, int most) => (int)Math.Min(bytes / Kilo, most);

    static PartitionedRateLimiter<string> Limit(Func<string, string> keyOf, int kilobytes) => PartitionedRateLimiter.Create<string, string>(
        address => RateLimitPartition.GetConcurrencyLimiter(keyOf(address), _ => new ConcurrencyLimiterOptions
        {
            PermitLimit = kilobytes, QueueLimit = int.MaxValue, QueueProcessingOrder = QueueProcessingOrder.OldestFirst,
        }));
}
