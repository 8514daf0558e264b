using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>Night lies over the part of the sea on which words are written: at the left of a wide screen, at the foot of a high one.</summary>
sealed class Dusk : Visual
{
    const int Side = 128;

    public required bool IsWide { get; init; }

    protected override void Paint(Painter painter, Area area) => painter.Picture(Shade, new Area(0, 0, 1, 1), area, Tint);

    Image Shade => Host.Current.Assets.GetOrMake($"Look/Dusk{IsWide}", () => new DrawnImage(Side, Side, canvas =>
    {
        using var paint = new SKPaint
        {
            IsDither = true,
            Shader = SKShader.CreateLinearGradient(
                new SKPoint(0, IsWide ? 0 : Side), new SKPoint(IsWide ? Side : 0, 0),
                [new SKColor(0xF0040914), new SKColor(0xC8040914), new SKColor(0x00040914)], [0, 0.55f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, Side, Side, paint);
    })
    { IsSoft = true });
}
