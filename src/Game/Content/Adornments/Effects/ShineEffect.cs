using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A light that passes over the steel now and then; around a portrait it walks along the frame.</summary>
sealed class ShineEffect : PlateEffect
{
    const float Seconds = 6;
    static readonly Rgba warm = Rgba.Parse("#FFE9B8");

    protected override void Shine(Painter painter, Area area)
    {
        var way = (float)(Now / Seconds % 1);
        if (!IsAroundPortrait)
        {
            // Half of the time it rests.
            var at = new Vector2(area.X + (area.Width * (0.35f + (way * 1.5f))), area.Center.Y);
            Draw(painter, area, Dot, at, new Vector2(area.Height, area.Height * 2.6f), warm.WithAlpha(0.5f * Openness(area, at)));
            return;
        }
        for (var i = 0; i < 4; i++)
        {
            var at = area.Center + (Along((way - (i * 0.018f) + 1) % 1) * area.Size * 0.285f);
            Draw(painter, area, Dot, at, area.Size * (0.2f - (i * 0.03f)), warm.WithAlpha(0.75f - (i * 0.17f)));
        }
    }

    /// <summary>Once around a square from -1 to 1.</summary>
    static Vector2 Along(float way)
    {
        var side = (int)(way * 4);
        var step = (((way * 4) - side) * 2) - 1;
        return side switch { 0 => new(step, 1), 1 => new(1, -step), 2 => new(-step, -1), _ => new(-1, step) };
    }
}
