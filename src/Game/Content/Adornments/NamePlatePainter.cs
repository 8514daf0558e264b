/*
 * Turns the name of a drawing into a painted plate: Paint clips the canvas to a rounded outline,
 * picks the matching scene and runs it. The scenes share the helpers below for bands, glows,
 * slopes and dashed lines. They draw in plate units from the upper left corner, so a caller has to
 * place and scale the canvas first.
 */
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Paints the grounds of plates, 288 × 78. The name stands at the left, so whatever is worth seeing lies at the right.</summary>
static partial class NamePlatePainter
{
    /// <summary>
    /// Many scenes hold 288 and 78 as plain numbers in their path data, so a change here does not
    /// resize them.
    /// </summary>
    public const float Width = 288;
    public const float Height = 78;

    public static void Paint(SKCanvas canvas, string drawing)
    {
        using var shape = Outlines.Rounded(new SKRect(0, 0, Width, Height), 3);
        // The clip outlasts this call, since nothing here saves or restores the canvas; a caller
        // that draws on must do so.
        canvas.ClipPath(shape, antialias: true);
        Action<SKCanvas> paint = drawing switch
        {
            "planks" => Planks,
            "steel" => Steel,
            "brass" => Brass,
            "hull" => Hull,
            "dazzle" => Dazzle,
            "scroll" => Scroll,
            "chart" => Chart,
            "sonar" => Sonar,
            "signals" => Signals,
            "moon" => Moon,
            "surf" => Surf,
            "dusk" => Dusk,
            "ice" => Ice,
            "storm" => Storm,
            "deep" => Deep,
            "lighthouse" => Lighthouse,
            "fleet" => Fleet,
            "stars" => Stars,
            _ => throw new FormatException($"There is no name plate \"{drawing}\"."),
        };
        paint(canvas);
    }

    /// <summary>Fills a band from side to side.</summary>
    static void Band(SKCanvas canvas, float top, float bottom, params uint[] colors)
    {
        // DrawRect leaves the paint to its caller, so it is disposed here.
        using var brush = Slope(top, bottom, colors);
        canvas.DrawRect(0, top, Width, bottom - top, brush);
    }

    static SKPaint Slope(float top, float bottom, params uint[] colors) =>
        Brushes.Slope(top, bottom, [.. colors.Select(static rgb => Brushes.Color(rgb))]);

    /// <summary>Light that fades to all sides.</summary>
    static void Glow(SKCanvas canvas, float x, float y, float radius, uint rgb, byte strength)
    {
        using var light = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                new SKPoint(x, y), radius, [Brushes.Color(rgb, strength), Brushes.Color(rgb, 0)], SKShaderTileMode.Clamp),
        };
        // Fills the whole plate because the shader is clear beyond the radius; Clamp extends the
        // last colour, whose alpha is 0.
        canvas.DrawRect(0, 0, Width, Height, light);
    }

    static SKPaint Dashes(uint rgb, float width, byte alpha = 0xFF)
    {
        var line = Brushes.Line(rgb, width, alpha);
        line.PathEffect = SKPathEffect.CreateDash([5, 5], 0);
        return line;
    }
}
