using HarfBuzzSharp;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>A cut of the type family: its letters at any size, and by how much some pairs of them stand closer together.</summary>
sealed class FontFace
{
    const int MostSizes = 64;
    readonly HarfBuzzSharp.Font? shaper;
    readonly HarfBuzzSharp.Buffer pair = new();
    readonly int unitsPerEm;
    readonly Dictionary<int, float> kernings = [];
    readonly Dictionary<float, SKFont> sizes = [];

    public FontFace(SKTypeface typeface, string? file)
    {
        Typeface = typeface;
        unitsPerEm = Math.Max(1, typeface.UnitsPerEm);
        var metrics = At(1).Metrics;
        (Ascent, Descent) = (-metrics.Ascent, metrics.Descent);
        if (file is null)
            return;
        using var blob = Blob.FromFile(file);
        using var face = new Face(blob, 0);
        shaper = new HarfBuzzSharp.Font(face);
        shaper.SetFunctionsOpenType();
        shaper.SetScale(unitsPerEm, unitsPerEm);
    }

    public SKTypeface Typeface { get; }

    /// <summary>How far letters reach above and below their baseline, as a part of the size.</summary>
    public float Ascent { get; }
    public float Descent { get; }

    public SKFont At(float size)
    {
        if (sizes.TryGetValue(size, out var known))
            return known;
        // A text that grows bit by bit passes through many sizes; those are not worth keeping.
        if (sizes.Count >= MostSizes)
            sizes.Clear();
        return sizes[size] = new SKFont(Typeface, size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };
    }

    /// <summary>What is added between two letters, as a part of the size. The font's own tables tell; each pair is asked for once.</summary>
    public float Kerning(char left, char right)
    {
        if (left == ' ' || right == ' ' || shaper is null)
            return 0;
        var key = (left << 16) | right;
        if (!kernings.TryGetValue(key, out var kerning))
            kernings[key] = kerning = Measure(left, right);
        return kerning;
    }

    float Measure(char left, char right)
    {
        pair.ClearContents();
        pair.AddUtf16([left, right]);
        pair.GuessSegmentProperties();
        shaper!.Shape(pair);
        var letters = pair.GetGlyphInfoSpan();
        // One that has become a ligature is drawn as two letters here, so that there is nothing to add.
        return letters.Length == 2
            ? (pair.GetGlyphPositionSpan()[0].XAdvance - shaper.GetHorizontalGlyphAdvance(letters[0].Codepoint)) / (float)unitsPerEm
            : 0;
    }
}
