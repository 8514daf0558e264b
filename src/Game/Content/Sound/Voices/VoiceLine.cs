using Concentus;

namespace Quarvel.Corvane;

/// <summary>One take of what somebody says, as packets of Opus, each for a fiftieth of a second.</summary>
public sealed record VoiceLine(string Name, IReadOnlyList<byte[]> Packets)
{
    public const int PacketsPerSecond = 50;
    public const int FramesOfPacket = AudioMixer.SampleRate / PacketsPerSecond;

    public float Seconds => (float)Packets.Count / PacketsPerSecond;

    public float[] Decode()
    {
        using var decoder = OpusCodecFactory.CreateDecoder(AudioMixer.SampleRate, 1);
        var samples = new float[Packets.Count * FramesOfPacket];
        for (var i = 0; i < Packets.Count; i++)
            decoder.Decode(Packets[i], samples.AsSpan(i * FramesOfPacket, FramesOfPacket), FramesOfPacket, false);
        return samples;
    }
}
