namespace Brinewake.Engine;

/// <summary>The shared random source. With a seed a run can be repeated.</summary>
public sealed class Chance
{
    Random random;

    internal Chance(int? seed)
    {
#pragma warning disable RS0030 // the one place that makes a generator
        random = seed is { } given ? new Random(given) : new Random();
#pragma warning restore RS0030
    }

    public void Seed(int seed) => random = new Random(seed);

    /// <summary>A whole number from <paramref name="from"/> up to but without <paramref name="to"/>; the empty range gives its start.</summary>
    public int Range(int from, int to) => to <= from ? from : random.Next(from, to);

    /// <summary>A number between both ends, which are included.</summary>
    public float Range(float from, float to) => from + ((to - from) * (float)(random.NextInt64(0, (1L << 24) + 1) / (double)(1L << 24)));

    public bool Percent(double percent) => random.NextDouble() * 100 < percent;

    public T Pick<T>(IReadOnlyList<T> from) => from[random.Next(from.Count)];

    public void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var j = random.Next(i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }
}
