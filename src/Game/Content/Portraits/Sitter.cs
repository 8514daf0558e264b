using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Who is painted: everything about a face that the picture's name decides. The same name always gives the same face.</summary>
sealed class Sitter
{
    static readonly uint[] skins = [0xF3CFB3, 0xE8B996, 0xD9A27C, 0xC48A62, 0xA56E4A, 0x86543A, 0x6A4130, 0xF0D2BF];
    static readonly uint[] hairs = [0x1F1B1A, 0x3A2A20, 0x5C3E28, 0x8A5F36, 0xB98B4E, 0xC9C6C0, 0x8F8F94, 0x7A3A22];
    static readonly uint[] coats = [0x16263F, 0x20364F, 0xE9EBEE, 0x3B4148, 0x5A2430, 0x2E4A3C, 0x4A3F2C];
    static readonly uint[] waters = [0x2C6A8E, 0x2F5F74, 0x4A6076, 0x3E6B62, 0x6B5866, 0x6E6248];
    uint rest;

    public Sitter(string name)
    {
        rest = System.IO.Hashing.XxHash32.HashToUInt32(System.Text.Encoding.UTF8.GetBytes(name));
        Beast = name switch
        {
            _ when name.Contains("Cat", StringComparison.Ordinal) => 'c',
            _ when name.Contains("Dog", StringComparison.Ordinal) || name.Contains("animals", StringComparison.Ordinal) => 'd',
            _ when name.Contains("Elephant", StringComparison.Ordinal) => 'e',
            _ when name.Contains("Shark", StringComparison.Ordinal) => 's',
            _ => null,
        };
        IsMachine = name is "portAI" or "port_Metal_Admiral";
        IsWoman = name.Contains("woman", StringComparison.Ordinal) || name.Contains("heroine", StringComparison.Ordinal) ||
            name.Contains("Female", StringComparison.Ordinal);
        Skin = Beast switch
        {
            'c' => 0xC98B4A,
            'd' => 0xA9805A,
            'e' or 's' => 0x8A97A3,
            _ => IsMachine ? 0x9FB2C2 : Pick(skins),
        };
        (Hair, Coat, Water) = (Pick(hairs), Pick(coats), Pick(waters));
        (Beard, Hat, Brow) = (IsWoman || IsMachine || Beast is not null ? 0 : Next(5), Next(5), Next(3));
    }

    public char? Beast { get; }
    public bool IsMachine { get; }
    public bool IsWoman { get; }
    public uint Skin { get; }
    public uint Hair { get; }
    public uint Coat { get; }
    public uint Water { get; }

    /// <summary>None, a moustache, a short beard, a full one, or a chin beard.</summary>
    public int Beard { get; }

    /// <summary>An officer's cap, a beret, a knitted cap, a cocked hat, or none.</summary>
    public int Hat { get; }
    public int Brow { get; }

    public static SKColor Color(uint rgb) => new(0xFF000000 | rgb);

    /// <summary>The colour in more or less light.</summary>
    public static SKColor Lit(uint rgb, float light)
    {
        var color = Color(rgb);
        return new SKColor(Part(color.Red), Part(color.Green), Part(color.Blue));

        byte Part(byte value) => (byte)Math.Clamp(value * light, 0, 255);
    }

    T Pick<T>(T[] from) => from[Next(from.Length)];

    int Next(int count)
    {
        rest = unchecked((rest * 1_664_525) + 1_013_904_223);
        return (int)((rest >> 16) % (uint)count);
    }
}
