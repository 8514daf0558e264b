namespace Brinewake.Engine.Desktop;

/// <summary>
/// Looks after the process's memory now and then. Making a scene leaves much behind; it goes back to the system as soon as nothing
/// is being made, when a pause as long as a frame does not show.
/// </summary>
sealed class MemoryWatch
{
    const long Much = 32 << 20;
    const long Little = 4 << 20;
    static readonly TimeSpan interval = TimeSpan.FromSeconds(0.4);
    TimeSpan next;
    long seen;
    long tidied;

    /// <summary>Whether the system has hardly any memory left.</summary>
    public bool IsLow { get; private set; }

    public void Look(TimeSpan now)
    {
        if (now < next)
            return;
        next = now + interval;
        var allocated = GC.GetTotalAllocatedBytes();
        if (allocated - tidied > Much && allocated - seen < Little)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            tidied = allocated;
        }
        seen = allocated;
        var memory = GC.GetGCMemoryInfo();
        IsLow = memory.MemoryLoadBytes > memory.HighMemoryLoadThresholdBytes;
    }
}
