using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Sparks that fly out from the middle and stay in the air.</summary>
sealed class Sparks : Visual
{
    const float Largest = 30;

    public int Count { get; set; } = 60;

    /// <summary>How far they have flown, from 0 to 1.</summary>
    public float Way { get; set; } = 1;

    protected override void Paint(Painter painter, Area area)
    {
        if (Way <= 0)
            return;
        painter.Adds = true;
        for (var i = 1; i <= Count; i++)
        {
            // Steps that never meet look like chance.
            var (turn, far, strength) = (i * 0.618f % 1, i * 0.414f % 1, i * 0.732f % 1);
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var place = area.Center + (new Vector2(cos, sin) * area.Size / 2 * Way * (0.35f + (0.65f * far)));
            var size = Largest * (0.2f + (0.8f * strength * strength * strength)) * (1.6f - (0.6f * Way));
            painter.Picture(EffectImages.Glow, new Area(place.X - (size / 2), place.Y - (size / 2), size, size), Tint.Faded(1 - (0.6f * far)));
            var core = size * 0.3f;
            painter.Picture(EffectImages.Spark, new Area(place.X - (core / 2), place.Y - (core / 2), core, core), Rgba.White.Faded(1 - (0.5f * far)));
        }
        painter.Adds = false;
    }
}
