namespace Brinewake.Server.Cluster;

/// <summary>
/// Comes by everybody whom this process serves, again and again, since a grain that has moved without a farewell knows nobody. A few have
/// their turn each second, or thousands would hold up the matches at once. Only when a process has died all have it.
/// </summary>
abstract class Rounds(TimeProvider time, ISiloStatusOracle processes, int seconds) : BackgroundService, ISiloStatusListener
{
    readonly SemaphoreSlim due = new(0);
    volatile bool hasLostProcess;

    protected TimeProvider Time => time;
    long Now => time.GetUtcNow().ToUnixTimeSeconds();

    public void SiloStatusChangeNotification(SiloAddress updatedSilo, SiloStatus status)
    {
        if (status != SiloStatus.Dead)
            return;
        hasLostProcess = true;
        due.Release();
    }

    /// <summary>Visits those whose turn it is.</summary>
    protected abstract Task Go(Predicate<string> isDue, CancellationToken stopping);

    protected override async Task ExecuteAsync(CancellationToken stopping)
    {
        processes.SubscribeToSiloStatusEvents(this);
        await using var timer = time.CreateTimer(_ => due.Release(), null, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(1));
        var done = Now;
        while (true)
        {
            await due.WaitAsync(stopping);
            var (first, now) = (done % seconds, Now);
            var turns = Interlocked.Exchange(ref hasLostProcess, false) ? seconds : now - done;
            done = now;
            if (turns > 0)
                await Go(name => (TurnOf(name) + seconds - first) % seconds < turns, stopping);
        }
    }

    long TurnOf(string name) => (uint)name.GetHashCode(StringComparison.Ordinal) % seconds;
}
