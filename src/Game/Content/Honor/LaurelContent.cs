/*
 * Draws laurel wreaths out of a single leaf shape and registers them as textures, one for each
 * type and pair of colours. Register gives the assets a factory per laurel, which calls Paint when
 * the picture is made. Paint stamps the leaf along a circle around the centre, once for each side,
 * and moves the canvas instead of computing the points itself. The right twig is the one that is
 * laid out, and the left is its mirror image.
 */
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Registers the laurels of champions: two twigs that rise around a portrait and leave its middle free.</summary>
static class LaurelContent
{
    /// <summary>
    /// Side of the square picture; half of it, 32, is the centre of the circle on which the leaves
    /// stand.
    /// </summary>
    const float Field = 64;
    /// <summary>
    /// Distance from the centre to the foot of a leaf, not to its tip. It leaves 4 units to the
    /// edge of the field, straight out from the centre.
    /// </summary>
    const float Radius = 28;
    /// <summary>
    /// Leaves on one twig. The step between them is fixed in Paint, so more leaves make the twig
    /// longer, not denser: the last one stands at 12 + 7 * 15 = 117 degrees.
    /// </summary>
    const int Leaves = 8;

    /// <summary>
    /// The key contains the name of the enum member, so renaming a member also changes the key
    /// under which its picture is found.
    /// </summary>
    public static string KeyOf(LaurelType laurel) => $"Textures/Laurels/{laurel}";

    public static void Register(Assets assets)
    {
        // Colours are written as alpha, red, green, blue; the leading FF makes them opaque, and
        // without it the leaves would be invisible.
        Add(LaurelType.Champion, 0xFFF3C948, 0xFF9A6B14);
        Add(LaurelType.WeeklyWinner, 0xFFE9F0F6, 0xFF7B8FA3);

        // A further laurel type needs its own call to Add, since the types are not enumerated here
        // as KeyOf might suggest by taking any of them.
        void Add(LaurelType laurel, uint light, uint dark) =>
            assets.Register<Image>(KeyOf(laurel), () => new DrawnImage(Field, Field, canvas => Paint(canvas, new(light), new(dark))));
    }

    static void Paint(SKCanvas canvas, SKColor light, SKColor dark)
    {
        // The leaf has its foot at the origin and its tip 11 units above, so that turning the
        // canvas swings it around its foot. The control points lie at 3.6, but the curve itself
        // bulges only half as far, to 1.8 on either side.
        using var leaf = SKPath.ParseSvgPathData("M0 0Q3.6 -4 0 -11Q-3.6 -4 0 0Z");
        using var brush = new SKPaint { IsAntialias = true };
        // The side is used as a horizontal scale: 1 leaves the twig on the right, -1 mirrors it to
        // the left, along with the tilt and shading of its leaves.
        foreach (var side in new[] { -1, 1 })
        {
            for (var i = 0; i < Leaves; i++)
            {
                // From the foot, where the twigs meet, up to the height of the eyes.
                var angle = 12 + (i * 15f);
                // Each leaf starts again from the untouched canvas; without Save and Restore, the
                // moves of one leaf would add up with those of the next.
                canvas.Save();
                // The calls from here on take effect on the leaf in reverse order: it is tilted,
                // pushed out to the circle, swung to its angle, mirrored and at last moved to the
                // centre of the picture. Swapping them would scatter the leaves.
                canvas.Translate(Field / 2, Field / 2);
                canvas.Scale(side, 1);
                // Angles are counted from the bottom of the circle. Skia turns clockwise for
                // positive values, so the minus sign carries the leaf up the right side. The first
                // foot, at 12 degrees, lands near 37.8, 59.4, and the last, at 117 degrees, near
                // 56.9, 19.3, which is above the centre.
                canvas.RotateDegrees(-angle);
                canvas.Translate(0, Radius);
                // Before this turn the leaf points at the centre. At 62 degrees it leans forward
                // along the twig and still inward, its tip about 25 units from the centre; at 108
                // it passes the right angle and leans outward. Taking turns gives the twig leaves
                // on both of its sides.
                canvas.RotateDegrees(i % 2 == 0 ? 62 : 108);
                // The gradient runs across the leaf in the leaf's own coordinates, so it turns and
                // mirrors with it. It is wider than the leaf, which reaches only from -1.8 to 1.8:
                // the edges show the blend at 20 and 80 percent, never the pure colours.
                brush.Shader = SKShader.CreateLinearGradient(new(-3, 0), new(3, 0), [light, dark], SKShaderTileMode.Clamp);
                canvas.DrawPath(leaf, brush);
                canvas.Restore();
            }
        }
    }
}
