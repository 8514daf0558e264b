namespace Brinewake.Rival;

/// <summary>What this process holds for good: a long run that costs the same at its end tells the same numbers in the same screen.</summary>
/// <param name="Kilobytes">Of managed memory that is in use.</param>
/// <param name="Resident">Megabytes that the system has given.</param>
/// <param name="Objects">Those of the scenes, hidden ones included.</param>
sealed record MemoryReport(long Kilobytes, long Resident, int Objects)
{
    public static MemoryReport Take()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        var left = GC.GetGCMemoryInfo(GCKind.FullBlocking); // others go on making things meanwhile, which are not counted here
        return new(
            (left.HeapSizeBytes - left.FragmentedBytes) >> 10, Environment.WorkingSet >> 20, Host.Current.Scenes.Roots.Sum(Count));
    }

    static int Count(SceneObject part) => 1 + part.Children.Sum(Count);
}
