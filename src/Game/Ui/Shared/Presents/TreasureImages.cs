using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>Money as a present: a heap of gold, and plans for ships.</summary>
static class TreasureImages
{
    const float Side = 240;
    const float CoinScale = 3.4f;

    /// <summary>Piles of coins from the back to the front: where each stands, and how many lie in it.</summary>
    static readonly (float X, float Foot, int Coins)[] piles =
    [
        (86, 176, 8), (34, 182, 5), (138, 184, 6), (2, 198, 2), (62, 202, 4), (122, 204, 3), (168, 202, 1), (92, 222, 1), (30, 220, 1),
    ];

    public static Image Gold => Get(nameof(Gold), static canvas =>
    {
        foreach (var (x, foot, coins) in piles)
        {
            canvas.Save();
            canvas.Translate(x, foot - 22);
            canvas.Scale(CoinScale);
            for (var coin = 0; coin < coins; coin++)
                PayoutImages.DrawCoin(canvas, coin % 2 == 0 ? 0 : 0.8f, -coin * PayoutImages.Thickness, isGold: true);
            canvas.Restore();
        }
    });

    public static Image Blueprints => Get(nameof(Blueprints), static canvas =>
    {
        DrawPlan(canvas, 70, 132, -14, 0.78f);
        DrawPlan(canvas, 170, 132, 14, 0.78f);
        DrawPlan(canvas, 120, 134, 0, 1);
    });

    /// <summary>A sheet with the outline of a ship, rolled up at both ends.</summary>
    static void DrawPlan(SKCanvas canvas, float x, float y, float degrees, float scale)
    {
        const float half = 62;
        const float height = 50;
        const float roll = 7;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        canvas.Scale(scale);
        using var shadow = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = shadow, Color = SKColors.Black.WithAlpha(0x90) };
        canvas.DrawRect(-half, -height + 8, 2 * half, 2 * height, paint);
        paint.MaskFilter = null;
        Shade(0xFF2E86D0, 0xFF17508E, new SKPoint(0, -height), new SKPoint(0, height));
        canvas.DrawRect(-half, -height, 2 * half, 2 * height, paint);
        (paint.Shader, paint.Style, paint.StrokeWidth, paint.Color) = (null, SKPaintStyle.Stroke, 0.8f, SKColors.White.WithAlpha(0x38));
        for (var line = -half + 12; line < half; line += 12)
            canvas.DrawLine(line, -height, line, height, paint);
        for (var line = -height + 10; line < height; line += 12)
            canvas.DrawLine(-half, line, half, line, paint);
        (paint.StrokeWidth, paint.Color, paint.StrokeJoin) = (2.6f, SKColors.White, SKStrokeJoin.Round);
        using var ship = SKPath.ParseSvgPathData("M-46 10H46L38 26H-38ZM-28 10V-2H24V10M-14 -2V-12H10V-2M-3 -12V-30M-3 -24H8M28 10V2H36M-32 10V3H-40");
        canvas.DrawPath(ship, paint);
        paint.Style = SKPaintStyle.Fill;
        foreach (var edge in (float[])[-half, half])
        {
            Shade(0xFF7CC4F4, 0xFF1B5C9C, new SKPoint(edge - roll, 0), new SKPoint(edge + roll, 0));
            canvas.DrawRoundRect(edge - roll, -height - 5, 2 * roll, (2 * height) + 10, 4, 4, paint);
        }
        canvas.Restore();

        void Shade(uint from, uint to, SKPoint start, SKPoint end) =>
            (paint.Color, paint.Shader) = (SKColors.White, SKShader.CreateLinearGradient(start, end, [new(from), new(to)], SKShaderTileMode.Clamp));
    }

    static Image Get(string name, Action<SKCanvas> draw) =>
        Host.Current.Assets.GetOrMake($"Treasure/{name}", () => new DrawnImage(Side, Side, draw));
}
