namespace Quarvel.Corvane;

/// <summary>Noise that is the same each time, so that a sound can be made again. It also runs outside the game's thread.</summary>
struct Grain(uint seed)
{
    uint state = (seed * 2_654_435_761) | 1;

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state / (float)uint.MaxValue * 2) - 1;
    }

    public float Between(float from, float to) => from + ((to - from) * (Next() + 1) / 2);
}
