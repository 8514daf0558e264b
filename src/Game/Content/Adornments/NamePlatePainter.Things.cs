/*
 * Draws the plates made of ship's materials and instruments, as further actions for Paint to
 * choose from. Each method lays a ground with Band over the full width and then adds details in
 * order, the later ones covering the earlier. Repeated details such as planks, rivets, portholes
 * and flags come from loops whose steps are fitted to a plate of 288 × 78, and the plate's clip
 * trims what runs over.
 */
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>What one finds on board: wood, metal, paper and instruments.</summary>
static partial class NamePlatePainter
{
    static void Planks(SKCanvas canvas)
    {
        for (var i = 0; i < 4; i++)
        {
            // Height is a float, so the planks start at 0, 19.5, 39 and 58.5 with nothing lost to
            // whole-number division.
            var top = i * Height / 4;
            Band(canvas, top, top + (Height / 4), i % 2 == 0 ? 0xB27A46u : 0x9C683Eu, 0x6E4526);
            canvas.Draw(
                FormattableString.Invariant($"M150 {top + 6}Q200 {top + 2} 288 {top + 8}M170 {top + 13}Q230 {top + 16} 288 {top + 12}"),
                Brushes.Line(0x5A3416, 0.8f, 0x70));
            canvas.Box(0, top + 18.5f, Width, top + 19.5f, 0, Brushes.Plain(0x2A180C));
            // The remainder staggers the joints at 168, 229, 190 and 251, all in the right part of
            // the plate.
            var joint = 168 + (i * 61 % 100);
            canvas.Box(joint, top, joint + 1, top + 18.5f, 0, Brushes.Plain(0x2A180C));
            // The joint is 1 wide, so -5 and +6 put both nails 5 from its nearer edge.
            foreach (var nail in new[] { joint - 5f, joint + 6f })
                canvas.Disc(nail, top + 9.5f, 1.3f, Brushes.Plain(0x2A180C, 0xC0));
        }
    }

    static void Steel(SKCanvas canvas)
    {
        Band(canvas, 0, Height, 0x7F95A8, 0x44586A, 0x2B3A47);
        canvas.Box(196, 0, 197.2f, Height, 0, Brushes.Plain(0x1C2833));
        canvas.Box(197.2f, 0, 198, Height, 0, Brushes.Plain(0x9DB2C4, 0x90));
        // Columns run from x 10 to 274, thirteen in all; Rivet shades each head around its own y,
        // so both rows look lit from above.
        for (var x = 10f; x < Width; x += 22)
        {
            Rivet(x, 6);
            Rivet(x, Height - 6);
        }

        void Rivet(float x, float y) => canvas.Disc(x, y, 2.1f, Slope(y - 2, y + 2, 0xEAF2F8, 0x4A5C6C));
    }

    static void Brass(SKCanvas canvas)
    {
        Band(canvas, 0, Height, 0xF6DA8E, 0xC9952F, 0x8A5F14, 0xB98528);
        canvas.Box(6, 6, Width - 6, Height - 6, 5, Brushes.Line(0x5E3F08, 1.4f));
        // Lies about 1 beside the dark line and is drawn after it, so the pair reads as a groove
        // with a lit edge.
        canvas.Box(7, 7.2f, Width - 7, Height - 5, 5, Brushes.Line(0xFFEDB8, 0.7f, 0xA0));
        // An engraved wind rose.
        for (var i = 0; i < 16; i++)
        {
            // The four main directions reach 30, the four between them 21 and the other eight 13.
            // So i = 2, at 45 degrees, gets 21 and i = 3, at 67.5 degrees, gets 13.
            var reach = i % 4 == 0 ? 30 : i % 2 == 0 ? 21 : 13;
            // Each point is two triangles that meet on its axis, one dark and one light, which
            // makes it look raised.
            canvas.At(206, 39, i * 22.5f, () => canvas.Draw(
                FormattableString.Invariant($"M0 0L2.8 -5L0 {-reach}Z"), Brushes.Plain(0x5E3F08, 0xC8)));
            canvas.At(206, 39, i * 22.5f, () => canvas.Draw(
                FormattableString.Invariant($"M0 0L-2.8 -5L0 {-reach}Z"), Brushes.Plain(0xFFEDB8, 0xA0)));
        }
    }

    /// <summary>A ship's side with its portholes, and the waterline below.</summary>
    static void Hull(SKCanvas canvas)
    {
        Band(canvas, 0, 56, 0x93A5B3, 0x5F7382);
        Band(canvas, 56, Height, 0xA8382C, 0x64170F);
        // Covers the seam at 56 where the two bands meet.
        canvas.Box(0, 54, Width, 57, 0, Brushes.Plain(0xE8EEF2));
        // Six portholes from x 122 to 282; the last spans 273 to 291 and is cut by the plate's
        // edge.
        for (var x = 122f; x < Width; x += 32)
        {
            canvas.Disc(x, 28, 9, Metal.Bronze.Fill(19, 37));
            // The glass is 2.6 smaller in radius than the bronze disc under it, and what remains
            // visible is the ring.
            canvas.Disc(x, 28, 6.4f, Slope(22, 35, 0x0D2136, 0xFFD982));
        }
    }

    /// <summary>Paint that hides where a ship begins and which way it sails.</summary>
    static void Dazzle(SKCanvas canvas)
    {
        Band(canvas, 0, Height, 0xDCE6EC, 0xA9BAC6);
        canvas.Draw("M96 0H128L170 78H132ZM150 0H190L176 40ZM212 0H232L196 78H180ZM250 0H288V22ZM240 78L288 34V60L262 78Z", Brushes.Plain(0x16222E));
        // These patches share slanting edges with the dark ones, so a corner moved in one path
        // must move in the other.
        canvas.Draw("M128 0H150L176 40L170 78ZM232 0H250L288 22V34L240 78H218Z", Brushes.Plain(0x2F7FA6));
        Band(canvas, 70, Height, 0x5A1A16, 0x3A0E0C);
    }

    static void Scroll(SKCanvas canvas)
    {
        Band(canvas, 0, Height, 0xF1E2BC, 0xD9BF8A, 0xB3925A);
        Band(canvas, 0, 9, 0x8A6A3A, 0xF6EACB, 0x9A7844);
        Band(canvas, Height - 9, Height, 0x8A6A3A, 0xF6EACB, 0x9A7844);
        canvas.Draw("M150 52Q176 24 206 44T276 26", Dashes(0x8E2A1E, 2.2f));
        canvas.Draw("M144 48L152 56M152 48L144 56", Brushes.Line(0x8E2A1E, 2.6f));
    }

    /// <summary>A coast with its depths, and the course that was laid past it.</summary>
    static void Chart(SKCanvas canvas)
    {
        Band(canvas, 0, Height, 0xBFE0EA, 0x8FC2D4);
        for (var x = 12f; x < Width; x += 23)
            canvas.Box(x, 0, x + 0.6f, Height, 0, Brushes.Plain(0x2B5E7A, 0x70));
        for (var y = 8f; y < Height; y += 23)
            canvas.Box(0, y, Width, y + 0.6f, 0, Brushes.Plain(0x2B5E7A, 0x70));
        // The wide line is centred on the coast and the land then covers its inner half, leaving
        // 4.5 of shallow water outside.
        canvas.Draw("M190 0Q196 14 212 16T232 32Q252 34 258 50T288 58V0Z", Brushes.Line(0x3F8AA8, 9, 0x70));
        canvas.Draw("M190 0Q196 14 212 16T232 32Q252 34 258 50T288 58V0Z", Slope(0, 58, 0xF4E2AE, 0xDDBE78));
        // Leaves out the closing part of the land's path, so the plate's upper and right edges get
        // no coastline.
        canvas.Draw("M190 0Q196 14 212 16T232 32Q252 34 258 50T288 58", Brushes.Line(0x6B4E1C, 1.3f));
        canvas.Draw("M130 66Q170 60 196 44T246 70", Dashes(0xB8302C, 2));
        canvas.Disc(196, 44, 3.4f, Brushes.Line(0xB8302C, 1.6f));
    }

    static void Sonar(SKCanvas canvas)
    {
        Band(canvas, 0, Height, 0x0A3A40, 0x06181F);
        // A sweep starts at the right and turns clockwise. It stays clear for 0.72 of the turn,
        // about 259 degrees, then brightens until it breaks off sharply on the horizontal line
        // drawn below.
        using (var sweep = new SKPaint
        {
            Shader = SKShader.CreateSweepGradient(
                new SKPoint(206, 39), [Brushes.Color(0x58F0B0, 0), Brushes.Color(0x58F0B0, 0), Brushes.Color(0x58F0B0, 0x90)], [0, 0.72f, 1]),
        })
            canvas.DrawCircle(206, 39, 80, sweep);
        // Radii run from 16 to 80, the last equal to the sweep's circle, while alpha falls from
        // 182 to 78. Rings wider than 39 leave the plate above and below.
        for (var i = 1; i < 6; i++)
            canvas.Disc(206, 39, i * 16, Brushes.Line(0x58F0B0, 1.1f, (byte)(0xD0 - (i * 26))));
        canvas.Draw("M126 39H288M206 0V78", Brushes.Line(0x58F0B0, 0.8f, 0x70));
        foreach (var (x, y) in new[] { (232f, 22f), (184f, 58f), (262f, 50f) })
        {
            Glow(canvas, x, y, 8, 0x9CFFD8, 0xC0);
            canvas.Disc(x, y, 2, Brushes.Plain(0xE0FFF2));
        }
    }

    /// <summary>A hoist of flags between two ropes.</summary>
    static void Signals(SKCanvas canvas)
    {
        Band(canvas, 0, Height, 0x5FB0DC, 0x2C6F9E);
        canvas.Draw("M90 10Q190 22 288 6M90 66Q190 76 288 62", Brushes.Line(0xF4E8CC, 1.6f));
        string[] flags = ["h 1f4f9f ffffff 1f4f9f", "v f2c230 1f2a6a", "f ffffff;X d0303c 9", "f d0303c;p f2c230 M0,0L60,40H0Z", "f 1f4f9f;r ffffff 15 10 30 20;r d0303c 23 15 14 10", "v 1a1a1a ffffff"];
        for (var i = 0; i < flags.Length; i++)
        {
            canvas.Save();
            // Flags are 60 × 0.43 = 25.8 wide, which leaves gaps of 3.7, and the sixth ends at
            // 285.3; a seventh would start beyond the plate. The middle two hang 2 lower, as the
            // upper rope sags there.
            canvas.Translate(112 + (i * 29.5f), 20 + (i is 2 or 3 ? 2 : 0));
            canvas.Scale(0.43f, 0.95f);
            FlagPainter.Paint(canvas, flags[i]);
            // Drawn under the same scale as the flag, so it shades exactly the 60 × 40 field from
            // light to dark.
            canvas.Draw("M0 0H60V40H0Z", Brushes.Slope(0, 40, SKColors.White.WithAlpha(0x30), SKColors.Black.WithAlpha(0x38)));
            canvas.Restore();
        }
    }
}
