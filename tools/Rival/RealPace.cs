using System.Diagnostics;

namespace Brinewake.Rival;

/// <summary>
/// Lets the run go as fast as the wall clock, or so many times faster. After a stall it catches up: two rivals of one speed who play each
/// other keep one pace.
/// </summary>
sealed class RealPace
{
    static readonly TimeSpan mostToCatchUp = TimeSpan.FromSeconds(1);
    readonly Stopwatch watch = Stopwatch.StartNew();
    TimeSpan told;
    TimeSpan due;

    public RealPace(HeadlessHost host) => host.Stepped += Wait;

    public double Speed { get; set; } = 1;

    /// <summary>For the line. It goes as the wall clock does, but stands while the game rests.</summary>
    public GamesClock Clock { get; } = new(TimeProvider.System.GetUtcNow());

    /// <summary>Set while no time passes here, however long others take.</summary>
    public bool IsResting
    {
        get;
        set
        {
            if (field && !value)
                told = watch.Elapsed;
            field = value;
        }
    }

    void Wait()
    {
        var now = watch.Elapsed;
        Clock.Advance(now - told);
        told = now;
        due += HeadlessHost.FrameLength / Speed;
        var early = due - watch.Elapsed;
        if (early > TimeSpan.Zero)
            Thread.Sleep(early);
        else if (early < -mostToCatchUp)
            due = watch.Elapsed;
    }
}
