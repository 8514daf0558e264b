using System.Numerics;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>Darkens the edges of what the camera on the same object shows.</summary>
public sealed class Vignette : Component
{
    const float Side = 128;

    static readonly Image shade = new DrawnImage(Side, Side, static canvas =>
    {
        var middle = new SKPoint(Side / 2, Side / 2);
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                middle, Side * 0.72f, [SKColors.Transparent, SKColors.Transparent, SKColors.White], [0, 0.45f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(paint);
    });

    /// <summary>From 0, nothing, to 1, where the corners take the whole colour.</summary>
    public float Amount { get; set; } = 0.5f;
    public Rgba Color { get; set; } = Rgba.Black;

    internal void Paint(WorldPainter painter)
    {
        var camera = painter.Camera;
        var distance = camera.Near * 1.01f;
        var center = camera.ViewportToWorld(new Vector3(0.5f, 0.5f, distance));
        var right = camera.ViewportToWorld(new Vector3(1, 0.5f, distance)) - center;
        var up = camera.ViewportToWorld(new Vector3(0.5f, 1, distance)) - center;
        painter.Quad(center, right, up, shade, Color.Faded(Amount), Blend.Alpha);
    }
}
