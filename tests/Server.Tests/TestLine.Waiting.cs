using System.Diagnostics;

namespace Brinewake.Server.Tests;

/// <summary>What fails a test when it does not come about.</summary>
public sealed partial class TestLine
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    /// <summary>Signs in as this player, or as somebody new, and opens the line.</summary>
    public async Task Arrive(string? anonymousId = null)
    {
        Assert.True((await SignIn(anonymousId ?? AnonymousId.New())).IsGood);
        Assert.True((await Open()).IsGood);
    }

    /// <summary>Waits until this holds, and tells how long that took.</summary>
    public async Task<TimeSpan> Until(Func<bool> condition, Func<string> otherwise)
    {
        var watch = Stopwatch.StartNew();
        while (!Look(condition))
        {
            if (watch.Elapsed > patience)
                Assert.Fail(Look(otherwise));
            await Task.Delay(5, TestContext.Current.CancellationToken);
        }
        return watch.Elapsed;

        T Look<T>(Func<T> at)
        {
            lock (gate)
                return at();
        }
    }
}
