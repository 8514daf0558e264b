namespace Brinewake.Engine;

/// <summary>One sounding clip.</summary>
sealed class AudioVoice(SoundClip clip, AudioBus bus, float volume, float pitch, float pan, int delay)
{
    readonly double step = (double)clip.SampleRate / AudioMixer.SampleRate * pitch;
    readonly float left = volume * MathF.Min(1, 1 - pan);
    readonly float right = volume * MathF.Min(1, 1 + pan);
    double position;
    int delay = delay;

    public AudioBus Bus => bus;

    /// <summary>Adds the clip's next part; false when it is over.</summary>
    public bool MixInto(Span<float> stereo, float busFrom, float busStep)
    {
        var samples = clip.Samples;
        var channels = clip.Channels;
        var last = clip.FrameCount - 1;
        for (var i = 0; i < stereo.Length / 2; i++, busFrom += busStep)
        {
            if (delay > 0)
            {
                delay--;
                continue;
            }
            var at = (int)position;
            if (at >= last)
                return false;
            var part = (float)(position - at);
            var from = at * channels;
            var a = samples[from] + ((samples[from + channels] - samples[from]) * part);
            var b = channels == 1 ? a : samples[from + 1] + ((samples[from + 3] - samples[from + 1]) * part);
            stereo[i * 2] += a * left * busFrom;
            stereo[(i * 2) + 1] += b * right * busFrom;
            position += step;
        }
        return true;
    }
}
