namespace Quarvel.Corvane;

/// <summary>A sound in the making: one channel that is shaped step by step.</summary>
sealed class Wave
{
    public const int Rate = AudioMixer.SampleRate;
    readonly float[] samples;

    public Wave(float seconds) => samples = new float[(int)(seconds * Rate)];

    public float Seconds => samples.Length / (float)Rate;

    /// <summary>A tone whose pitch may move; overtones are given by their strength.</summary>
    public static Wave Tone(float seconds, Func<float, float> pitch, params float[] overtones)
    {
        var wave = new Wave(seconds);
        double turn = 0;
        for (var i = 0; i < wave.samples.Length; i++)
        {
            turn += pitch(i / (float)Rate) / Rate;
            var value = MathF.Sin((float)(turn % 1) * MathF.Tau);
            for (var n = 0; n < overtones.Length; n++)
                value += overtones[n] * MathF.Sin((float)(turn * (n + 2) % 1) * MathF.Tau);
            wave.samples[i] = value;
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

    /// <summary>Rises over the attack, then dies away; after the half-life it has half its strength.</summary>
    public Wave Struck(float attack, float halfLife) => Shaped(t => MathF.Min(1, t / attack) * MathF.Pow(0.5f, MathF.Max(0, t - attack) / halfLife));

    /// <summary>Comes and goes evenly, with these parts of its length for both ends.</summary>
    public Wave Swelling(float comes, float goes) => Shaped(t => MathF.Min(1, MathF.Min(t / (comes * Seconds), (Seconds - t) / (goes * Seconds))));

    public Wave Shaped(Func<float, float> strength)
    {
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= strength(i / (float)Rate);
        return this;
    }

    /// <summary>Lets only the pitches around the given one pass; a higher quality passes fewer.</summary>
    public Wave Band(Func<float, float> pitch, float quality) => Filter(pitch, quality, static (_, band, _) => band);
    public Wave Band(float pitch, float quality) => Band(_ => pitch, quality);
    public Wave Below(Func<float, float> pitch, float quality = 0.7f) => Filter(pitch, quality, static (low, _, _) => low);
    public Wave Below(float pitch) => Below(_ => pitch);
    public Wave Above(float pitch) => Filter(_ => pitch, 0.7f, static (_, _, high) => high);

    /// <summary>Adds another sound from a moment on; what reaches beyond the end is lost.</summary>
    public Wave With(Wave other, float strength = 1, float at = 0)
    {
        var from = (int)(at * Rate);
        for (var i = 0; i < other.samples.Length && from + i < samples.Length; i++)
            samples[from + i] += other.samples[i] * strength;
        return this;
    }

    /// <summary>A hall around the sound: four echoes that feed themselves, blurred.</summary>
    public Wave InHall(float strength, float size = 1)
    {
        var wet = new float[samples.Length];
        foreach (var (delay, loss) in new[] { (0.0297f, 0.80f), (0.0371f, 0.78f), (0.0411f, 0.76f), (0.0437f, 0.74f) })
        {
            var reach = (int)(delay * size * Rate);
            var line = new float[reach];
            var (at, damped) = (0, 0f);
            for (var i = 0; i < samples.Length; i++)
            {
                var heard = line[at];
                damped += (heard - damped) * 0.45f;
                line[at] = samples[i] + (damped * loss);
                wet[i] += heard;
                at = (at + 1) % reach;
            }
        }
        for (var i = 0; i < samples.Length; i++)
            samples[i] += wet[i] * strength * 0.25f;
        return this;
    }

    /// <summary>Bends loud parts, which makes them rough.</summary>
    public Wave Driven(float strength)
    {
        for (var i = 0; i < samples.Length; i++)
            samples[i] = MathF.Tanh(samples[i] * strength);
        return this;
    }

    /// <summary>The finished clip at a given peak. Both ends are brought to silence, so that nothing clicks.</summary>
    public SoundClip ToClip(string name, float peak = 0.8f)
    {
        const int fade = 90;
        var loudest = samples.Length == 0 ? 1 : Math.Max(1e-6f, samples.Max(MathF.Abs));
        var data = new short[samples.Length];
        for (var i = 0; i < data.Length; i++)
        {
            var edge = Math.Min(1, Math.Min(i + 1, data.Length - i) / (float)fade);
            data[i] = (short)(samples[i] / loudest * peak * edge * short.MaxValue);
        }
        return new SoundClip(name, Rate, 1, data);
    }

    Wave Filter(Func<float, float> pitch, float quality, Func<float, float, float, float> take)
    {
        float low = 0, band = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var f = 2 * MathF.Sin(MathF.PI * Math.Min(pitch(i / (float)Rate), Rate / 6.5f) / Rate);
            low += f * band;
            var high = samples[i] - low - (band / quality);
            band += f * high;
            samples[i] = take(low, band, high);
        }
        return this;
    }
}
