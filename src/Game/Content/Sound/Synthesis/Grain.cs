namespace Quarvel.Corvane;

/// <summary>Chance for sounds: the same each time for a seed, so that a sound can be made again, and free to run beside the game's thread.</summary>
struct Grain(uint seed)
{
    uint state = ((seed + 1) * 2_654_435_761) | 1;

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state * (2f / uint.MaxValue)) - 1;
    }

    public float Between(float from, float to) => from + ((to - from) * (Next() + 1) / 2);

    /// <summary>A whole number from 0 up to but without the limit.</summary>
    public int Below(int limit) => Math.Min(limit - 1, (int)Between(0, limit));
    public T Pick<T>(IReadOnlyList<T> from) => from[Below(from.Count)];
}
