using System.Buffers.Binary;
using System.Text;

namespace Brinewake.Packing;

/// <summary>The program's sign in the forms in which systems look for it. Each form is a table of pictures in several sizes.</summary>
static class IconFiles
{
    const int LargestOfWindows = 256;

    /// <summary>macOS names the sizes, and some twice: for screens with fine pixels.</summary>
    static readonly (string Name, int Side)[] sizesOfMac =
        [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic13", 256), ("ic08", 256), ("ic14", 512), ("ic09", 512), ("ic10", 1024)];

    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(Path.Combine(folder, "Brinewake.png"), Draw(LargestOfWindows));
        File.WriteAllBytes(Path.Combine(folder, "Brinewake.ico"), ForWindows());
        File.WriteAllBytes(Path.Combine(folder, "Brinewake.icns"), ForMac());
    }

    static byte[] Draw(int side)
    {
        var sign = ProgramIcon.Make();
        return sign.Render(side / sign.Width).ToPng();
    }

    static byte[] ForWindows()
    {
        const int head = 6, entry = 16, icon = 1, planes = 1, bits = 32;
        int[] sides = [16, 24, 32, 48, 64, LargestOfWindows];
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write((short)0);
        writer.Write((short)icon);
        writer.Write((short)sides.Length);
        var pictures = Array.ConvertAll(sides, Draw);
        var place = head + (entry * sides.Length);
        for (var i = 0; i < sides.Length; i++)
        {
            var side = (byte)(sides[i] % LargestOfWindows); // the largest is written as 0
            writer.Write([side, side, 0, 0]);
            writer.Write((short)planes);
            writer.Write((short)bits);
            writer.Write(pictures[i].Length);
            writer.Write(place);
            place += pictures[i].Length;
        }
        foreach (var picture in pictures)
            writer.Write(picture);
        return file.ToArray();
    }

    static byte[] ForMac()
    {
        var body = new MemoryStream();
        foreach (var (name, side) in sizesOfMac)
            Add(body, name, Draw(side));
        var file = new MemoryStream();
        Add(file, "icns", body.ToArray());
        return file.ToArray();
    }

    /// <summary>The length that stands before a part counts its name and itself.</summary>
    static void Add(Stream stream, string name, byte[] content)
    {
        Span<byte> length = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32BigEndian(length, name.Length + length.Length + content.Length);
        stream.Write(Encoding.ASCII.GetBytes(name));
        stream.Write(length);
        stream.Write(content);
    }
}
