namespace Quarvel.Corvane;

/// <summary>
/// How a group of sounds is made. The length is said beforehand, since animations follow it long before anybody listens. A recipe gets
/// the number of its take.
/// </summary>
sealed record SoundRecipe(string Group, float Seconds, float Loudness, Func<uint, Wave> Make)
{
    const float Highest = 0.89f;
    const float Knee = 0.6f;
    const float LongestFade = 0.1f;

    public int Takes { get; init; } = 1;

    public Room Room { get; init; }

    /// <summary>How far the pitch strays from one time to the next.</summary>
    public float Sway { get; init; }

    public AudioGroup ToGroup(AudioBus bus) => new(Group, bus, [.. Enumerable.Range(0, Takes).Select(ToClip)]) { Sway = Sway };

    public SoundClip ToClip(int take)
    {
        var frames = (int)MathF.Round(Seconds * Wave.Rate);
        var channels = Room == Room.None ? 1 : 2;
        return new SoundClip($"{Group}_{take + 1}", Wave.Rate, channels, frames, () => Finish(Make((uint)take), frames, channels));
    }

    short[] Finish(Wave wave, int frames, int channels)
    {
        var dry = wave.Samples[..Math.Min(wave.Samples.Length, frames)];
        var samples = new float[frames * channels];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = i / channels < dry.Length ? dry[i / channels] : 0;
        if (channels > 1)
            AddRoom(samples);
        var gain = MathF.Pow(10, (Loudness - LoudnessMeter.Measure(samples, channels)) / 20);
        var finished = new short[samples.Length];
        var fade = MathF.Min(LongestFade, Seconds / 8) * Wave.Rate;
        for (var i = 0; i < samples.Length; i++)
        {
            // The end is brought to silence, so that nothing clicks.
            var edge = Math.Min(1, (frames - 1 - (i / channels)) / fade);
            finished[i] = (short)(Soften(samples[i] * gain) * edge * short.MaxValue);
        }
        return finished;
    }

    void AddRoom(Span<float> stereo)
    {
        var hall = new Hall(Room.Size, Room.Seconds);
        for (var i = 0; i < stereo.Length; i += 2)
        {
            var (left, right) = hall.Answer(stereo[i], stereo[i + 1]);
            stereo[i] += left * Room.Strength;
            stereo[i + 1] += right * Room.Strength;
        }
    }

    /// <summary>Peaks above the knee are pressed together, never cut.</summary>
    static float Soften(float sample)
    {
        var size = MathF.Abs(sample);
        return size <= Knee ? sample : MathF.CopySign(Knee + ((Highest - Knee) * MathF.Tanh((size - Knee) / (Highest - Knee))), sample);
    }
}
