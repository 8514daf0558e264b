using Brinewake.Engine;
using SkiaSharp;

namespace Brinewake;

/// <summary>The program's sign: a ship from the side over its wake.</summary>
static class ProgramIcon
{
    const float Side = 64;

    public static Image Make() => new DrawnImage(Side, Side, static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(0, Side), [new SKColor(0x1C, 0x5A, 0x82), new SKColor(0x09, 0x0F, 0x1D)], SKShaderTileMode.Clamp);
        canvas.DrawRoundRect(0, 0, Side, Side, 12, 12, paint);
        paint.Shader = null;
        paint.Color = SKColors.White;
        canvas.DrawPath(SKPath.ParseSvgPathData("M6 34H24V26H29V17H33V26H40V31H58L50 45H13Z"), paint);
        paint.Color = new SKColor(0xE8, 0x76, 0x0C);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 4;
        paint.StrokeCap = SKStrokeCap.Round;
        canvas.DrawPath(SKPath.ParseSvgPathData("M8 53Q16 47 24 53T40 53T56 53"), paint);
    });
}
