namespace Quarvel.Corvane;

/// <summary>What the game's sounds are made of: air, water, steel and fire.</summary>
static class Materials
{
    static readonly Partial[] plate =
    [
        new(1, 1, 0.16f), new(1.47f, 0.8f, 0.13f), new(1.83f, 0.55f, 0.12f), new(2.31f, 0.6f, 0.09f), new(2.94f, 0.45f, 0.07f),
        new(3.62f, 0.4f, 0.05f), new(4.71f, 0.3f, 0.035f), new(5.93f, 0.2f, 0.025f), new(7.4f, 0.12f, 0.015f),
    ];

    /// <summary>A hull or a hatch that is hit. Longer ones ring longer.</summary>
    public static Note Steel(float pitch, float strength, float length = 1)
    {
        var partials = Array.ConvertAll(plate, partial => partial with { HalfLife = partial.HalfLife * length });
        return new StruckNote(pitch, strength, 0.0007f, partials);
    }

    /// <summary>Air that rushes past: it opens up to the pitch and closes again.</summary>
    public static Wave Rush(float seconds, float from, float to, float comes = 0.4f, uint seed = 5) => Wave.Noise(seconds, seed)
        .Band(t => from * MathF.Pow(to / from, MathF.Sin(t / seconds * MathF.PI)), 1.1f).Swelling(comes, 1 - comes);

    /// <summary>A blow that is felt more than heard: it falls in pitch and is driven, so that small speakers tell of it too.</summary>
    public static Wave Boom(float seconds, float from, float to, float halfLife) =>
        Wave.Tone(seconds, t => to + ((from - to) * MathF.Exp(-t * 14))).Struck(0.003f, halfLife).Driven(1.8f);

    /// <summary>A switch under a finger: two tiny blows, down and home.</summary>
    public static Wave Click(float seconds, float pitch, uint seed) => Wave.Noise(seconds, seed).Struck(0.0003f, 0.0018f).Band(pitch, 2.2f)
        .With(Wave.Noise(seconds, seed + 9).Struck(0.0003f, 0.0012f).Band(pitch * 1.62f, 2.5f), 0.3f, 0.011f)
        .With(Wave.Tone(seconds, pitch * 0.21f).Struck(0.001f, 0.006f), 0.12f);

    /// <summary>Bubbles of air on their way up: the smaller, the higher and shorter. This is what makes water sound wet.</summary>
    public static Wave Bubbles(float seconds, int count, float lowest, float highest, Func<float, float> when, uint seed)
    {
        var (wave, grain) = (new Wave(seconds), new Grain(seed));
        for (var i = 0; i < count; i++)
        {
            var part = grain.Between(0, 1);
            var pitch = lowest * MathF.Pow(highest / lowest, part);
            var (length, rise, at) = (0.09f - (0.07f * part), grain.Between(1, 7), when(grain.Between(0, 1)));
            var bubble = Wave.Tone(length, t => pitch * (1 + (t * rise))).Struck(0.0015f, length * 0.16f);
            wave.With(bubble, grain.Between(0.2f, 1) * (1.1f - (0.75f * part)), at);
        }
        return wave;
    }

    /// <summary>The crack, the fire behind it, the blow through the water, and the roll that stays.</summary>
    public static Wave Explosion(float seconds, float weight, float brightness, uint seed)
    {
        var crack = Wave.Noise(0.08f, seed + 100).Above(1400).Struck(0.0004f, 0.007f);
        var fire = Wave.Noise(seconds, seed).Below(t => 90 + (brightness * MathF.Exp(-t * 8 / weight))).Struck(0.0015f, 0.1f * weight).Driven(4);
        var blow = Boom(seconds, 150, 46 - (6 * weight), 0.13f * weight);
        var roll = Wave.Noise(seconds, seed + 200).Below(210).Uneven(0.05f, seed + 300)
            .Shaped(t => MathF.Exp(-t * 2.6f / weight) * MathF.Min(1, t * 9));
        return new Wave(seconds).With(crack, 0.8f).With(fire, 1.5f).With(blow, 1.5f).With(roll, 2.6f);
    }

    /// <summary>Splinters that come down again around the ship: each hits the water and is swallowed.</summary>
    public static Wave Debris(float seconds, int count, uint seed)
    {
        var (wave, grain) = (new Wave(seconds), new Grain(seed));
        for (var i = 0; i < count; i++)
        {
            var at = seconds * MathF.Sqrt(grain.Between(0.02f, 0.8f));
            var piece = Wave.Noise(0.12f, seed + (uint)i).Band(grain.Between(500, 2400), 0.8f).Struck(0.004f, grain.Between(0.008f, 0.02f));
            wave.With(piece, grain.Between(0.3f, 1) * (1 - (at / seconds)), at);
        }
        return wave.With(Bubbles(seconds, count * 3, 350, 1500, part => seconds * (0.25f + (0.7f * part)), seed), 0.3f);
    }
}
