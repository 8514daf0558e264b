using System.Buffers;
using System.Runtime.CompilerServices;

namespace Brinewake.Engine;

/// <summary>
/// Lends arrays for pictures and what is worked out for them. Large ones that rest go with the next collection, where the runtime's
/// own pool would hold them for minutes.
/// </summary>
static class Buffers<T> where T : unmanaged
{
    const int Large = 1 << 14;
    static readonly List<WeakReference<T[]>> resting = [];

    /// <summary>At least as long as asked for, with whatever stood in it before.</summary>
    public static T[] Rent(int length)
    {
        if (!IsLarge(length))
            return ArrayPool<T>.Shared.Rent(length);
        lock (resting)
        {
            for (var i = resting.Count - 1; i >= 0; i--)
            {
                var isThere = resting[i].TryGetTarget(out var buffer);
                if (isThere && (buffer!.Length < length || buffer.Length > length * 2))
                    continue;
                resting.RemoveAt(i);
                if (isThere)
                    return buffer!;
            }
        }
        return GC.AllocateUninitializedArray<T>(length);
    }

    public static void Return(T[] buffer)
    {
        if (!IsLarge(buffer.Length))
        {
            ArrayPool<T>.Shared.Return(buffer);
            return;
        }
        lock (resting)
            resting.Add(new WeakReference<T[]>(buffer));
    }

    static bool IsLarge(int length) => (long)length * Unsafe.SizeOf<T>() > Large;
}
