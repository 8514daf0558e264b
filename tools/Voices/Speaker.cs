using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using Concentus;
using Concentus.Enums;

namespace Brinewake.Voices;

/// <summary>A person who says calm orders: never longer than two seconds, and all equally loud.</summary>
sealed class Speaker(string voice, int pitch)
{
    const int BitRate = 16000;
    const int HeaderLength = 44;
    const int SpokenRate = 22050;
    const float Longest = 1.9f;
    const float Loudness = -18;
    const float Silence = 0.01f;
    const float Rest = 0.04f;
    const int CalmPace = 150;
    const int FastestPace = 240;

    public VoiceLine Say(string name, string text)
    {
        for (var pace = CalmPace; pace <= FastestPace; pace += 10)
        {
            var samples = Trim(Speak(text, pace));
            if (samples.Length <= Longest * AudioMixer.SampleRate)
                return new VoiceLine(name, Encode(samples));
        }
        throw new InvalidOperationException($"\"{text}\" is too long for an order.");
    }

    float[] Speak(string text, int pace)
    {
        var start = new ProcessStartInfo("espeak-ng") { RedirectStandardOutput = true };
        foreach (var argument in (string[])["-v", voice, "-p", Text(pitch), "-s", Text(pace), "--stdout", text])
            start.ArgumentList.Add(argument);
        using var process = Process.Start(start)!;
        var output = new MemoryStream();
        process.StandardOutput.BaseStream.CopyTo(output);
        process.WaitForExit();
        if (process.ExitCode != 0 || output.Length <= HeaderLength)
            throw new InvalidOperationException($"espeak-ng does not speak as {voice}.");
        var spoken = Array.ConvertAll(
            MemoryMarshal.Cast<byte, short>(output.ToArray().AsSpan(HeaderLength)).ToArray(), static sample => sample / 32768f);
        var samples = new float[(int)((long)spoken.Length * AudioMixer.SampleRate / SpokenRate)];
        var (read, written) = (spoken.Length, samples.Length);
        ResamplerFactory.CreateResampler(1, SpokenRate, AudioMixer.SampleRate, 10).Process(0, spoken, ref read, samples, ref written);
        return samples[..written];
    }

    static float[] Trim(float[] samples)
    {
        var gain = MathF.Pow(10, (Loudness - LoudnessMeter.Measure(samples, 1)) / 20);
        var loud = Array.ConvertAll(samples, sample => Math.Clamp(sample * gain, -1, 1));
        var rest = (int)(Rest * AudioMixer.SampleRate);
        var from = Math.Max(0, Array.FindIndex(loud, IsHeard) - rest);
        var to = Math.Min(loud.Length, Array.FindLastIndex(loud, IsHeard) + rest);
        return loud[from..to];

        static bool IsHeard(float sample) => Math.Abs(sample) > Silence;
    }

    static List<byte[]> Encode(float[] samples)
    {
        using var encoder = OpusCodecFactory.CreateEncoder(AudioMixer.SampleRate, 1, OpusApplication.OPUS_APPLICATION_VOIP);
        encoder.Bitrate = BitRate;
        encoder.Complexity = 10;
        var packets = new List<byte[]>();
        var room = new byte[byte.MaxValue];
        for (var at = 0; at < samples.Length; at += VoiceLine.FramesOfPacket)
        {
            var part = new float[VoiceLine.FramesOfPacket];
            samples.AsSpan(at, Math.Min(part.Length, samples.Length - at)).CopyTo(part);
            packets.Add(room[..encoder.Encode(part, part.Length, room, room.Length)]);
        }
        return packets;
    }

    static string Text(int value) => value.ToString(CultureInfo.InvariantCulture);
}
