using System.Threading.RateLimiting;

namespace Brinewake.Server.Traffic;

/// <summary>How often an address may try to sign in, so that nobody tries passwords by the thousand.</summary>
sealed class SignInLimit(ServerSettings settings) : IDisposable
{
    readonly PartitionedRateLimiter<string> limits = PartitionedRateLimiter.Create<string, string>(address =>
        RateLimitPartition.GetTokenBucketLimiter(address, _ => new TokenBucketRateLimiterOptions
        {
            TokenLimit = settings.SignInsEachMinute,
            TokensPerPeriod = settings.SignInsEachMinute,
            ReplenishmentPeriod = TimeSpan.FromMinutes(1),
        }));

    public bool Take(string address)
    {
        using var lease = limits.AttemptAcquire(AddressBlock.Of(address));
        return lease.IsAcquired;
    }

    public void Dispose() => limits.Dispose();
}
