namespace Brinewake.Server.Trials;

/// <summary>What this process has done since its start. Unlike times, most of it says as much on a busy machine.</summary>
public sealed record ServerWork(double ProcessorSeconds, double Megabytes, double AllocatedMegabytes, double PausedSeconds)
{
    const double Mega = 1 << 20;

    public static ServerWork Now => new(Environment.CpuUsage.TotalTime.TotalSeconds, Environment.WorkingSet / Mega,
        GC.GetTotalAllocatedBytes() / Mega, GC.GetTotalPauseDuration().TotalSeconds);
}
