/*
 * Plays filtered noise whose loudness and cut-off rise and fall together once, over the note's
 * length, continuing from call to call.
 */
namespace Quarvel.Corvane;

/// <summary>A wave that runs up a shore and back: noise that opens and closes slowly.</summary>
sealed class SurfNote(float seconds, float strength, uint seed) : Note
{
    const float Crest = 0.38f;
    readonly int end = (int)(seconds * Wave.Rate);
    Grain grain = new(seed);
    StateFilter filter;
    int at;

    public override bool MixInto(Span<float> samples)
    {
        const int step = 64;
        var level = 0f;
        for (var i = 0; i < samples.Length && at < end; i++, at++)
        {
            // Counting restarts with each call, so the filter is tuned before its first sample.
            if (i % step == 0)
            {
                var part = at / (float)end;
                // Both branches give 0.5 at the crest, so the swell peaks at 1 without a jump.
                var swell = MathF.Sin(MathF.PI * (part < Crest ? part / Crest / 2 : 0.5f + ((part - Crest) / (1 - Crest) / 2)));
                level = swell * swell * strength;
                filter.Tune(240 + (1100 * swell * swell), 0.6f);
            }
            samples[i] += filter.Split(grain.Next()).Low * level;
        }
        return at < end;
    }
}
