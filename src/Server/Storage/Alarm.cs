namespace Brinewake.Server.Storage;

/// <summary>Rings once in its grain when something is due there. Thousands of grains that looked each second would keep the server busy.</summary>
sealed class Alarm(IGrainBase grain, TimeProvider time, Func<Task> ring)
{
    readonly IGrainTimer timer = grain.RegisterGrainTimer(ring, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);

    public void Set(DateTimeOffset due)
    {
        var wait = due - time.GetUtcNow();
        timer.Change(wait > TimeSpan.Zero ? wait : TimeSpan.Zero, Timeout.InfiniteTimeSpan);
    }
}
