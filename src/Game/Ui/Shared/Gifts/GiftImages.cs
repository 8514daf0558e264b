using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>What is given away: a parcel, and tickets.</summary>
static class GiftImages
{
    const float Side = 240;

    public static Image Box => Get(nameof(Box), static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        Fill(new(40, 104, 200, 214), 0xFF2E86D0, 0xFF123F72);
        Fill(new(30, 78, 210, 112), 0xFF4FA3E6, 0xFF1F5E9E);
        Fill(new(106, 78, 134, 214), 0xFFFFE08A, 0xFFC48F22);
        using var bow = SKPath.ParseSvgPathData("M120 78Q60 84 58 50Q62 22 92 34Q112 44 120 78Q128 44 148 34Q178 22 182 50Q180 84 120 78Z");
        paint.Shader = Light(30, 84, 0xFFFFE9A8, 0xFFC48F22);
        canvas.DrawPath(bow, paint);
        (paint.Shader, paint.Color, paint.Style, paint.StrokeWidth) = (null, new SKColor(0x66301C00), SKPaintStyle.Stroke, 3);
        canvas.DrawPath(bow, paint);

        void Fill(SKRect part, uint from, uint to)
        {
            paint.Shader = Light(part.Top, part.Bottom, from, to);
            canvas.DrawRoundRect(part, 5, 5, paint);
        }
    });

    public static Image Tickets => Get(nameof(Tickets), static canvas =>
    {
        using var sheet = SKPath.ParseSvgPathData("M-88 -42H88V-14A14 14 0 0 0 88 14V42H-88V14A14 14 0 0 0 -88 -14Z");
        using var star = SKPath.ParseSvgPathData("M0 -26L7 -8L26 -8L11 4L17 23L0 11L-17 23L-11 4L-26 -8L-7 -8Z");
        foreach (var (turn, drop) in new[] { (-20f, -16f), (-4f, 0f), (12f, 16f) })
        {
            canvas.Save();
            canvas.Translate(120, 118 + drop);
            canvas.RotateDegrees(turn);
            using var paint = new SKPaint { IsAntialias = true, Shader = Light(-42, 42, 0xFFB9F1FF, 0xFF3B93B4) };
            canvas.DrawPath(sheet, paint);
            (paint.Shader, paint.Style, paint.StrokeWidth, paint.Color) = (null, SKPaintStyle.Stroke, 3, new SKColor(0xFF0F4660));
            canvas.DrawPath(sheet, paint);
            (paint.Style, paint.Color) = (SKPaintStyle.Fill, new SKColor(0xFF0F4660));
            canvas.DrawPath(star, paint);
            canvas.Restore();
        }
    });

    static SKShader Light(float top, float bottom, uint from, uint to) =>
        SKShader.CreateLinearGradient(new(0, top), new(0, bottom), [new(from), new(to)], SKShaderTileMode.Clamp);

    static Image Get(string name, Action<SKCanvas> draw) => Host.Current.Assets.GetOrMake($"Gift/{name}", () => new DrawnImage(Side, Side, draw));
}
