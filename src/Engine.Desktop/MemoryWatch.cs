using System.Runtime.InteropServices;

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

    /// <summary>What greets the player in a new scene has come and gone by then.</summary>
    static readonly TimeSpan settling = TimeSpan.FromSeconds(7);
    TimeSpan next;
    long seen;
    long tidied;
    bool isDue;
    bool isNew;
    TimeSpan again = TimeSpan.MaxValue;

    /// <summary>Whether the system has hardly any memory left.</summary>
    public bool IsLow { get; private set; }

    /// <summary>Something large has gone, such as a scene. What it held goes back, however little has been made since.</summary>
    public void ExpectWaste() => isDue = isNew = true;

    public void Look(TimeSpan now)
    {
        if (now < next)
            return;
        next = now + interval;
        if (now >= again)
            (isDue, again) = (true, TimeSpan.MaxValue);
        var allocated = GC.GetTotalAllocatedBytes();
        if ((isDue || allocated - tidied > Much) && allocated - seen < Little)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            Display.RestCompiler();
            ReturnNativeMemory();
            if (isNew)
                again = now + settling;
            (tidied, isDue, isNew) = (allocated, false, false);
        }
        seen = allocated;
        var memory = GC.GetGCMemoryInfo();
        IsLow = memory.MemoryLoadBytes > memory.HighMemoryLoadThresholdBytes;
    }

    /// <summary>The C library of most Linux systems keeps what pictures and shaders have taken until it is asked for it.</summary>
    static void ReturnNativeMemory()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library))
            return;
        if (NativeLibrary.TryGetExport(library, "malloc_trim", out var trim))
        {
            unsafe
            {
                _ = ((delegate* unmanaged<nint, int>)trim)(0);
            }
        }
        NativeLibrary.Free(library);
    }
}
