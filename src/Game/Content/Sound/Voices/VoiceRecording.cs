using System.IO.Hashing;

namespace Quarvel.Corvane;

/// <summary>
/// All lines of one person in one file, behind the hash of what follows. A damaged file is refused as a whole, so that no line fails
/// in the middle of a match.
/// </summary>
public sealed record VoiceRecording(IReadOnlyList<VoiceLine> Lines)
{
    const int HashLength = 8;

    public static VoiceRecording Read(ReadOnlySpan<byte> file)
    {
        if (file.Length < HashLength || !XxHash64.Hash(file[HashLength..]).AsSpan().SequenceEqual(file[..HashLength]))
            throw new InvalidDataException("The recording is damaged.");
        using var reader = new BinaryReader(new MemoryStream(file[HashLength..].ToArray()));
        var lines = new List<VoiceLine>();
        while (reader.BaseStream.Position < reader.BaseStream.Length)
        {
            var name = reader.ReadString();
            var packets = new byte[reader.ReadByte()][];
            for (var i = 0; i < packets.Length; i++)
                packets[i] = reader.ReadBytes(reader.ReadByte());
            lines.Add(new VoiceLine(name, packets));
        }
        return new VoiceRecording(lines);
    }

    public byte[] Write()
    {
        var content = new MemoryStream();
        using var writer = new BinaryWriter(content);
        foreach (var line in Lines)
        {
            writer.Write(line.Name);
            writer.Write(checked((byte)line.Packets.Count));
            foreach (var packet in line.Packets)
            {
                writer.Write(checked((byte)packet.Length));
                writer.Write(packet);
            }
        }
        var bytes = content.ToArray();
        return [.. XxHash64.Hash(bytes), .. bytes];
    }

    /// <summary>One that lies in the program itself.</summary>
    public static VoiceRecording BuiltIn(string name)
    {
        using var stream = typeof(VoiceRecording).Assembly.GetManifestResourceStream("Voices/" + name)!;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return Read(bytes);
    }
}
