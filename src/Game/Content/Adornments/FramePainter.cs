/*
 * Paints a frame by splitting the drawing into form and metal, moving the origin to the field's
 * middle and calling the form's method, so that these measure from the portrait's middle, with y
 * growing downwards. Most square forms start from Border and the round ones from Ring, which lay a
 * shadow, clear the opening and put the metal around it; details follow on top. Clearing erases
 * what the canvas holds there, so nothing meant to stay may be painted on the opening before.
 * Along repeats a detail around a closed path.
 */
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>
/// Paints frames on a field of 112 × 112 whose middle half is the portrait. A drawing is a form and its metal, such as "rope gold".
/// </summary>
static class FramePainter
{
    public const float Field = 112;

    /// <summary>From the middle to the portrait's edge.</summary>
    const float Half = Field / 4;
    /// <summary>
    /// Radius of the opening in round frames. It is one less than Half, so the ring reaches a
    /// little over the portrait's edge where the two come closest.
    /// </summary>
    const float Disc = 27;

    public static void Paint(SKCanvas canvas, string drawing)
    {
        var (form, metal) = Read(drawing);
        // The move is not taken back here, so the caller's canvas keeps the new origin.
        canvas.Translate(Field / 2, Field / 2);
        switch (form)
        {
            case "border":
                Border(canvas, metal, 4);
                break;
            case "bolts":
                Border(canvas, metal, 5);
                Bolts(canvas, metal);
                break;
            case "rivets":
                Border(canvas, metal, 7);
                Rivets(canvas, metal);
                break;
            case "rope":
                Rope(canvas, metal);
                break;
            case "chain":
                Chain(canvas, metal);
                break;
            case "crown":
                Crown(canvas, metal);
                break;
            case "porthole":
                Porthole(canvas, metal);
                break;
            case "lifebuoy":
                Lifebuoy(canvas);
                break;
            case "helm":
                Helm(canvas, metal);
                break;
            case "compass":
                Compass(canvas, metal);
                break;
            default:
                throw new FormatException($"There is no frame \"{drawing}\".");
        }
    }

    /// <summary>
    /// "rope gold" gives rope and the metal gold, while a single word gets steel. With three words
    /// the whole text becomes the form, which Paint then refuses.
    /// </summary>
    internal static (string Form, Metal Metal) Read(string drawing) =>
        drawing.Split(' ') is [var form, var metal] ? (form, Metal.Of(metal)) : (drawing, Metal.Steel);

    static void Border(SKCanvas canvas, Metal metal, float thick)
    {
        var outer = Half + thick;
        // Cutting the opening out of the whole leaves only the rim for the metal, so the
        // portrait's place stays free.
        using (var whole = Outlines.Rounded(new SKRect(-outer, -outer, outer, outer), 2.5f))
        using (var opening = Outlines.Rounded(new SKRect(-Half, -Half, Half, Half), 0))
        using (var shape = whole.Op(opening, SKPathOp.Difference))
        {
            canvas.Shadow(whole, 2.5f, 0x70, 1.5f);
            // After the shadow, which fills the opening too, and before the metal. The brush is
            // shared by all frames, so it goes to DrawPath: this class's usual Draw would dispose
            // it.
            canvas.DrawPath(opening, clear);
            canvas.Draw(shape, metal.Fill(-outer, outer));
        }
        // Drawn half a unit inside the edge, so that a line one unit wide ends just where the
        // frame does.
        canvas.Box(-outer + 0.5f, -outer + 0.5f, outer - 0.5f, outer - 0.5f, 2.5f, metal.Pen(-outer, outer, 1));
        Lip(canvas);
    }

    /// <summary>The frame's shadow must not lie on the portrait.</summary>
    static readonly SKPaint clear = new() { BlendMode = SKBlendMode.Clear, IsAntialias = true };

    /// <summary>The dark line where the portrait lies below its frame.</summary>
    static void Lip(SKCanvas canvas) => canvas.Box(-Half, -Half, Half, Half, 0, Brushes.Line(0x000000, 1.2f, 0x80));

    /// <summary>
    /// Expects a border 5 thick, from 28 to 33. Around 30 with a radius of 5.6, the bolts stand out
    /// over both of its edges.
    /// </summary>
    static void Bolts(SKCanvas canvas, Metal metal)
    {
        foreach (var (x, y) in new[] { (-30f, -30f), (30f, -30f), (-30f, 30f), (30f, 30f) })
        {
            canvas.Disc(x, y, 5.6f, metal.Fill(y - 5.6f, y + 5.6f));
            canvas.Disc(x, y, 5.6f, Brushes.Line(0x000000, 0.7f, 0x60));
            canvas.Disc(x, y, 2.3f, Brushes.Plain(0x0A1524));
            canvas.Disc(x, y + 0.4f, 1.5f, Brushes.Plain(metal.Middle));
        }
    }

    /// <summary>
    /// Expects a border 7 thick, whose middle is at 31.5. Seven rivets stand on each side, 10.5
    /// apart, and the corners belong to two sides.
    /// </summary>
    static void Rivets(SKCanvas canvas, Metal metal)
    {
        for (var i = -3; i <= 3; i++)
        {
            foreach (var (x, y) in new[] { (i * 10.5f, -31.5f), (i * 10.5f, 31.5f), (-31.5f, i * 10.5f), (31.5f, i * 10.5f) })
            {
                canvas.Disc(x, y + 0.6f, 2, Brushes.Plain(0x000000, 0x90));
                canvas.Disc(x, y, 1.8f, metal.Fill(y - 1.8f, y + 3));
            }
        }
    }

    /// <summary>Strands lie across the way around the portrait, each lit on its upper side.</summary>
    static void Rope(SKCanvas canvas, Metal metal)
    {
        using var way = Outlines.Rounded(new SKRect(-31.5f, -31.5f, 31.5f, 31.5f), 5);
        // The dark core closes the gaps between the strands, so it has to come first.
        using (var core = Brushes.Line(0, 8.5f))
        {
            core.Color = Metal.Dim(metal.Dark, 0.5f);
            canvas.DrawPath(way, core);
        }
        Along(canvas, way, 58, (i, y) =>
        {
            // Falls from 1 at the top, where y is -31, to 0.58 at the bottom, where it is 31, as
            // if the light came from above.
            var light = 1 - ((y + 31) / 62 * 0.42f);
            canvas.RotateDegrees(-52);
            canvas.Box(-4.6f, -2, 4.6f, 2, 2, Brushes.Plain(Metal.Dim(metal.Middle, light)));
            canvas.Box(-3.7f, -1.6f, 2.9f, 0.1f, 0.8f, Brushes.Plain(Metal.Dim(metal.Light, light)));
        });
        Lip(canvas);
    }

    static void Chain(SKCanvas canvas, Metal metal)
    {
        Border(canvas, new Metal(0x22364A, 0x16263A, 0x0C1626), 7);
        using var way = Outlines.Rounded(new SKRect(-31.5f, -31.5f, 31.5f, 31.5f), 4);
        // Even links are open outlines and come first. The odd ones are laid over them in a second
        // pass and so seem to join them; in a single pass each even link would cover the end of
        // the odd one before it. The count must be even, or two links of one kind would meet where
        // the way closes.
        Along(canvas, way, 26, (i, _) =>
        {
            if (i % 2 == 0)
                canvas.Box(-6, -3.3f, 6, 3.3f, 3.3f, metal.Pen(-4, 4, 2.1f));
        });
        Along(canvas, way, 26, (i, _) =>
        {
            if (i % 2 == 1)
                canvas.Box(-5.6f, -1.4f, 5.6f, 1.4f, 1.4f, metal.Fill(-1.4f, 1.4f));
        });
    }

    static void Crown(SKCanvas canvas, Metal metal)
    {
        Border(canvas, metal, 5.5f);
        canvas.Box(-30.6f, -30.6f, 30.6f, 30.6f, 1, metal.Sunken.Pen(-31, 31, 1.6f));
        // The ornament is written for the right side only; a scale of -1 mirrors it to the left.
        foreach (var side in new[] { 1f, -1f })
        {
            canvas.Save();
            canvas.Scale(side, 1);
            canvas.Draw("M33 18Q42 25 37 34Q29 42 17 35L26 31Z", metal.Fill(18, 41));
            canvas.Draw("M33 18Q42 25 37 34Q29 42 17 35L26 31Z", Brushes.Line(0x000000, 0.7f, 0x60));
            canvas.Restore();
        }
        const string crown = "M-17 -30Q-12 -32 -11 -40Q-6 -36 -4.5 -41Q-2 -46 0 -47Q2 -46 4.5 -41Q6 -36 11 -40Q12 -32 17 -30L11 -27H-11Z";
        canvas.Draw(crown, metal.Fill(-47, -27));
        canvas.Draw(crown, Brushes.Line(0x000000, 0.7f, 0x70));
        canvas.Disc(0, -36, 3, Brushes.Slope(-39, -33, Brushes.Color(0xFF8A7A), Brushes.Color(0xC0221C)));
    }

    static void Porthole(SKCanvas canvas, Metal metal)
    {
        Ring(canvas, metal, 36);
        for (var i = 0; i < 8; i++)
        {
            // The half step puts the bolts at 22.5 degrees, 67.5 and so on, so none stands
            // straight above, below or beside the portrait.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.PI / 4);
            canvas.Disc(sin * 31.6f, (cos * 31.6f) + 0.6f, 2.5f, Brushes.Plain(0x000000, 0x80));
            canvas.Disc(sin * 31.6f, cos * 31.6f, 2.2f, metal.Fill((cos * 31.6f) - 2, (cos * 31.6f) + 4));
        }
    }

    static void Lifebuoy(SKCanvas canvas)
    {
        Ring(canvas, new Metal(0xFFFFFF, 0xE4E9ED, 0xA9B5C0), 37);
        for (var i = 0; i < 4; i++)
        {
            // Set up without AsLine, whose round caps would lengthen each band at both ends. With
            // a radius of 32 and a width of 10 it covers the ring exactly, from 27 to 37.
            using var band = Brushes.Slope(-34, 34, Brushes.Color(0xFF6A54), Brushes.Color(0xD0281E), Brushes.Color(0x8E1510));
            (band.Style, band.StrokeWidth) = (SKPaintStyle.Stroke, 10);
            // Runs from 28 to 62 degrees in the first quarter, so each band has its middle on a
            // diagonal.
            canvas.DrawArc(new SKRect(-32, -32, 32, 32), (i * 90) + 28, 34, false, band);
        }
        // The bands have covered part of the dark line that Ring drew at the opening, so it is
        // drawn again.
        canvas.Disc(0, 0, Disc, Brushes.Line(0x000000, 1.2f, 0x70));
    }

    static void Helm(SKCanvas canvas, Metal metal)
    {
        // The handles come before the ring, which then hides their inner ends: they begin at 32
        // and the ring reaches to 34.5.
        for (var i = 0; i < 8; i++)
        {
            canvas.At(0, 0, i * 45, () =>
            {
                const string handle = "M-2.4 -32L-3.4 -38Q-4.4 -44 0 -47Q4.4 -44 3.4 -38L2.4 -32Z";
                canvas.Draw(handle, metal.Fill(-47, -32));
                canvas.Draw(handle, Brushes.Line(0x000000, 0.7f, 0x60));
            });
        }
        Ring(canvas, metal, 34.5f);
        canvas.Disc(0, 0, 30.8f, metal.Sunken.Pen(-31, 31, 1.4f));
    }

    static void Compass(SKCanvas canvas, Metal metal)
    {
        Ring(canvas, metal, 36.5f);
        canvas.Disc(0, 0, 31.6f, Brushes.Line(0x0D2136, 5.4f));
        for (var i = 0; i < 32; i++)
        {
            // Every eighth of the 32 marks is wide and long, every fourth long, and the others
            // short: mark 4, at 45 degrees, is long but thin. Only the mark at the top is red.
            var isMain = i % 8 == 0;
            canvas.At(0, 0, i * 11.25f, () => canvas.Box(
                isMain ? -1.3f : -0.45f, -34, isMain ? 1.3f : 0.45f, i % 4 == 0 ? -29.4f : -31, 0.3f,
                isMain && i == 0 ? Brushes.Plain(0xF0503C) : Brushes.Plain(metal.Light)));
        }
        canvas.Draw("M0 -47L4.6 -35H-4.6Z", Brushes.Slope(-47, -35, Brushes.Color(0xFF8A6A), Brushes.Color(0xB02A1C)));
    }

    static void Ring(SKCanvas canvas, Metal metal, float outer)
    {
        using (var whole = Outlines.Circle(0, 0, outer))
            canvas.Shadow(whole, 2.5f, 0x70, 1.5f);
        // Takes the shadow off the portrait. DrawCircle leaves the shared brush alive, where Disc
        // would dispose it.
        canvas.DrawCircle(0, 0, Disc, clear);
        // One thick line makes the whole ring: with outer at 36 it runs along 31.5 and is 9 wide,
        // so it covers 27 to 36.
        canvas.Disc(0, 0, (outer + Disc) / 2, metal.Pen(-outer, outer, outer - Disc));
        canvas.Disc(0, 0, outer - 0.6f, metal.Pen(-outer, outer, 1.1f));
        canvas.Disc(0, 0, Disc, Brushes.Line(0x000000, 1.2f, 0x80));
    }

    /// <summary>Paints one thing after the other along a way, each turned into its direction.</summary>
    static void Along(SKCanvas canvas, SKPath way, int count, Action<int, float> paint)
    {
        // Measured as a closed way, so the places are evenly spread and the last one stands a step
        // before the first.
        using var measure = new SKPathMeasure(way, true);
        for (var i = 0; i < count; i++)
        {
            if (!measure.GetPositionAndTangent(measure.Length * i / count, out var at, out var along))
                continue;
            // The height is handed on because paint works around its own origin and could not tell
            // otherwise how high it stands, which Rope needs for its light.
            canvas.At(at.X, at.Y, MathF.Atan2(along.Y, along.X) * 180 / MathF.PI, () => paint(i, at.Y));
        }
    }
}
