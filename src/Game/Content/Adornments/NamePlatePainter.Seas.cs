/*
 * Draws the sea and sky pictures for name plates; each scene is one of the actions that Paint
 * picks by name. A scene builds its picture from back to front with Band, Glow and paths, and
 * later shapes hide parts of earlier ones, so the order of calls is part of the picture. Sail and
 * Gleam serve the scenes that need a ship or a light on the water. Scattered rain, fish and stars
 * come from remainders of the loop counter, not from chance, so a plate looks the same at each
 * painting.
 */
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>What one sees from board.</summary>
static partial class NamePlatePainter
{
    /// <summary>A ship against the light, 52 wide, standing on the water at (0, 0).</summary>
    const string Ship = "M0 0L-3 -4.500H8V-7H12V-9.500H15V-13H17V-17H18.500V-13H21V-10.500H25V-7.500H30V-9.500H33V-7H38V-4.500H51L47 0Z";

    /// <summary>
    /// Moves before it scales, so x and y stay in plate units while the ship grows from its
    /// waterline. In Fleet, size 1.25 at (180, 64) puts the hull between x 176.25 and 243.75 and
    /// the mast top at y 42.75.
    /// </summary>
    static void Sail(SKCanvas canvas, float x, float y, float size, uint rgb)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        canvas.Draw(Ship, Brushes.Plain(rgb));
        canvas.Restore();
    }

    /// <summary>The way of light on the water below a sun or a moon.</summary>
    static void Gleam(SKCanvas canvas, float x, float top, uint rgb)
    {
        // Stripes follow every 3.1 down to the lower edge: a top of 57 gives seven, a top of 54
        // gives eight.
        for (var i = 0; top + (i * 3.1f) < Height; i++)
        {
            // Half the width shrinks to 7.6 at i = 7, the last stripe the scenes reach. It would
            // turn negative at i = 10, so a horizon much higher on the plate needs a gentler step.
            var half = 30 - (i * 3.2f);
            // The remainders by 2 and 3 pull in the left and right ends out of step, which makes
            // the edge ragged. At i = 7 both are 5, leaving a stripe from x - 2.6 to x + 2.6.
            canvas.Box(
                x - half + (i % 2 * 5), top + 2 + (i * 3.1f), x + half - (i % 3 * 5), top + 3.3f + (i * 3.1f), 0.6f,
                Brushes.Plain(rgb, (byte)Math.Max(0x20, 0xE0 - (i * 26))));
        }
    }

    static void Moon(SKCanvas canvas)
    {
        Band(canvas, 0, 57, 0x0D2140, 0x2A6390, 0x8FC6D8);
        Glow(canvas, 257, 38, 96, 0xFFF3CF, 0xC0);
        canvas.Disc(257, 38, 29, Slope(9, 67, 0xFFFDF0, 0xF2DFAA));
        canvas.Draw("M176 17Q196 11 214 15T252 13T292 17Q262 22 244 19T206 21Z", Brushes.Plain(0x24557C, 0xA0));
        // The water comes after the glow, which reaches over the whole plate, and cuts it off at
        // the horizon. Gleam shares the moon's x and this band's top, so the three must move
        // together.
        Band(canvas, 57, Height, 0x3A7FA6, 0x123556, 0x081A30);
        Gleam(canvas, 257, 57, 0xFFF1C4);
        Sail(canvas, 178, 59, 1, 0x0A1A2E);
    }

    static void Dusk(SKCanvas canvas)
    {
        Band(canvas, 0, 54, 0x3A1748, 0xB83A3C, 0xF8B24E);
        Glow(canvas, 218, 54, 70, 0xFFE39A, 0xD0);
        // The centre lies on the horizon at 54, and the sea band drawn later covers the lower
        // half, which leaves a setting sun.
        canvas.Disc(218, 54, 17, Brushes.Plain(0xFFEDB0));
        foreach (var (y, x) in new[] { (14f, 150f), (24f, 214f), (33f, 168f) })
            canvas.Box(x, y, x + 66, y + 3, 1.5f, Brushes.Plain(0x5A1E48, 0x80));
        Band(canvas, 54, Height, 0xC2493E, 0x5A2048, 0x1C1230);
        Gleam(canvas, 218, 54, 0xFFD98A);
    }

    static void Surf(SKCanvas canvas)
    {
        Band(canvas, 0, Height, 0x9FE6F2, 0x3FA6C6);
        // Rows run from far to near. Each is filled down to the lower edge, so the next one covers
        // its foot.
        foreach (var (y, top, bottom) in new[] { (20f, 0x3CAFCCu, 0x1F7FA6u), (38f, 0x2590B4u, 0x14608Au), (57f, 0x156C96u, 0x0C3F66u) })
        {
            // Each T mirrors the last control point, so crests and troughs alternate every 36. A
            // control point 12 above the ends lifts the curve by half of that, which is why the
            // fill's slope starts at y - 6. The open path serves twice: closed for the water, open
            // for the foam, so that no foam runs along the plate's edges.
            var crest = FormattableString.Invariant($"M0 {y}Q18 {y - 12} 36 {y}T72 {y}T108 {y}T144 {y}T180 {y}T216 {y}T252 {y}T288 {y}");
            canvas.Save();
            canvas.Translate(y % 19 * -1.6f, 0);
            // Stretching carries the crest to about x 321, past the right edge even after the
            // shift to the left.
            canvas.Scale(1.12f, 1);
            canvas.Draw(crest + "V78H0Z", Slope(y - 6, Height, top, bottom));
            canvas.Draw(crest, Brushes.Line(0xFFFFFF, 2.2f, 0xD8));
            canvas.Restore();
        }
    }

    static void Ice(SKCanvas canvas)
    {
        Band(canvas, 0, 50, 0x6FB6DC, 0xD8F2FA);
        canvas.Draw("M120 52L146 26L158 34L176 10L196 30L206 24L226 52Z", Slope(10, 52, 0xFFFFFF, 0xA8D8EC));
        // The shaded sides reuse corners of the ridge above, so a peak that moves must move in
        // both paths.
        canvas.Draw("M176 10L184 32L172 52H226L206 24L196 30Z", Brushes.Plain(0x5FA3C6, 0x90));
        canvas.Draw("M222 52L246 20L262 32L288 14V52Z", Slope(14, 52, 0xF4FCFF, 0x8FC6DE));
        canvas.Draw("M246 20L252 38L244 52H288V30L262 32Z", Brushes.Plain(0x5FA3C6, 0x80));
        // Starts at 50 while the mountains reach down to 52, so the water overlaps their feet and
        // leaves no gap.
        Band(canvas, 50, Height, 0x2F86AE, 0x0F3F62);
        canvas.Draw("M112 60L150 57L172 61L160 66H122ZM190 68L232 63L262 68L244 74H200ZM250 58L288 55V62L262 62Z", Brushes.Plain(0xEAF8FD));
    }

    static void Storm(SKCanvas canvas)
    {
        Band(canvas, 0, 66, 0x10151F, 0x3A4658, 0x6A7A8C);
        Glow(canvas, 212, 26, 60, 0xBFD4FF, 0xB0);
        canvas.Draw("M216 6L203 28H212L198 54L228 24H217L230 6Z", Slope(6, 54, 0xFFFFFF, 0xFFE88A));
        // The clouds follow the lightning and hide its upper end.
        canvas.Draw("M120 14Q132 2 150 9Q168 -4 188 8Q206 -2 224 8Q246 -2 262 9Q278 4 288 12V0H120Z", Brushes.Plain(0x1B2230));
        for (var i = 0; i < 26; i++)
        {
            // Steps of 37 and 23 share no factor with 178 and 44, so the drops spread without
            // repeating a place. For i = 5 this gives x = 110 + 7 and y = 10 + 27.
            var (x, y) = (110 + (i * 37 % 178), 10 + (i * 23 % 44));
            canvas.Draw(FormattableString.Invariant($"M{x} {y}L{x - 4} {y + 11}"), Brushes.Line(0xC4D4E4, 0.7f, 0x70));
        }
        canvas.Draw("M0 62Q30 48 60 60T120 58T180 60T240 56T288 60V78H0Z", Slope(50, Height, 0x3F5A70, 0x101C2A));
        canvas.Draw("M0 62Q30 48 60 60T120 58T180 60T240 56T288 60", Brushes.Line(0xDCE8F0, 1.8f, 0xB0));
    }

    /// <summary>Light falls from the surface onto those who live below.</summary>
    static void Deep(SKCanvas canvas)
    {
        Band(canvas, 0, Height, 0x2FA6BE, 0x0F4F78, 0x061A36);
        foreach (var ray in new[] { "M150 0H166L138 78H98Z", "M196 0H220L206 78H166Z", "M246 0H262L274 78H236Z" })
            canvas.Draw(ray, Brushes.Slope(0, Height, Brushes.Color(0xCFFAFF, 0x70), Brushes.Color(0xCFFAFF, 0)));
        // A whale, and a shoal that makes way for it.
        canvas.Draw("M158 42Q178 26 206 33Q222 37 232 34L242 26Q243 34 238 38Q244 42 246 49Q236 47 230 42Q206 56 180 51Q164 49 158 42Z", Brushes.Plain(0x05243F));
        for (var i = 0; i < 9; i++)
        {
            // Places fall in x 252 to 285 and y 14 to 65; i = 5 lands at (283, 47), where the
            // plate's clip cuts off the fish's end.
            canvas.At(252 + (i * 13 % 34), 14 + (i * 17 % 52), 0, () => canvas.Draw(
                "M0 0Q3 -2.4 7 0L9.5 -2V2L7 0Q3 2.4 0 0Z", Brushes.Plain(0xFFC86A, 0xD0)));
        }
    }

    static void Lighthouse(SKCanvas canvas)
    {
        Band(canvas, 0, 60, 0x0B1533, 0x24386A, 0x4A5F92);
        // Slope only shades from top to bottom, so this sideways fade needs its own shader. It is
        // fully clear at x 90, and Clamp keeps it clear beyond, so the beam's blunt end at x 60
        // stays unseen.
        using (var fading = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(
                new SKPoint(214, 0), new SKPoint(90, 0), [Brushes.Color(0xFFEFB0, 0x90), Brushes.Color(0xFFEFB0, 0)], SKShaderTileMode.Clamp),
        })
        using (var beam = SKPath.ParseSvgPathData("M214 20L60 0V44Z"))
            canvas.DrawPath(beam, fading);
        canvas.Draw("M214 20L288 2V38Z", Brushes.Plain(0xFFEFB0, 0x90));
        Glow(canvas, 214, 20, 34, 0xFFF2C0, 0xF0);
        Band(canvas, 60, Height, 0x1F3F6E, 0x0A1730);
        canvas.Draw("M184 66Q196 54 212 56Q234 54 250 66Z", Brushes.Plain(0x141A26));
        canvas.Draw("M209 25H219L223 58H205Z", Slope(24, 58, 0xFFFFFF, 0xB8C4D2));
        canvas.Draw("M208.2 32H219.900L220.7 39H207.400ZM206.5 46H221.600L222.4 53H205.700Z", Brushes.Plain(0xC8302C));
        canvas.Draw("M208 25V16L214 11L220 16V25Z", Brushes.Plain(0x1B2230));
        canvas.Disc(214, 20, 3.4f, Brushes.Plain(0xFFFBE2));
    }

    static void Fleet(SKCanvas canvas)
    {
        Band(canvas, 0, 56, 0xC9781E, 0xF5B83E, 0xFFF0B4);
        Glow(canvas, 214, 50, 90, 0xFFFFFF, 0xD0);
        canvas.Disc(214, 48, 20, Brushes.Plain(0xFFFCEB));
        Band(canvas, 56, Height, 0xE8A030, 0x9A5A12, 0x4A2806);
        Gleam(canvas, 214, 56, 0xFFF6D0);
        Sail(canvas, 128, 57, 0.6f, 0x7A4610);
        Sail(canvas, 250, 57, 0.62f, 0x7A4610);
        Sail(canvas, 180, 64, 1.25f, 0x3A2006);
    }

    /// <summary>The cross by which one finds the south.</summary>
    static void Stars(SKCanvas canvas)
    {
        Band(canvas, 0, Height, 0x0A0F2E, 0x1F2A66, 0x3F3F8A);
        canvas.At(210, 36, -24, () => canvas.Box(-130, -15, 130, 15, 15, Brushes.Plain(0xA8B4FF, 0x30)));
        canvas.At(210, 36, -24, () => canvas.Box(-120, -7, 120, 7, 7, Brushes.Plain(0xD8DCFF, 0x30)));
        // Gives x 104 to 287, y 0 to 76, radius 0.5 to 1.25 and alpha 0x60 to 0xD0. For i = 3 that
        // is (121, 46), radius 1.25, alpha 0xB4.
        for (var i = 0; i < 60; i++)
            canvas.Disc(104 + (i * 67 % 184), i * 41 % 77, 0.5f + (i % 4 * 0.25f), Brushes.Plain(0xFFFFFF, (byte)(0x60 + (i % 5 * 0x1C))));
        (float X, float Y, float Size)[] cross = [(206, 12, 4.2f), (214, 66, 4.6f), (184, 34, 3.8f), (232, 38, 3.8f), (222, 50, 2.4f)];
        canvas.Draw("M206 12L214 66M184 34L232 38", Dashes(0x9FB4FF, 0.8f, 0xB0));
        foreach (var (x, y, size) in cross)
        {
            Glow(canvas, x, y, size * 3, 0xC8D4FF, 0xB0);
            // Four tips lie at the full size and four notches at a quarter of it: 4.2 puts the
            // notches 1.05 off on both axes. Path data needs a decimal point, hence the invariant
            // format.
            canvas.At(x, y, 0, () => canvas.Draw(
                FormattableString.Invariant($"M0 {-size}L{size / 4} {-size / 4}L{size} 0L{size / 4} {size / 4}L0 {size}L{-size / 4} {size / 4}L{-size} 0L{-size / 4} {-size / 4}Z"),
                Brushes.Plain(0xFFFFFF)));
        }
    }
}
