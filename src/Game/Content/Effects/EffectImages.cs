using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>The small pictures of which fire, smoke and spray are made, worked out once.</summary>
static class EffectImages
{
    const int Side = 64;

    /// <summary>A soft round light.</summary>
    public static Image Glow => Get(nameof(Glow), static (at, _) => MathF.Pow(Math.Max(0, 1 - at.Length()), 2));

    /// <summary>A ragged cloud.</summary>
    public static Image Puff => Get(nameof(Puff), static (at, rough) => Smooth(0.98f - (at.Length() * 1.06f) + ((rough - 0.5f) * 0.62f)));

    /// <summary>A thin ring, sharper outside than inside.</summary>
    public static Image Ring =>
        Get(nameof(Ring), static (at, _) => Smooth(1 - MathF.Abs((at.Length() - 0.84f) / (at.Length() < 0.84f ? 0.26f : 0.12f))));

    /// <summary>A bright core with a short halo, for sparks and drops.</summary>
    public static Image Spark => Get(nameof(Spark), static (at, _) => Smooth((0.9f - at.Length()) * 1.8f));

    static Image Get(string name, Func<Vector2, float, float> opacity) => Host.Current.Assets.GetOrMake($"Effects/{name}", () => Draw(opacity));

    static Image Draw(Func<Vector2, float, float> opacity)
    {
        var bitmap = new Bitmap(Side, Side);
        for (var y = 0; y < Side; y++)
        {
            for (var x = 0; x < Side; x++)
            {
                var at = new Vector2(x + 0.5f, y + 0.5f) / (Side / 2f) - Vector2.One;
                bitmap.Pixels.Slice(((y * Side) + x) * 4, 4).Fill((byte)(Math.Clamp(opacity(at, Rough(at)), 0, 1) * 255));
            }
        }
        return new PixelImage(bitmap);
    }

    /// <summary>Crossing waves that look like chance but come out the same each time, from 0 to 1.</summary>
    static float Rough(Vector2 at) =>
        0.5f + (0.17f * MathF.Sin((at.X * 5.1f) + (at.Y * 2.3f) + 0.7f)) + (0.15f * MathF.Sin((at.X * -3.7f) + (at.Y * 6.1f) + 2.1f)) +
        (0.11f * MathF.Sin((at.X * 9.3f) + (at.Y * 7.7f) + 4)) + (0.07f * MathF.Sin((at.X * -14) + (at.Y * 12.5f)));

    static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - (2 * t));
    }
}
