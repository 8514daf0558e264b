namespace Brinewake.Engine;

/// <summary>
/// Sound as data: interleaved 16-bit samples. Its length is a fact of the clip, never of a device, since animations take their length
/// from it.
/// </summary>
public sealed class SoundClip
{
    readonly Lazy<short[]> samples;

    public SoundClip(string name, int sampleRate, int channels, short[] samples) : this(
        name, sampleRate, channels, samples.Length / channels, new Lazy<short[]>(samples))
    { }

    /// <summary>A clip that is made when it is first heard, or when somebody asks for its samples before. Any thread may do so.</summary>
    public SoundClip(string name, int sampleRate, int channels, int frameCount, Func<short[]> make) : this(
        name, sampleRate, channels, frameCount, new Lazy<short[]>(make))
    { }

    SoundClip(string name, int sampleRate, int channels, int frameCount, Lazy<short[]> samples)
    {
        Name = name;
        SampleRate = sampleRate;
        Channels = channels;
        FrameCount = frameCount;
        this.samples = samples;
    }

    public string Name { get; }
    public int SampleRate { get; }
    public int Channels { get; }
    public int FrameCount { get; }
    public bool IsMade => samples.IsValueCreated;
    public short[] Samples => samples.Value;
    public TimeSpan Length => TimeSpan.FromSeconds((double)FrameCount / SampleRate);
}
