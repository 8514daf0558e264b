using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>A coat of paint by its code: "P4_V2" is the third camouflage, "default" the nation's own. Older ones say "CP" for "V".</summary>
public readonly record struct PaintJobCode(PaintJobType Type, int Variant)
{
    public const string Default = "default";

    /// <summary>Every coat that a ship can own.</summary>
    public static IReadOnlyList<PaintJobCode> All { get; } = [.. Coat.Codes];

    /// <summary>Whether there is such a coat. Newer versions may know more.</summary>
    public bool IsKnown => Coat.Of(this) is not null;

    /// <summary>Nothing for no paint.</summary>
    public override string ToString() =>
        Type == PaintJobType.None ? "" : Type == PaintJobType.Default ? Default : string.Create(CultureInfo.InvariantCulture, $"P{(int)Type}_V{Variant}");

    /// <summary>An unreadable code is no paint; peers may send any.</summary>
    public static PaintJobCode Read(string? code)
    {
        if (string.IsNullOrEmpty(code))
            return default;
        if (code == Default)
            return new(PaintJobType.Default, 0);
        if (Normalize(code).Split('_') is [['P', .. var type], ['V', .. var variant], ..] && Number(type) is { } family
            && Number(variant) is { } number)
            return new((PaintJobType)family, number);
        Host.Current.Log.Warning("Wrong shortcode format for: " + code);
        return default;

        static int? Number(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
    }

    public static string Normalize(string code) => code.Replace("CP", "V", StringComparison.Ordinal);
}
