namespace Brinewake.Server.Trials;

/// <summary>A timer that looks at its clock again when that has been moved.</summary>
sealed class MovableTimer : ITimer
{
    readonly TimeProvider clock;
    readonly ITimer real;
    TimeSpan period;
    DateTimeOffset due = DateTimeOffset.MaxValue;

    public MovableTimer(
        TimeProvider clock, Func<TimerCallback, object?, TimeSpan, TimeSpan, ITimer> createReal, TimerCallback callback, object? state)
    {
        this.clock = clock;
        real = createReal(_ =>
        {
            due = After(period);
            callback(state);
        }, null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    }

    public bool Change(TimeSpan dueTime, TimeSpan period)
    {
        this.period = period;
        due = After(dueTime);
        return real.Change(dueTime, period);
    }

    public void LookAgain()
    {
        if (due == DateTimeOffset.MaxValue)
            return;
        var left = due - clock.GetUtcNow();
        real.Change(left > TimeSpan.Zero ? left : TimeSpan.Zero, period);
    }

    public void Dispose() => real.Dispose();
    public ValueTask DisposeAsync() => real.DisposeAsync();

    DateTimeOffset After(TimeSpan wait) => wait < TimeSpan.Zero ? DateTimeOffset.MaxValue : clock.GetUtcNow() + wait;
}
