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
    TimeSpan due;

    public RealPace(HeadlessHost host) => host.Stepped += Wait;

    public double Speed { get; set; } = 1;

    void Wait()
    {
        due += HeadlessHost.FrameLength / Speed;
        var early = due - watch.Elapsed;
        if (early > TimeSpan.Zero)
            Thread.Sleep(early);
        else if (early < -mostToCatchUp)
            due = watch.Elapsed;
    }
}
