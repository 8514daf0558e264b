using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Paints emblems: a shield, and on it the middle of what the steps of a flag say.</summary>
static class EmblemPainter
{
    public const float Field = 40;
    const string Shield = "M13 3.2Q30 -0.6 47 3.2V21Q46 33.5 30 39Q14 33.5 13 21Z";

    public static void Paint(SKCanvas canvas, string drawing)
    {
        canvas.Translate((Field - FlagPainter.Width) / 2, 0);
        using var shield = SKPath.ParseSvgPathData(Shield);
        canvas.Save();
        canvas.ClipPath(shield, antialias: true);
        FlagPainter.Paint(canvas, drawing);
        canvas.Draw(shield, Brushes.Slope(0, Field, SKColors.White.WithAlpha(0x48), SKColors.Transparent, SKColors.Black.WithAlpha(0x58)));
        canvas.Restore();
        canvas.Draw(shield, Brushes.Slope(0, Field, Brushes.Color(0xFFF6DC), Brushes.Color(0xC9B27A)).AsLine(2));
    }
}
