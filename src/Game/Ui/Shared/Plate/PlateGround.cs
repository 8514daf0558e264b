using System.Numerics;
using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// The picture of a name plate, darker towards the name that stands on it. On a wider plate it stands at the far end and its edge goes on
/// below the portrait, on a narrower one that part is cut.
/// </summary>
public sealed class PlateGround : Visual
{
    public Image? Image { get; set; }
    public required bool IsMirrored { get; init; }

    static Image Shade => Host.Current.Assets.GetOrMake<Image>("Look/PlateShade", static () => new DrawnImage(288, 78, static canvas =>
    {
        using var paint = new SKPaint
        {
            IsDither = true,
            Shader = SKShader.CreateLinearGradient(
                default, new SKPoint(288, 0), [new(0xE0060D1A), new(0xB0060D1A), new(0x00060D1A)], [0, 0.6f, 0.95f], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, 288, 78, paint);
    })
    { IsSoft = true });

    protected override void Paint(Painter painter, Area area)
    {
        if (Image is null)
            return;
        var transform = painter.Transform;
        if (IsMirrored)
            painter.Transform = Matrix3x2.CreateScale(-1, 1, area.Center) * transform;
        var whole = area.Height * Image.Width / Image.Height;
        // A gap as thin as the plate's line would look like a fault.
        whole = Math.Max(whole, Math.Min(area.Width, whole * 1.05f));
        var shown = Math.Min(area.Width, whole);
        painter.Picture(Image, new Area(1 - (shown / whole), 0, shown / whole, 1), area with { X = area.Right - shown, Width = shown }, Tint);
        if (shown < area.Width)
            painter.Picture(Image, new Area(0.02f, 0, 0.01f, 1), area with { Width = area.Width - shown }, Tint);
        painter.Picture(Shade, area, Rgba.White);
        painter.Transform = transform;
    }
}
