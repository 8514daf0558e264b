/*
 * Draws three rings around one middle, whose size and light follow from the clock alone. On a
 * plate, Draw cuts them at its edges.
 */
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>Rings that run outwards from a sounding.</summary>
sealed class SonarEffect : PlateEffect
{
    const int Rings = 3;
    const float Seconds = 7.5f;
    static readonly Rgba foam = Rgba.Parse("#58D6C0");

    protected override void Shine(Painter painter, Area area)
    {
        var middle = IsAroundPortrait ? area.Center : new Vector2(area.X + (area.Width * 0.8f), area.Center.Y);
        // Around a portrait a ring begins where its frame ends.
        var (least, most) = IsAroundPortrait ? (0.68f, 1.08f) : (0.05f, 1.25f);
        for (var i = 0; i < Rings; i++)
        {
            // The rings are a third of a round apart, so one sets out every 2.5 seconds.
            var way = (float)(((Now / Seconds) + (i / (float)Rings)) % 1);
            var size = area.Height * (least + ((most - least) * way));
            // Zero at both ends of the way and 0.7 halfway, so a ring is not seen to leap back to
            // its least size.
            var light = MathF.Sin(way * MathF.PI) * 0.7f;
            Draw(painter, area, Ring, middle, new Vector2(size), foam.WithAlpha(light));
        }
    }
}
