using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarvel.Corvane;

/// <summary>Sums of sounds, many values at once.</summary>
static class Planes
{
    public static void Add(ReadOnlySpan<float> sound, float strength, Span<float> to)
    {
        var many = MemoryMarshal.Cast<float, Vector<float>>(sound);
        var sums = MemoryMarshal.Cast<float, Vector<float>>(to);
        for (var i = 0; i < many.Length; i++)
            sums[i] += many[i] * strength;
        for (var i = many.Length * Vector<float>.Count; i < sound.Length; i++)
            to[i] += sound[i] * strength;
    }
}
