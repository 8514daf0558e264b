/*
 * Works out each light's place and colour from the clock and its lots alone, so no light is
 * remembered between frames.
 */
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>Small lights that drift: spray, snow or sparks.</summary>
sealed class DriftEffect(Drift drift) : PlateEffect
{
    protected override void Shine(Painter painter, Area area)
    {
        for (var i = 0; i < drift.Count; i++)
        {
            // A turn lasts 0.7 to 1.3 times the drift's seconds, for snow 6.3 to 11.7. The second
            // lot keeps the lights from setting out together.
            var turns = (Now / drift.Seconds / (0.7f + (Lot(i, 1) * 0.6f))) + Lot(i, 2);
            var way = (float)(turns % 1);
            // Each time it comes it takes another way.
            var lot = Lot(i, 3 + ((int)turns % 50));
            var left = IsAroundPortrait ? 0 : 0.45f;
            var at = area.Min + (area.Size * new Vector2(left + (lot * (1 - left)) + drift.ShiftAt(way, lot), drift.HeightAt(way)));
            // ColorAt is fully clear at both ends of the way, so the leap from 1 back to 0 is not
            // seen.
            var color = drift.ColorAt(way);
            Draw(painter, area, Dot, at, drift.SizeOf(lot, area), color.WithAlpha(color.A * Openness(area, at)));
        }
    }
}
