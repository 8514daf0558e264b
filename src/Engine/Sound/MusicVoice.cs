namespace Brinewake.Engine;

/// <summary>A piece of music that plays. One that is stopped goes out slowly, under the one that follows it.</summary>
sealed class MusicVoice(IMusic music, AudioBus bus)
{
    const float FadeSeconds = 1.6f;
    const float FadePerFrame = 1 / (FadeSeconds * AudioMixer.SampleRate);
    float[] own = [];
    float strength = 1;

    public AudioBus Bus => bus;
    public bool IsLeaving { get; set; }

    /// <summary>Adds the music's next part; false when it has gone out.</summary>
    public bool MixInto(Span<float> stereo)
    {
        if (own.Length < stereo.Length)
            own = new float[stereo.Length];
        var part = own.AsSpan(0, stereo.Length);
        part.Clear();
        music.MixInto(part);
        var (gain, change) = bus.Ramp(stereo.Length / 2);
        for (var i = 0; i < part.Length; i += 2, gain += change)
        {
            if (IsLeaving)
                strength = Math.Max(0, strength - FadePerFrame);
            stereo[i] += part[i] * gain * strength;
            stereo[i + 1] += part[i + 1] * gain * strength;
        }
        return strength > 0;
    }
}
