namespace Quarvel.Corvane;

/// <summary>A sound in the making: one channel that is shaped step by step.</summary>
sealed class Wave(float seconds)
{
    public const int Rate = AudioMixer.SampleRate;

    /// <summary>What moves is reckoned anew after so many samples. The ear does not follow anything faster.</summary>
    const int Steady = 16;
    readonly float[] samples = new float[(int)(seconds * Rate)];

    public ReadOnlySpan<float> Samples => samples;

    public static Wave Of(float[] recorded)
    {
        var wave = new Wave((recorded.Length + 0.5f) / Rate);
        recorded.AsSpan(0, wave.samples.Length).CopyTo(wave.samples);
        return wave;
    }

    /// <summary>A tone whose pitch may move; overtones are given by their strength.</summary>
    public static Wave Tone(float seconds, Func<float, float> pitch, params float[] overtones)
    {
        var wave = new Wave(seconds);
        var (turn, pace) = (0.0, 0.0);
        for (var i = 0; i < wave.samples.Length; i++)
        {
            if (i % Steady == 0)
                pace = pitch(i / (float)Rate) / Rate;
            turn += pace;
            var value = Sine((float)turn);
            for (var n = 0; n < overtones.Length; n++)
                value += overtones[n] * Sine((float)(turn * (n + 2)));
            wave.samples[i] = value;
            if (turn > 1)
                turn -= 1;
        }
        return wave;
    }

    public static Wave Tone(float seconds, float pitch, params float[] overtones) => Tone(seconds, _ => pitch, overtones);

    public static Wave Noise(float seconds, uint seed)
    {
        var wave = new Wave(seconds);
        var grain = new Grain(seed);
        for (var i = 0; i < wave.samples.Length; i++)
            wave.samples[i] = grain.Next();
        return wave;
    }

    /// <summary>Rises over the attack, then dies away; after each half-life it has half its strength.</summary>
    public Wave Struck(float attack, float halfLife)
    {
        var loss = MathF.Pow(0.5f, 1 / (halfLife * Rate));
        var level = 1f;
        for (var i = 0; i < samples.Length; i++)
        {
            var time = i / (float)Rate;
            samples[i] *= time < attack ? time / attack : level *= loss;
        }
        return this;
    }

    /// <summary>Comes and goes evenly, with these parts of its length for both ends.</summary>
    public Wave Swelling(float comes, float goes) => Shaped(t => MathF.Min(1, MathF.Min(t / (comes * seconds), (seconds - t) / (goes * seconds))));

    public Wave Shaped(Func<float, float> strength)
    {
        var (level, next) = (0f, strength(0));
        for (var i = 0; i < samples.Length; i++)
        {
            var part = i % Steady;
            if (part == 0)
                (level, next) = (next, strength((i + Steady) / (float)Rate));
            samples[i] *= level + ((next - level) * part / Steady);
        }
        return this;
    }

    /// <summary>Grows and shrinks by chance, like thunder; the pace is the time from one strength to the next.</summary>
    public Wave Uneven(float pace, uint seed)
    {
        var (grain, step, from, to) = (new Grain(seed), (int)(pace * Rate), 1f, 1f);
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % step == 0)
                (from, to) = (to, grain.Between(0.15f, 1));
            samples[i] *= from + ((to - from) * (i % step) / step);
        }
        return this;
    }

    /// <summary>Lets only the pitches around the given one pass; a higher quality passes fewer.</summary>
    public Wave Band(Func<float, float> pitch, float quality) => Filter(pitch, quality, 0, 1, 0);
    public Wave Band(float pitch, float quality) => Band(_ => pitch, quality);
    public Wave Below(Func<float, float> pitch) => Filter(pitch, 0.7f, 1, 0, 0);
    public Wave Below(float pitch) => Below(_ => pitch);
    public Wave Above(float pitch) => Filter(_ => pitch, 0.7f, 0, 0, 1);

    /// <summary>Adds another sound from a moment on; what reaches beyond the end is lost.</summary>
    public Wave With(Wave other, float strength = 1, float at = 0)
    {
        var from = (int)(at * Rate);
        for (var i = 0; i < other.samples.Length && from + i < samples.Length; i++)
            samples[from + i] += other.samples[i] * strength;
        return this;
    }

    public Wave With(Note note, float at = 0)
    {
        note.MixInto(samples.AsSpan(Math.Min(samples.Length, (int)(at * Rate))));
        return this;
    }

    /// <summary>Bends loud parts, which makes them rough and gives deep tones overtones that small speakers can play.</summary>
    public Wave Driven(float strength)
    {
        for (var i = 0; i < samples.Length; i++)
            samples[i] = MathF.Tanh(samples[i] * strength);
        return this;
    }

    /// <summary>As an old machine plays it: only square waves, in a few strengths.</summary>
    public Wave Squared()
    {
        const int Held = 4;
        const float Strengths = 12;
        const float HalfLife = 0.006f;
        var loss = MathF.Pow(0.5f, 1 / (HalfLife * Rate));
        var strongest = 1e-6f;
        foreach (var sample in samples)
            strongest = Math.Max(strongest, Math.Abs(sample));
        var (level, value) = (0f, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            level = Math.Max(Math.Abs(samples[i]), level * loss);
            if (i % Held == 0)
                value = MathF.CopySign(MathF.Round(level / strongest * Strengths) / Strengths, samples[i]);
            samples[i] = value;
        }
        return this;
    }

    Wave Filter(Func<float, float> pitch, float quality, float low, float band, float high)
    {
        StateFilter filter = default;
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % Steady == 0)
                filter.Tune(pitch(i / (float)Rate), quality);
            var parts = filter.Split(samples[i]);
            samples[i] = (parts.Low * low) + (parts.Band * band) + (parts.High * high);
        }
        return this;
    }

    /// <summary>The sine of a number of turns, close enough that nobody hears the difference.</summary>
    static float Sine(float turns)
    {
        turns -= MathF.Round(turns);
        var arch = turns * (8 - (16 * MathF.Abs(turns)));
        return arch * (0.775f + (0.225f * MathF.Abs(arch)));
    }
}
