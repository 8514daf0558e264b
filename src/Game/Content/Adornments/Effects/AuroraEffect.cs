/*
 * Draws seven large soft dots that wander and glow by sines of the clock, so nothing is kept
 * between frames. On a plate they stand side by side in its right half, and around a portrait they
 * form a circle.
 */
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>Curtains of green and violet light that wander.</summary>
sealed class AuroraEffect : PlateEffect
{
    const int Curtains = 7;
    static readonly Rgba green = Rgba.Parse("#3CFFB0");
    static readonly Rgba violet = Rgba.Parse("#A45CFF");

    protected override void Shine(Painter painter, Area area)
    {
        for (var i = 0; i < Curtains; i++)
        {
            var sway = (float)Math.Sin((Now * (0.2f + (Lot(i, 1) * 0.15f))) + (i * 1.9f));
            // Swings by 0.2 around 0.3, so a curtain never goes out entirely by itself.
            var light = 0.3f + (0.2f * (float)Math.Sin((Now * 0.5f) + (i * 2.4f)));
            var color = Rgba.Lerp(green, violet, (1 + sway) / 2).WithAlpha(light);
            if (IsAroundPortrait)
            {
                var (sin, cos) = MathF.SinCos(((i / (float)Curtains) + (sway * 0.06f)) * MathF.Tau);
                Draw(painter, area, Dot, area.Center + (new Vector2(sin, cos) * area.Size * 0.37f), area.Size * 0.5f, color.WithAlpha(light * 0.8f));
                continue;
            }
            // The middles spread from about 0.54 to 0.96 of the width, before the sway moves them
            // by up to 0.04.
            var x = 0.5f + (((i + 0.5f) / Curtains) * 0.5f) + (sway * 0.04f);
            var at = area.Min + (area.Size * new Vector2(x, 0.68f + (sway * 0.1f)));
            Draw(painter, area, Dot, at, new Vector2(area.Height * 0.55f, area.Height * 1.2f), color.WithAlpha(light * Openness(area, at)));
        }
    }
}
