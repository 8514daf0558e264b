namespace Quarvel.Corvane;

/// <summary>Chance for sounds: the same each time for a seed, so that a sound can be made again, and free to run beside the game's thread.</summary>
struct Grain(uint seed)
{
    uint state = Scatter(seed + 1) | 1;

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

    /// <summary>Takes have neighbouring seeds; without this their first numbers would resemble each other.</summary>
    static uint Scatter(uint value)
    {
        value = (value ^ (value >> 16)) * 0x85EBCA6B;
        value = (value ^ (value >> 13)) * 0xC2B2AE35;
        return value ^ (value >> 16);
    }
}
