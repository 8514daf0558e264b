namespace Quarvel.Corvane;

/// <summary>Something that is struck or plucked and rings out: a string, a bell, a hull, a drum.</summary>
sealed class StruckNote : Note
{
    /// <summary>After so many half-lives nothing is left to hear.</summary>
    const float Inaudible = 10;
    readonly Ring[] rings;
    readonly int attack;
    int at;

    /// <summary>A soft strike has a long attack, in seconds.</summary>
    public StruckNote(float pitch, float strength, float attack, ReadOnlySpan<Partial> partials)
    {
        this.attack = Math.Max(1, (int)(attack * Wave.Rate));
        rings = new Ring[partials.Length];
        for (var i = 0; i < partials.Length; i++)
        {
            if (pitch * partials[i].Ratio < Wave.Rate * 0.45f)
                rings[i] = new Ring(partials[i], pitch, strength);
        }
    }

    public override bool MixInto(Span<float> samples)
    {
        var goesOn = false;
        for (var i = 0; i < rings.Length; i++)
        {
            var left = rings[i].End - at;
            if (left > 0)
                rings[i].MixInto(left < samples.Length ? samples[..left] : samples, at, attack);
            goesOn |= left > samples.Length;
        }
        at += samples.Length;
        return goesOn;
    }

    /// <summary>A dying sine, each value reckoned from the two before it.</summary>
    struct Ring
    {
        readonly double near, far;
        double last, beforeLast;

        public Ring(Partial partial, float pitch, float strength)
        {
            var turn = Math.Tau * pitch * partial.Ratio / Wave.Rate;
            var loss = Math.Pow(0.5, 1 / (partial.HalfLife * Wave.Rate));
            (near, far) = (2 * loss * Math.Cos(turn), -loss * loss);
            strength *= partial.Strength;
            (last, beforeLast) = (-strength * Math.Sin(turn) / loss, -strength * Math.Sin(2 * turn) / (loss * loss));
            End = (int)(partial.HalfLife * Inaudible * Wave.Rate);
        }

        public int End { get; }

        public void MixInto(Span<float> samples, int at, int attack)
        {
            var (a, b) = (last, beforeLast);
            for (var i = 0; i < samples.Length; i++)
            {
                var value = (near * a) + (far * b);
                (b, a) = (a, value);
                samples[i] += at + i < attack ? (float)value * (at + i) / attack : (float)value;
            }
            (last, beforeLast) = (a, b);
        }
    }
}
