namespace Quarvel.Corvane;

/// <summary>How loud people hear a sound: the ear cares little for the lowest pitches and much for those of a voice.</summary>
public static class LoudnessMeter
{
    const float Window = 0.2f;
    const int Steps = 4;

    /// <summary>The loudest fifth of a second, in decibels below the loudest possible tone.</summary>
    public static float Measure(ReadOnlySpan<float> samples, int channels)
    {
        var step = (int)(Window / Steps * Wave.Rate);
        var parts = new double[(samples.Length / channels / step) + 1];
        for (var channel = 0; channel < channels; channel++)
        {
            StateFilter low = new(60, 0.6f), voice = new(1700, 0.7f);
            for (int i = channel, frame = 0; i < samples.Length; i += channels, frame++)
            {
                var heard = low.Split(samples[i]).High;
                heard += 0.58f * voice.Split(heard).High;
                parts[frame / step] += heard * heard / channels;
            }
        }
        var most = 1e-12;
        for (var i = 0; i < parts.Length; i++)
        {
            var sum = 0.0;
            for (var n = i; n < Math.Min(parts.Length, i + Steps); n++)
                sum += parts[n];
            most = Math.Max(most, sum / (Steps * step));
        }
        return 10 * (float)Math.Log10(most * 2);
    }
}
