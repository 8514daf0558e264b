namespace Brinewake.Engine;

/// <summary>One sounding clip. Only the device's thread touches it once it sounds.</summary>
sealed class AudioVoice(SoundClip clip, AudioBus bus, float volume, float pitch)
{
    const float Scale = 1f / (short.MaxValue + 1);
    readonly short[] samples = clip.Samples;
    readonly double step = (double)clip.SampleRate / AudioMixer.SampleRate * pitch;
    readonly float volume = volume * Scale;
    double position;

    public AudioBus Bus => bus;

    /// <summary>Whether it fades out within the next part.</summary>
    public bool IsLeaving { get; set; }

    /// <summary>Adds the clip's next part; false when it is over.</summary>
    public bool MixInto(Span<float> stereo)
    {
        var channels = clip.Channels;
        var last = clip.FrameCount - 1;
        var (gain, change) = bus.Ramp(stereo.Length / 2, IsLeaving);
        for (var i = 0; i < stereo.Length; i += 2, gain += change)
        {
            var at = (int)position;
            if (at >= last)
                return false;
            var part = (float)(position - at);
            var from = at * channels;
            var left = samples[from] + ((samples[from + channels] - samples[from]) * part);
            var right = channels == 1 ? left : samples[from + 1] + ((samples[from + 3] - samples[from + 1]) * part);
            stereo[i] += left * volume * gain;
            stereo[i + 1] += right * volume * gain;
            position += step;
        }
        return !IsLeaving;
    }
}
