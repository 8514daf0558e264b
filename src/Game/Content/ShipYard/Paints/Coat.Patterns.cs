/*
 * Makes the coats that the table of families offers, one method for each kind of pattern. A maker
 * turns its colours into vectors once and hands Coat a function that gives the colour for a place
 * along and across the ship. That function runs for single places and keeps nothing between calls,
 * so all irregularity comes from Random and Noise, which depend on the place alone. The same coat
 * thus looks the same whenever it is painted, and a changed constant in either helper alters every
 * pattern that uses them.
 */
using System.Numerics;

namespace Quarvel.Corvane;

public sealed partial record Coat
{
    static Coat Plain(string color)
    {
        var tone = Tone(color);
        return new Coat(Rgba.Parse(color), (_, _) => tone);
    }

    /// <summary>Two lines over the deck and one around the hull, wide enough for a board.</summary>
    static Coat Lined(string ground, string line)
    {
        var (main, second) = (Tone(ground), Tone(line));
        // The distance from the middle line counts, so each range gives a line on both sides: -0.1
        // and 0.1 both fall into the first. The line's colour also becomes the coat's second
        // colour and its trim.
        return Of(ground, (_, across) => MathF.Abs(across) is (> 0.07f and < 0.145f) or (> 0.36f and < 0.42f) ? second : main) with
        {
            Second = Rgba.Parse(line),
            Trim = Rgba.Parse(line),
        };
    }

    /// <summary>Grey steel after a winter at sea: darker towards the water, with rust below the deck.</summary>
    static Coat Weathered(string steel, string low, string rust)
    {
        var (main, dark, red) = (Tone(steel), Tone(low), Tone(rust));
        return Of(steel, (along, across) =>
        {
            // Goes from 0 at 0.3 from the middle line to 1 at about 0.467, which is where deck
            // turns into side.
            var side = Math.Clamp((MathF.Abs(across) - 0.3f) * 6, 0, 1);
            // Noise changes quickly along the ship and slowly across it, which draws the rust out
            // into streaks running down the side. Only values above 0.62 show: 0.8 gives 0.396,
            // used in full low on the side and at 0.35 of that on deck.
            var streak = Math.Max(0, Noise(along * 16, across * 1.5f) - 0.62f) * 2.2f;
            var worn = 0.92f + (0.16f * Noise(along * 5, across * 5));
            return Vector3.Lerp(Vector3.Lerp(main, dark, side * 0.8f), red, streak * (0.35f + (0.65f * side))) * worn;
        });
    }

    /// <summary>Fields of bands that run against each other, so that nobody can tell where the ship is heading.</summary>
    static Coat Dazzle(string light, string dark, string third, float shift = 0, float lean = 1)
    {
        var (white, black, color) = (Tone(light), Tone(dark), Tone(third));
        return Of(light, (along, across) =>
        {
            // Adding 10 keeps field and band above zero over a ship's length; the remainder of a
            // negative number is negative in C# and would land in the last case of the switches. A
            // lean of -1 mirrors the pattern.
            var (u, v) = (along + shift + 10, across * lean);
            var field = (int)MathF.Floor((u + (v * 0.35f)) / 0.92f);
            var slant = (field & 1) == 0 ? 1.15f : -0.95f;
            var width = (field % 3) switch { 0 => 0.30f, 1 => 0.22f, _ => 0.36f };
            var band = (int)MathF.Floor((u + (v * slant) + (field * 0.13f)) / width);
            // The third colour appears only in even fields; odd ones show white instead. At 0, 0
            // without shift, field is 10, band is 51, and 61 % 3 = 1 gives white.
            return ((band + field) % 3) switch { 0 => black, 1 => white, _ => (field & 1) == 0 ? color : white };
        });
    }

    /// <summary>
    /// One sine makes stripes about 0.3 apart along the ship, and the sines inside it bend them and
    /// vary their width.
    /// </summary>
    static Coat Zebra(string light, string dark)
    {
        var (white, black) = (Tone(light), Tone(dark));
        return Of(light, (along, across) =>
            MathF.Sin((along * 21) + (MathF.Sin((across * 9) + along) * 1.5f) + (MathF.Sin(along * 4) * 1.2f)) > 0.05f ? white : black);
    }

    static Coat Blots(string ground, string dark, string light, float shift = 0)
    {
        var (main, low, high) = (Tone(ground), Tone(dark), Tone(light));
        return Of(ground, (along, across) =>
        {
            var (u, v) = (along + shift, across);
            var a = MathF.Sin((u * 5.1f) + (MathF.Sin(v * 7) * 1.2f)) + MathF.Sin((v * 9.3f) + (u * 2.7f)) + (0.5f * MathF.Sin((u * 13) - (v * 11)));
            var b = MathF.Sin((u * 4.3f) + 2 + (MathF.Sin((v * 6) + 1) * 1.4f)) + MathF.Sin((v * 8.1f) - (u * 3.9f) + 4);
            // Two separate sums of waves decide, and the dark one is asked first: where both pass
            // their limits, dark covers light.
            return a > 0.75f ? low : b > 0.85f ? high : main;
        });
    }

    /// <summary>Sharp shards, each where one of scattered points is nearest.</summary>
    static Coat Splinter(string ground, string dark, string light)
    {
        Vector3[] tones = [Tone(ground), Tone(dark), Tone(light)];
        return Of(ground, (along, across) =>
        {
            const float size = 0.36f;
            // Cells are about 0.61 long and 0.36 wide, and slanted, so that the shards lie askew
            // to the ship.
            var (u, v) = ((along + (across * 0.6f)) / size / 1.7f, across / size);
            var (column, row) = ((int)MathF.Floor(u), (int)MathF.Floor(v));
            var (nearest, tone) = (float.MaxValue, 0);
            // Each cell holds one point, but the nearest may lie in a neighbouring cell, so all
            // nine around the place are compared.
            for (var i = column - 1; i <= column + 1; i++)
            {
                for (var j = row - 1; j <= row + 1; j++)
                {
                    // Adding the two distances, instead of taking the straight line, gives the
                    // shards their angular edges.
                    var far = MathF.Abs(i + Random(i, j) - u) + MathF.Abs(j + Random(j, i + 7) - v);
                    if (far < nearest)
                        (nearest, tone) = (far, (int)(Random(i + 3, j + 5) * 3));
                }
            }
            return tones[tone];
        });
    }

    static Coat Pixels(string ground, string dark, string light, int shift = 0)
    {
        var (main, low, high) = (Tone(ground), Tone(dark), Tone(light));
        return Of(ground, (along, across) =>
        {
            const float pixel = 0.085f;
            var (u, v) = (MathF.Floor(along / pixel) + shift, MathF.Floor(across / pixel));
            // Smooth noise forms the patches and a fifth of chance for each pixel frays their
            // edges: 0.7 and 0.5 give 0.66, which is light. Both use the rounded u and v, so a
            // pixel has one colour throughout.
            var level = (Noise(u * 0.33f, v * 0.45f) * 0.8f) + (Random((int)u, (int)v) * 0.2f);
            return level < 0.38f ? low : level > 0.62f ? high : main;
        });
    }

    /// <summary>Polished metal mirrors the sky in long bands.</summary>
    static Coat Brushed(string color)
    {
        var tone = Tone(color);
        return Of(color, (along, across) =>
        {
            // The fourth power narrows the bright bands: halfway up the wave only 0.0625 is left.
            var shine = MathF.Pow(0.5f + (0.5f * MathF.Sin((along * 5.2f) + (across * 4))), 4);
            var grain = 0.94f + (0.12f * Noise(along * 3, across * 60));
            return Vector3.Lerp(tone * 0.82f * grain, Vector3.One, shine * 0.62f);
        });
    }

    static Coat Flowers(string ground, string petals, string heart, int leaves = 5, float distance = 0.26f)
    {
        var (main, leaf, middle) = (Tone(ground), Tone(petals), Tone(heart));
        return Of(ground, (along, across) =>
        {
            var row = MathF.Floor(across / distance);
            // Every row is moved by half a distance against the last. Around measures from the
            // middle of a cell: at 0.3 with distance 0.26 it gives -0.09.
            var x = Around(along + (row * distance / 2));
            var y = Around(across);
            var far = MathF.Sqrt((x * x) + (y * y)) / distance;
            // The radius swings between 0.19 and 0.39 of the distance. It must stay below 0.5, or
            // the cell's edge would cut the petals. A whole number of leaves lets the outline
            // close where the angle jumps from pi to -pi.
            var petal = 0.29f + (0.1f * MathF.Cos(leaves * (MathF.Atan2(y, x) + row)));
            return far < 0.11f ? middle : far < petal ? leaf : main;
        });

        float Around(float at) => at - (MathF.Floor(at / distance) * distance) - (distance / 2);
    }

    /// <summary>Plates with dark seams and bright rivets, each rolled from another piece.</summary>
    static Coat Plated(string plate, string seam, string rivet)
    {
        var (main, dark, bright) = (Tone(plate), Tone(seam), Tone(rivet));
        return Of(plate, (along, across) =>
        {
            const float length = 0.42f, width = 0.21f;
            var row = MathF.Floor(across / width);
            // Half a plate of shift in each row staggers the joints as in brickwork.
            var (u, v) = (((along + 20) / length) + (row * 0.5f), (across / width) - row);
            var column = MathF.Floor(u);
            u -= column;
            var (toEnd, toSide) = (Math.Min(u, 1 - u) * length, Math.Min(v, 1 - v) * width);
            if (Math.Min(toEnd, toSide) < 0.012f)
                return dark;
            // Distances to the nearest edges are the same at all four corners, so this one test
            // sets a rivet in each.
            var (dx, dy) = (toEnd - 0.035f, toSide - 0.035f);
            if ((dx * dx) + (dy * dy) < 0.00016f)
                return bright;
            var age = Noise(along * 6, across * 9);
            return Vector3.Lerp(main, dark, Math.Max(0, age - 0.55f) * 1.1f) * (0.86f + (0.28f * Random((int)column, (int)row)));
        });
    }

    static Coat Planked(string color)
    {
        var tone = Tone(color);
        return Of(color, (along, across) =>
        {
            const float width = 0.075f;
            var plank = MathF.Floor(across / width);
            // Each plank starts its joints elsewhere. Adding 20 keeps the value positive, since a
            // negative remainder would pass the seam test below and darken the plank.
            var joint = along + (Random((int)plank, 3) * 1.3f) + 20;
            var isSeam = across - (plank * width) < 0.009f || joint % 1.3f < 0.012f;
            var grain = MathF.Sin((across * 190) + (Noise(along * 2.4f, plank * 5) * 9));
            var piece = Random((int)plank, (int)(joint / 1.3f));
            return tone * (isSeam ? 0.55f : 0.84f + (0.26f * piece) + (0.06f * grain));
        });
    }

    static Coat Of(string main, Func<float, float, Vector3> pattern) => new(Rgba.Parse(main), pattern);

    /// <summary>
    /// Leaves out the fourth component, so that patterns can mix and scale colours as plain
    /// vectors.
    /// </summary>
    static Vector3 Tone(string color) => Rgba.Parse(color) is var (red, green, blue, _) ? new Vector3(red, green, blue) : default;

    /// <summary>The same number from 0 to 1 for the same place, always.</summary>
    static float Random(int x, int y)
    {
        // The products are meant to overflow and wrap around; checked arithmetic would throw here.
        var mixed = (uint)((x * 374761393) + (y * 668265263));
        mixed = (mixed ^ (mixed >> 13)) * 1274126177;
        return ((mixed ^ (mixed >> 16)) & 0xFFFF) / 65535f;
    }

    /// <summary>Changes smoothly from one whole number to the next.</summary>
    static float Noise(float x, float y)
    {
        // Rounds down and not towards zero, so -0.3 belongs to column -1 with 0.7 of the way gone,
        // and the noise runs on evenly through zero.
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (u, v) = (Smooth(x - column), Smooth(y - row));
        return float.Lerp(
            float.Lerp(Random(column, row), Random(column + 1, row), u), float.Lerp(Random(column, row + 1), Random(column + 1, row + 1), u), v);

        static float Smooth(float t) => t * t * (3 - (2 * t));
    }
}
