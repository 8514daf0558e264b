using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>The shade around the outcome of a match.</summary>
static class EndingImages
{
    const float Side = 256;

    /// <summary>Darkness above and below, so that the eye stays in the middle.</summary>
    public static Image Edges => Get(nameof(Edges), static canvas =>
    {
        var night = new SKColor(0x03, 0x08, 0x12);
        using var paint = new SKPaint
        {
            IsDither = true,
            Shader = SKShader.CreateLinearGradient(
                default, new SKPoint(0, Side),
                [night.WithAlpha(225), night.WithAlpha(110), night.WithAlpha(0), night.WithAlpha(0), night.WithAlpha(150)],
                [0, 0.2f, 0.42f, 0.75f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(paint);
    });

    static Image Get(string name, Action<SKCanvas> draw) =>
        Host.Current.Assets.GetOrMake($"Ending/{name}", () => new DrawnImage(Side, Side, draw) { IsSoft = true });
}
