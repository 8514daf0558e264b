namespace Brinewake.Engine;

/// <summary>Turns everything down together for a moment when a peak would be cut off, and writes the stream as whole numbers.</summary>
sealed class Limiter
{
    const float Highest = 0.97f;
    const float RecoverySeconds = 0.25f;
    static readonly float recovery = 1 - MathF.Exp(-1 / (RecoverySeconds * AudioMixer.SampleRate));
    float gain = 1;
    float volume = 1;

    public void Write(ReadOnlySpan<float> stereo, float wanted, Span<short> into)
    {
        var change = (wanted - volume) / (stereo.Length / 2);
        for (var i = 0; i < stereo.Length; i += 2, volume += change)
        {
            var (left, right) = (stereo[i] * volume, stereo[i + 1] * volume);
            gain += (1 - gain) * recovery;
            var peak = Math.Max(Math.Abs(left), Math.Abs(right));
            if (peak * gain > Highest)
                gain = Highest / peak;
            into[i] = (short)(left * gain * short.MaxValue);
            into[i + 1] = (short)(right * gain * short.MaxValue);
        }
        volume = wanted;
    }
}
