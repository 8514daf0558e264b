namespace Brinewake.Server.Economy;

/// <summary>How fast players reach something: how much may come at once from who has played without a line, and the time that each takes.</summary>
sealed record Pace(long AtOnce, long Milliseconds)
{
    /// <param name="until">Unix milliseconds: all that has been taken before would have taken so long.</param>
    /// <returns>How much of it is possible, and until when all of it would have taken.</returns>
    public (long Taken, long Until) Take(long wanted, long until, DateTimeOffset time)
    {
        var now = time.ToUnixTimeMilliseconds();
        // Further ahead lies only what was taken while the machine's clock went wrong.
        until = Math.Clamp(until, now, now + (AtOnce * Milliseconds));
        var possible = Math.Clamp((now + (AtOnce * Milliseconds) - until) / Milliseconds, 0, Math.Max(0, wanted));
        return (possible, until + (possible * Milliseconds));
    }
}
