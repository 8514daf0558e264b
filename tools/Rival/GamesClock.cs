namespace Brinewake.Rival;

/// <summary>A clock that moves only when it is told to. What is due then runs on other threads, as with a real one.</summary>
public sealed class GamesClock(DateTimeOffset start) : TimeProvider
{
    readonly Lock gate = new();
    readonly HashSet<Alarm> alarms = [];
    TimeSpan passed;
    int ringing;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    /// <summary>Whether all that was due has begun.</summary>
    public bool HasRung => Volatile.Read(ref ringing) == 0;

    public override DateTimeOffset GetUtcNow() => start + Passed;
    public override long GetTimestamp() => Passed.Ticks;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var alarm = new Alarm(this, () => callback(state));
        alarm.Change(dueTime, period);
        return alarm;
    }

    public void Advance(TimeSpan by)
    {
        lock (gate)
        {
            passed += by;
            foreach (var alarm in alarms.Where(alarm => alarm.Due <= passed).ToArray())
                Ring(alarm);
        }
    }

    TimeSpan Passed
    {
        get
        {
            lock (gate)
                return passed;
        }
    }

    void Ring(Alarm alarm)
    {
        if (alarm.Period > TimeSpan.Zero)
            alarm.Due = passed + alarm.Period;
        else
            alarms.Remove(alarm);
        Interlocked.Increment(ref ringing);
        ThreadPool.QueueUserWorkItem(Do, alarm, preferLocal: false);
    }

    void Do(Alarm alarm)
    {
        Interlocked.Decrement(ref ringing);
        alarm.Ring(); // which may itself wait for time to pass
    }

    sealed class Alarm(GamesClock clock, Action ring) : ITimer
    {
        public TimeSpan Due { get; set; }
        public TimeSpan Period { get; private set; }
        public Action Ring => ring;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (clock.gate)
            {
                clock.alarms.Remove(this);
                if (dueTime < TimeSpan.Zero)
                    return true;
                (Due, Period) = (clock.passed + dueTime, period);
                clock.alarms.Add(this);
                if (dueTime == TimeSpan.Zero)
                    clock.Ring(this);
                return true;
            }
        }

        public void Dispose() => Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
