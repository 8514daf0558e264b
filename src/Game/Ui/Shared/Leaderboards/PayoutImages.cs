/*
 * Draws the steps of the payout stairs and the coins that lie on them, in code instead of from
 * picture files. Step and Coins hand a name and a drawing to Get, which asks the assets for that
 * name and has the image made when needed. The piles table sets both the number of steps and how
 * many coins each one carries.
 */
using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>What the stairs of a payout are drawn with.</summary>
static class PayoutImages
{
    const float CoinWidth = 20;
    const float CoinHeight = 7;
    internal const float Thickness = 4;
    const float BetweenPiles = 17;
    /// <summary>
    /// Three piles stand 17 apart, so the picture is 20 + 34 = 54 wide. The last coin starts at
    /// 34.8 at most and is 19 wide, which just fits.
    /// </summary>
    public const float CoinsWidth = CoinWidth + (2 * BetweenPiles);
    public const float CoinsHeight = 46;

    /// <summary>The coins in each pile, from the lowest step on.</summary>
    static readonly int[][] piles = [[0, 1, 0], [1, 2, 0], [2, 3, 1], [3, 5, 4], [5, 8, 6]];

    /// <summary>
    /// PayoutStairs counts its steps by this, and Coins takes a step from 0 to Steps - 1.
    /// </summary>
    public static int Steps => piles.Length;

    /// <summary>A step that fades into the water.</summary>
    public static Image Step(bool isOwn) => Get($"Step{isOwn}", () => new DrawnImage(64, 128, canvas =>
    {
        var top = isOwn ? new SKColor(0xFFB4861C) : new SKColor(0xFF2A6296);
        using var paint = new SKPaint
        {
            IsDither = true,
            Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, 128), [top, top.WithAlpha(0x28)], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, 64, 128, paint);
    })
    { IsSoft = true });

    /// <summary>More of them on each step. They lie on the lower edge.</summary>
    public static Image Coins(int step, bool isGold) => Get($"Coins{step}{isGold}", () => new DrawnImage(CoinsWidth, CoinsHeight, canvas =>
    {
        // The middle pile stands in front.
        foreach (var pile in new[] { 0, 2, 1 })
        {
            // The middle pile stands at 46 - 4 - 7 = 35, the outer ones 2 higher, as if further
            // back. Eight coins reach up to 35 - 7 * 4 = 7, so a higher pile needs a higher
            // picture.
            var foot = CoinsHeight - Thickness - CoinHeight - (pile == 1 ? 0 : 2);
            for (var coin = 0; coin < piles[step][pile]; coin++)
                DrawCoin(canvas, (pile * BetweenPiles) + (coin % 2 == 0 ? 0 : 0.8f), foot - (coin * Thickness), isGold);
        }
    }));

    internal static void DrawCoin(SKCanvas canvas, float x, float y, bool isGold)
    {
        var (edge, face, light) = isGold ? (0xFF8A6212, 0xFFD9A92E, 0xFFFFE58A) : (0xFF2F6F86, 0xFF7FD4E8, 0xFFE2FAFF);
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(edge) };
        canvas.DrawOval(SKRect.Create(x, y + Thickness, CoinWidth - 1, CoinHeight), paint);
        // Joins the lower oval to the face, from middle to middle. The face must be painted after
        // it, and the rim last, since the paint turns to strokes there.
        canvas.DrawRect(x, y + (CoinHeight / 2), CoinWidth - 1, Thickness, paint);
        paint.Color = new SKColor(face);
        canvas.DrawOval(SKRect.Create(x, y, CoinWidth - 1, CoinHeight), paint);
        (paint.Color, paint.Style, paint.StrokeWidth) = (new SKColor(light), SKPaintStyle.Stroke, 0.8f);
        canvas.DrawOval(SKRect.Create(x + 2.5f, y + 1.2f, CoinWidth - 6, CoinHeight - 2.4f), paint);
    }

    /// <summary>
    /// The name must carry all that changes the drawing, such as step and metal, or two different
    /// images would share one entry.
    /// </summary>
    static Image Get(string name, Func<Image> make) => Host.Current.Assets.GetOrMake($"Payout/{name}", make);
}
