/*
 * Paints a pair of wings by drawing the right one twice, once mirrored. Paint reads form and metal
 * from the drawing, moves the origin to the middle of the field and calls PaintSide for each side.
 * The form's method then places its pieces with x pointing outwards and y down, and most shapes go
 * through Leaf, which fills and outlines them.
 */
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Paints what spreads behind a frame, on the same field. A drawing is a form and its metal, such as "laurel silver".</summary>
static class WingsPainter
{
    public static void Paint(SKCanvas canvas, string drawing)
    {
        var (form, metal) = FramePainter.Read(drawing);
        // This move is not undone here, so the canvas comes back with its origin in the middle of
        // the field.
        canvas.Translate(FramePainter.Field / 2, FramePainter.Field / 2);
        foreach (var side in new[] { -1f, 1f })
        {
            canvas.Save();
            // A side of -1 flips x alone. The metal's shading runs along y, so both wings stay lit
            // from above.
            canvas.Scale(side, 1);
            PaintSide(canvas, form, metal);
            canvas.Restore();
        }
    }

    static void PaintSide(SKCanvas canvas, string form, Metal metal)
    {
        switch (form)
        {
            case "feathers":
                Feathers(canvas, metal);
                break;
            case "laurel":
                Laurel(canvas, metal);
                break;
            case "fins":
                Fins(canvas, metal);
                break;
            case "oars":
                Oars(canvas, metal);
                break;
            case "helm":
                Handles(canvas, metal);
                break;
            case "waves":
                Waves(canvas, metal);
                break;
            default:
                throw new FormatException($"There are no wings \"{form}\".");
        }
    }

    /// <summary>The lowest feathers come last and lie on the others.</summary>
    static void Feathers(SKCanvas canvas, Metal metal)
    {
        // From i = 6 to 0 the feathers go from the top one, 32 long at y 0.4 and turned -53
        // degrees, to the lowest, 20 long at y 22 and turned 28 degrees.
        for (var i = 6; i >= 0; i--)
        {
            var length = 20 + (i * 2f);
            canvas.At(24, 22 - (i * 3.6f), 28 - (i * 13.5f), () => Leaf(
                canvas, metal, FormattableString.Invariant($"M0 -3.6Q{length * 0.7f} -5.8 {length + 4} -1Q{length * 0.8f} 5 0 3.8Z")));
        }
    }

    static void Laurel(SKCanvas canvas, Metal metal)
    {
        canvas.Draw("M2 45Q41 46 44 6Q44 -18 28 -38", metal.Sunken.Pen(-38, 46, 1.8f));
        for (var i = 0; i < 7; i++)
        {
            // Starts at 80 degrees, near the bottom since y points down, and climbs to -43 degrees
            // at the upper right.
            var degrees = 80 - (i * 20.5f);
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            // Growth along the stem points to degrees - 90. This leaf leans 28 degrees outwards
            // from that and the next one 32 degrees inwards, the inner one being shorter.
            Grow(cos * 42.5f, sin * 42.5f, degrees - 62, 14.5f - (i * 0.4f));
            Grow(cos * 41, sin * 41, degrees - 122, 11.5f - (i * 0.3f));
        }

        void Grow(float x, float y, float direction, float length) => canvas.At(x, y, direction, () => Leaf(
            canvas, metal, FormattableString.Invariant(
                $"M0 0Q{length * 0.45f} {length * -0.38f} {length} 0Q{length * 0.45f} {length * 0.38f} 0 0Z")));
    }

    /// <summary>Like those of a flying fish: ribs with a skin between them.</summary>
    static void Fins(SKCanvas canvas, Metal metal)
    {
        // Four outer corners of the skin, (50, -36), (54, -17), (52, 1) and (47, 16), are also the
        // ends of the ribs below, so change them together.
        const string skin = "M20 28Q32 33 39 27Q37 20 47 16Q42 9 52 1Q45 -5 54 -17Q45 -19 50 -36Q30 -32 20 -16Z";
        canvas.Draw(skin, metal.Fill(-36, 33));
        canvas.Draw(skin, Brushes.Line(0x000000, 0.8f, 0x70));
        foreach (var rib in new[] { "M20 0Q34 -12 50 -36", "M20 8Q38 0 54 -17", "M20 15Q38 12 52 1", "M20 21Q34 21 47 16" })
            canvas.Draw(rib, Brushes.Slope(-36, 33, metal.Light, metal.Light, metal.Middle).AsLine(1.8f));
    }

    static void Oars(SKCanvas canvas, Metal metal)
    {
        foreach (var (y, degrees) in new[] { (26f, 34f), (12f, 12f), (-2f, -10f), (-16f, -32f) })
        {
            canvas.At(20, y, degrees, () =>
            {
                canvas.Box(0, -1.3f, 24, 1.3f, 1.3f, metal.Sunken.Fill(-1.3f, 1.3f));
                // The blade begins at 18 and the shaft ends at 24, so the blade covers the shaft's
                // end and hides the joint.
                Leaf(canvas, metal, "M18 -1.6Q22 -4.6 33 -4.2Q35.5 0 33 4.2Q22 4.6 18 1.6Z");
            });
        }
    }

    /// <summary>The half of a wheel whose rim passes behind the corners of the frame.</summary>
    static void Handles(SKCanvas canvas, Metal metal)
    {
        // Sweeps half a turn from the top over the right; the mirrored pass closes the wheel. With
        // a width of 5 the rim lies between 40.5 and 45.5.
        canvas.DrawArc(new SKRect(-43, -43, 43, 43), -90, 180, false, metal.Pen(-43, 43, 5));
        for (var i = 0; i < 5; i++)
        {
            // Handles stand at 0, 45, 90, 135 and 180 degrees. The first and last lie on the
            // mirror axis and are painted in both passes, where they coincide because the shape is
            // symmetrical.
            canvas.At(0, 0, i * 45, () => Leaf(
                canvas, metal, "M-2.2 -40L-3 -47Q-3.6 -53 0 -55Q3.6 -53 3 -47L2.2 -40Z"));
        }
    }

    /// <summary>Three breakers that roll away from the portrait.</summary>
    static void Waves(SKCanvas canvas, Metal metal)
    {
        foreach (var (y, size) in new[] { (-16f, 0.8f), (6f, 0.95f), (30f, 1.12f) })
        {
            canvas.Save();
            canvas.Translate(22, y);
            // Scales after the move, so each breaker grows from its own place while the places
            // stay in field units.
            canvas.Scale(size);
            Leaf(canvas, metal, "M0 10Q16 10 17 -4Q18 -15 27 -14Q33 -12 31 -6Q28 -10 25 -7Q22 -2 29 4Q26 12 12 13Z");
            canvas.Restore();
        }
    }

    static void Leaf(SKCanvas canvas, Metal metal, string path)
    {
        // The slope from -5 to 6 lies in the piece's own coordinates and turns with it, so shapes
        // should lie around y = 0 to show all three tones. The outline comes second, or the fill
        // would cover its inner half.
        canvas.Draw(path, metal.Fill(-5, 6));
        canvas.Draw(path, Brushes.Line(0x000000, 0.7f, 0x58));
    }
}
