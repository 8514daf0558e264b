namespace Brinewake.Engine;

/// <summary>
/// Sound as data: interleaved 16-bit samples. Its length is a fact of the clip, never of a device,
/// since animations take their length from it.
/// </summary>
public sealed class SoundClip
{
    public SoundClip(string name, int sampleRate, int channels, short[] samples)
    {
        Name = name;
        SampleRate = sampleRate;
        Channels = channels;
        Samples = samples;
    }

    public string Name { get; }
    public int SampleRate { get; }
    public int Channels { get; }
    public short[] Samples { get; }
    public int FrameCount => Samples.Length / Channels;
    public TimeSpan Length => TimeSpan.FromSeconds((double)FrameCount / SampleRate);
}
