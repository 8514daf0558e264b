using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>A material of adornments, from the light above to the shadow below.</summary>
sealed record Metal(SKColor Light, SKColor Middle, SKColor Dark)
{
    public static readonly Metal Gold = new(0xFFEBA6, 0xE0B93F, 0x8F6A14);
    public static readonly Metal Silver = new(0xFFFFFF, 0xB9C6D2, 0x66788A);
    public static readonly Metal Bronze = new(0xF8C396, 0xB8703A, 0x6E3812);
    public static readonly Metal Steel = new(0x9DB0C0, 0x5A6F82, 0x2A3948);
    public static readonly Metal Oak = new(0xC9935C, 0x8A5A34, 0x4A2D17);

    public Metal(uint light, uint middle, uint dark) : this(Sitter.Color(light), Sitter.Color(middle), Sitter.Color(dark)) { }

    /// <summary>The same lit from below, for what lies deeper.</summary>
    public Metal Sunken => new(Dark, Middle, Light);

    public static Metal Of(string name) => name switch
    {
        "gold" => Gold,
        "silver" => Silver,
        "bronze" => Bronze,
        "steel" => Steel,
        "oak" => Oak,
        _ => throw new FormatException($"There is no metal \"{name}\"."),
    };

    public SKPaint Fill(float top, float bottom) => Brushes.Slope(top, bottom, Light, Middle, Dark);

    public SKPaint Pen(float top, float bottom, float width) => Fill(top, bottom).AsLine(width);

    /// <summary>The colour in more or less light.</summary>
    public static SKColor Dim(SKColor color, float light) =>
        new((byte)(color.Red * light), (byte)(color.Green * light), (byte)(color.Blue * light), color.Alpha);
}
