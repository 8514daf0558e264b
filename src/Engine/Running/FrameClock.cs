namespace Brinewake.Engine;

/// <summary>The one clock of a run. Time is counted in whole ticks of <see cref="TimeSpan"/>, never as a sum of floats.</summary>
public sealed class FrameClock(Func<DateTimeOffset> wall)
{
    public static readonly TimeSpan TickLength = TimeSpan.FromMilliseconds(20);
    const int MostTicksAtOnce = 5;
    static readonly TimeSpan longestFrame = TimeSpan.FromMilliseconds(250);
    TimeSpan owed;

    /// <summary>Game time since the start; stands still while <see cref="Scale"/> is 0.</summary>
    public TimeSpan Time { get; private set; }
    public TimeSpan RealTime { get; private set; }

    /// <summary>How much game time this frame adds.</summary>
    public TimeSpan Delta { get; private set; }
    public TimeSpan RealDelta { get; private set; }
    public float DeltaSeconds => (float)Delta.TotalSeconds;
    public long Frame { get; private set; }
    public double Scale { get; set; } = 1;

    /// <summary>The wall clock, in the player's time zone.</summary>
    public DateTimeOffset Now => wall();
    public DateTime UtcNow => wall().UtcDateTime;

    /// <summary>A length in whole time. A float such as 10.1 lies a little beside its number, and would miss its frame by that.</summary>
    internal static TimeSpan LengthOf(double seconds) => TimeSpan.FromSeconds(Math.Round(seconds, 5));

    internal void Advance(TimeSpan elapsed)
    {
        Frame++;
        RealDelta = elapsed;
        RealTime += elapsed;
        var counted = elapsed > longestFrame ? longestFrame : elapsed;
        Delta = Scale == 1 ? counted : counted * Scale;
        Time += Delta;
        owed += Delta;
    }

    /// <summary>How many ticks this frame runs. After a stall at most five are made up.</summary>
    internal int TakeTicks()
    {
        var ticks = (int)(owed / TickLength);
        owed -= ticks * TickLength;
        return Math.Min(ticks, MostTicksAtOnce);
    }
}
