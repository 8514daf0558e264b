using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>The light behind what has been won.</summary>
static class ShineImages
{
    const float Side = 256;
    const int Rays = 14;

    /// <summary>Beams that run out from the middle, each of its own width and length.</summary>
    public static Image Beams => Get(nameof(Beams), static canvas =>
    {
        const float middle = Side / 2;
        canvas.Translate(middle, middle);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, BlendMode = SKBlendMode.Plus, MaskFilter = blur };
        for (var i = 0; i < Rays; i++)
        {
            // Two steps that never meet look like chance.
            var (shift, size) = (i * 0.618f % 1, i * 0.414f % 1);
            var (angle, half) = ((i + (0.6f * shift)) * MathF.Tau / Rays, (0.35f + (0.65f * size)) * MathF.PI / Rays * 0.75f);
            var reach = middle * (0.74f + (0.26f * shift));
            var strength = (byte)(60 + (45 * size));
            using var light = SKShader.CreateRadialGradient(
                default, reach, [White(0), White(strength), White((byte)(strength * 0.4f)), White(0)],
                [0.05f, 0.19f, 0.6f, 1], SKShaderTileMode.Clamp);
            paint.Shader = light;
            using var ray = Outlines.Polygon(default, At(angle - half), At(angle + half));
            canvas.DrawPath(ray, paint);

            SKPoint At(float direction) => new(reach * MathF.Cos(direction), reach * MathF.Sin(direction));
        }
    });

    static SKColor White(byte strength) => SKColors.White.WithAlpha(strength);

    static Image Get(string name, Action<SKCanvas> draw) =>
        Host.Current.Assets.GetOrMake($"Shine/{name}", () => new DrawnImage(Side, Side, draw) { IsSoft = true });
}
