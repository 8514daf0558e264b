using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// A tile of waves that repeats without a seam. What the light does is worked out here once, not for each pixel of each frame:
/// how bright the water is in red, how it glints in green; its height stands in blue.
/// </summary>
static class WaveTile
{
    const int Side = 512;

    /// <summary>Long swells from one side with smaller waves across them. Whole counts of crests for a tile make it seamless.</summary>
    static readonly (int X, int Y, float Height, float Phase)[] waves =
    [
        (1, 3, 1.0f, 0.4f), (2, 4, 0.8f, 2.1f), (-1, 5, 0.6f, 4.4f), (3, 7, 0.5f, 1.2f), (-3, 8, 0.42f, 5.0f), (5, 9, 0.36f, 3.3f),
        (-6, 11, 0.28f, 0.9f), (8, 10, 0.26f, 2.7f), (4, 15, 0.22f, 5.8f), (-9, 14, 0.19f, 1.7f), (12, 13, 0.16f, 4.0f), (-4, 21, 0.15f, 3.0f),
        (15, 17, 0.12f, 0.2f), (-16, 19, 0.11f, 2.4f), (9, 27, 0.1f, 5.3f), (21, 18, 0.09f, 1.1f), (-22, 23, 0.08f, 3.9f), (13, 34, 0.07f, 0.6f),
    ];

    public static Image Make() => new BakedImage(Side, Side, Bake, isSlow: false) { Repeats = true, IsDense = true };

    static Bitmap Bake()
    {
        var bitmap = Bitmap.Borrow(Side, Side);
        var rows = new byte[Side][];
        Parallel.For(0, Side, y => rows[y] = Row(y));
        for (var y = 0; y < Side; y++)
            rows[y].CopyTo(bitmap.Pixels[(y * Side * 4)..]);
        return bitmap;
    }

    static byte[] Row(int y)
    {
        var sums = new Vector3[Side];
        foreach (var wave in waves)
        {
            // Each pixel turns the wave on by the same angle, which is much cheaper than to ask for its sine again.
            var (turnSin, turnCos) = MathF.SinCos(wave.X * MathF.Tau / Side);
            var (sin, cos) = MathF.SinCos((wave.Y * y * MathF.Tau / Side) + wave.Phase);
            for (var x = 0; x < Side; x++)
            {
                // Crests are sharper than troughs.
                sums[x] += wave.Height * new Vector3(cos * wave.X, cos * wave.Y, (sin * 0.8f) + (0.2f * sin * Math.Abs(sin)));
                (sin, cos) = ((sin * turnCos) + (cos * turnSin), (cos * turnCos) - (sin * turnSin));
            }
        }
        var row = new byte[Side * 4];
        for (var x = 0; x < Side; x++)
        {
            var (slopeX, slopeY, height) = (sums[x].X / 24, sums[x].Y / 24, sums[x].Z / 4);
            row[x * 4] = Pack((slopeY * 0.46f) + (height * 0.34f));
            row[(x * 4) + 1] = Pack((slopeY * 0.9f) + (slopeX * 0.4f));
            row[(x * 4) + 2] = Pack(height);
            row[(x * 4) + 3] = 255;
        }
        return row;
    }

    static byte Pack(float value) => (byte)Math.Clamp(127.5f + (value * 127.5f), 0, 255);
}
