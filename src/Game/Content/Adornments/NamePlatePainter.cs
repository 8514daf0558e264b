using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Paints the grounds of plates, 288 × 78. The name stands at the left, so whatever is worth seeing lies at the right.</summary>
static class NamePlatePainter
{
    public const float Width = 288;
    public const float Height = 78;

    public static void Paint(SKCanvas canvas, string drawing)
    {
        using var shape = Outlines.Rounded(new SKRect(0, 0, Width, Height), 3);
        canvas.ClipPath(shape, antialias: true);
        switch (drawing)
        {
            case "planks":
                Planks(canvas);
                break;
            case "steel":
                Steel(canvas);
                break;
            case "sonar":
                Sonar(canvas);
                break;
            case "moon":
                Moon(canvas);
                break;
            case "scroll":
                Scroll(canvas);
                break;
            case "hull":
                Hull(canvas);
                break;
            default:
                throw new FormatException($"There is no name plate \"{drawing}\".");
        }
    }

    static void Ground(SKCanvas canvas, float top, float bottom, params SKColor[] colors)
    {
        using var brush = Brushes.Slope(top, bottom, colors);
        canvas.DrawRect(0, top, Width, bottom - top, brush);
    }

    static void Planks(SKCanvas canvas)
    {
        for (var i = 0; i < 4; i++)
        {
            var top = i * Height / 4;
            Ground(canvas, top, top + (Height / 4), Brushes.Color(i % 2 == 0 ? 0xB27A46u : 0x9C683Eu), Brushes.Color(0x6E4526));
            canvas.Box(0, top + 18.5f, Width, top + 19.5f, 0, Brushes.Plain(0x2A180C));
        }
    }

    static void Steel(SKCanvas canvas)
    {
        Ground(canvas, 0, Height, Brushes.Color(0x6F8598), Brushes.Color(0x3A4B5C), Brushes.Color(0x27343F));
        for (var x = 10f; x < Width; x += 22)
        {
            foreach (var y in new[] { 6f, Height - 6 })
                canvas.Disc(x, y, 1.8f, Brushes.Slope(y - 2, y + 2, Brushes.Color(0xE0EAF2), Brushes.Color(0x4A5C6C)));
        }
    }

    static void Sonar(SKCanvas canvas)
    {
        Ground(canvas, 0, Height, Brushes.Color(0x0A2A3A), Brushes.Color(0x06141F));
        for (var i = 1; i < 6; i++)
            canvas.Disc(210, 39, i * 16, Brushes.Line(0x58D6B0, 1, (byte)(0xB0 - (i * 22))));
    }

    static void Scroll(SKCanvas canvas)
    {
        Ground(canvas, 0, Height, Brushes.Color(0xF1E2BC), Brushes.Color(0xD9BF8A), Brushes.Color(0xB3925A));
        Ground(canvas, 0, 9, Brushes.Color(0x8A6A3A), Brushes.Color(0xF6EACB), Brushes.Color(0x9A7844));
        Ground(canvas, Height - 9, Height, Brushes.Color(0x8A6A3A), Brushes.Color(0xF6EACB), Brushes.Color(0x9A7844));
        canvas.Draw("M150 52Q176 24 206 44T276 26", Dashes(0x8E2A1E, 2.2f));
        canvas.Draw("M144 48L152 56M152 48L144 56", Brushes.Line(0x8E2A1E, 2.6f));
    }

    static SKPaint Dashes(uint rgb, float width)
    {
        var line = Brushes.Line(rgb, width);
        line.PathEffect = SKPathEffect.CreateDash([5, 5], 0);
        return line;
    }

    /// <summary>A ship's side with its portholes, and the waterline below.</summary>
    static void Hull(SKCanvas canvas)
    {
        Ground(canvas, 0, 56, Brushes.Color(0x93A5B3), Brushes.Color(0x5F7382));
        Ground(canvas, 56, Height, Brushes.Color(0xA8382C), Brushes.Color(0x64170F));
        canvas.Box(0, 54, Width, 57, 0, Brushes.Plain(0xE8EEF2));
        for (var x = 122f; x < Width; x += 32)
        {
            canvas.Disc(x, 28, 9, Metal.Bronze.Fill(19, 37));
            canvas.Disc(x, 28, 6.4f, Brushes.Slope(22, 35, Brushes.Color(0x0D2136), Brushes.Color(0xFFD982)));
        }
    }

    static void Moon(SKCanvas canvas)
    {
        Ground(canvas, 0, 57, Brushes.Color(0x0D2140), Brushes.Color(0x2A6390), Brushes.Color(0x8FC6D8));
        canvas.Disc(257, 38, 29, Brushes.Slope(9, 67, Brushes.Color(0xFFFDF0), Brushes.Color(0xF2DFAA)));
        Ground(canvas, 57, Height, Brushes.Color(0x3A7FA6), Brushes.Color(0x123556), Brushes.Color(0x081A30));
    }
}
