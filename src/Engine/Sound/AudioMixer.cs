namespace Brinewake.Engine;

/// <summary>
/// Mixes everything that sounds into one stereo stream, which a device fetches from a thread of its own. Without a device nothing is
/// kept, and no sound costs anything.
/// </summary>
public sealed class AudioMixer
{
    public const int SampleRate = 44100;
    const int MostVoices = 64;
    const float Loudest = 32000;
    readonly Lock gate = new();
    readonly List<AudioVoice> voices = [];
    readonly List<AudioBus> busses = [];
    float[] mix = [];

    /// <summary>Whether a device fetches the sound.</summary>
    public bool IsHeard { get; set; }

    /// <summary>The frames that the device has fetched so far: the clock of the music.</summary>
    public long Played { get; private set; }

    public AudioBus AddBus()
    {
        var bus = new AudioBus();
        lock (gate)
            busses.Add(bus);
        return bus;
    }

    /// <summary>Starts a clip, later by so many frames. Pan goes from -1, left, to 1.</summary>
    public void Play(SoundClip clip, AudioBus bus, float volume = 1, float pitch = 1, float pan = 0, int delay = 0)
    {
        if (!IsHeard)
            return;
        lock (gate)
        {
            // When everything sounds at once, the oldest sound is missed least.
            if (voices.Count >= MostVoices)
                voices.RemoveAt(0);
            voices.Add(new AudioVoice(clip, bus, volume, pitch, pan, delay));
        }
    }

    public void Stop(AudioBus bus)
    {
        lock (gate)
            voices.RemoveAll(voice => ReferenceEquals(voice.Bus, bus));
    }

    /// <summary>The next part of the stream, left and right in turn. The device's thread calls it.</summary>
    public void Render(Span<short> stereo)
    {
        lock (gate)
        {
            if (mix.Length < stereo.Length)
                mix = new float[stereo.Length];
            var part = mix.AsSpan(0, stereo.Length);
            part.Clear();
            var frames = Math.Max(1, stereo.Length / 2);
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                var bus = voices[i].Bus;
                if (!voices[i].MixInto(part, bus.Heard, (bus.Volume - bus.Heard) / frames))
                    voices.RemoveAt(i);
            }
            foreach (var bus in busses)
                bus.Heard = bus.Volume;
            for (var i = 0; i < part.Length; i++)
                stereo[i] = (short)Soften(part[i]);
            Played += frames;
        }
    }

    /// <summary>Bends loud peaks instead of cutting them.</summary>
    static float Soften(float sample)
    {
        const float knee = 0.6f;
        var level = sample / Loudest;
        var size = MathF.Abs(level);
        return size <= knee ? sample : MathF.CopySign(Loudest * (knee + ((1 - knee) * MathF.Tanh((size - knee) / (1 - knee)))), level);
    }
}
