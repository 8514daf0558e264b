using System.Collections.Concurrent;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>Opens the typefaces once. A font file that is missing is said once, and the system's own font stands in.</summary>
static class Fonts
{
    static readonly ConcurrentDictionary<(Font, bool), FontFace> faces = new();

    public static FontFace Get(Font font, bool italic = false) => faces.GetOrAdd((font, italic), static cut => Open(cut.Item1, cut.Item2));

    /// <summary>The cut that makes words stand out from their surroundings.</summary>
    public static Font Heavier(Font font) => font switch
    {
        Font.Light or Font.Regular => Font.Bold,
        Font.SemiBold or Font.Bold => Font.ExtraBold,
        Font.SemiCondensed or Font.SemiCondensedSemiBold => Font.SemiCondensedBold,
        Font.CondensedLight or Font.Condensed => Font.CondensedBold,
        Font.CondensedSemiBold or Font.CondensedBold => Font.CondensedExtraBold,
        _ => font,
    };

    static FontFace Open(Font font, bool italic)
    {
        var file = FileOf(font, italic);
        var path = Path.Combine(AppContext.BaseDirectory, file);
        if (File.Exists(path) && SKTypeface.FromFile(path) is { } face)
            return new FontFace(face, path);
        Host.Current.Log.Missing($"The font {file} is missing; the system's own stands in.");
        return new FontFace(SKTypeface.Default, null);
    }

    static string FileOf(Font font, bool italic)
    {
        var name = font.ToString();
        var width = name.StartsWith("Semi" + nameof(Font.Condensed), StringComparison.Ordinal) ? "SemiCondensed"
            : name.StartsWith(nameof(Font.Condensed), StringComparison.Ordinal) ? "Condensed" : "";
        var weight = name[width.Length..];
        if (weight.Length == 0)
            weight = nameof(Font.Regular);
        if (italic)
            weight = weight == nameof(Font.Regular) ? "Italic" : weight + "Italic";
        return $"Fonts/OpenSans{(width.Length == 0 ? "" : "_")}{width}-{weight}.ttf";
    }
}
