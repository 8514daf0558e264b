namespace Quarvel.Corvane;

/// <summary>A filter that splits a sound at a pitch, which may move while it runs.</summary>
struct StateFilter
{
    float first, second;
    float a, b, c, damping;

    public StateFilter(float pitch, float quality) => Tune(pitch, quality);

    /// <summary>What lies below, around and above the pitch.</summary>
    public (float Low, float Band, float High) Split(float sample)
    {
        var rest = sample - second;
        var band = (a * first) + (b * rest);
        var low = second + (b * first) + (c * rest);
        first = (2 * band) - first;
        second = (2 * low) - second;
        return (low, band * damping, sample - (damping * band) - low);
    }

    /// <summary>A higher quality makes the part around the pitch narrower.</summary>
    public void Tune(float pitch, float quality)
    {
        var turn = MathF.Tan(MathF.PI * Math.Clamp(pitch, 10, Wave.Rate * 0.45f) / Wave.Rate);
        damping = 1 / quality;
        a = 1 / (1 + (turn * (turn + damping)));
        b = turn * a;
        c = turn * b;
    }
}
