using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Paints a medal that hangs on its ribbon.</summary>
static class MedalPainter
{
    public const float Width = 100;
    public const float Height = 150;
    const float Radius = 41;
    static readonly SKPoint middle = new(50, 104);

    public static void Paint(SKCanvas canvas, string form, string metal, (string Ground, string Stripe) ribbon, string sign, string? flag)
    {
        var shades = MetalOf(metal);
        var ground = SKColor.Parse(ribbon.Ground);
        PaintRibbon(canvas, ground, SKColor.Parse(ribbon.Stripe), shades);
        using var body = FormOf(form);
        PaintBody(canvas, body, shades);
        var enamel = form == "cross" ? Radius * 0.56f : Radius * 0.7f;
        using (var rim = Slope(-enamel, enamel, shades[2], shades[1], shades[0]))
            canvas.DrawCircle(middle, enamel + 2.4f, rim);
        if (flag is null)
            PaintEnamel(canvas, enamel, ground, MedalDesigns.Sign(sign), shades[0]);
        else
            PaintFlag(canvas, enamel, flag);
        using var gloss = new SKPaint { IsAntialias = true };
        gloss.Shader = SKShader.CreateLinearGradient(
            At(-Radius, -Radius), At(Radius, Radius), [SKColors.Transparent, SKColors.White.WithAlpha(70), SKColors.Transparent],
            [0.3f, 0.42f, 0.54f],
            SKShaderTileMode.Clamp);
        canvas.DrawPath(body, gloss);
    }

    /// <summary>From the light to the shadow, and the edge below.</summary>
    static SKColor[] MetalOf(string metal) => metal switch
    {
        "gold" => [new(0xFFFFF0B0), new(0xFFE0B542), new(0xFF9A7118), new(0xFF5E420A)],
        "silver" => [new(0xFFFFFFFF), new(0xFFC3CEDA), new(0xFF7F8FA0), new(0xFF3F4B58)],
        _ => [new(0xFFFFD2A6), new(0xFFC27B43), new(0xFF7E461C), new(0xFF4A270C)],
    };

    static SKPath FormOf(string form)
    {
        const int points = 10;
        switch (form)
        {
            case "star":
                return Outlines.Polygon([.. Enumerable.Range(0, 2 * points).Select(static i =>
                {
                    var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
                    return At(sin * Radius * (i % 2 == 0 ? 1.1f : 0.8f), -cos * Radius * (i % 2 == 0 ? 1.1f : 0.8f));
                })]);
            case "cross":
                return Turned("M-8 -8L-21 -44Q0 -37 21 -44L8 -8Z", 4);
            case "rose":
                return Turned("M-17 -17L-17 -36Q0 -50 17 -36L17 -17Z", 8);
            default:
                return Outlines.Circle(middle.X, middle.Y, Radius);
        }
    }

    /// <summary>A part that returns as often as it fits around the middle.</summary>
    static SKPath Turned(string part, int times)
    {
        using var one = SKPath.ParseSvgPathData(part);
        var all = Outlines.Circle(middle.X, middle.Y, 14);
        for (var i = 0; i < times; i++)
        {
            using var turned = new SKPath(one);
            turned.Transform(SKMatrix.CreateRotationDegrees(360f * i / times).PostConcat(SKMatrix.CreateTranslation(middle.X, middle.Y)));
            using var before = all;
            all = before.Op(turned, SKPathOp.Union);
        }
        return all;
    }

    static void PaintRibbon(SKCanvas canvas, SKColor ground, SKColor stripe, SKColor[] metal)
    {
        using var band = SKPath.ParseSvgPathData("M27 2H73L69 52L50 64L31 52Z");
        using var brush = new SKPaint { IsAntialias = true };
        PaintShadow(canvas, band, 1.5f, 3);
        canvas.Save();
        canvas.ClipPath(band, antialias: true);
        Fill(20, 60, ground);
        Fill(40.4f, 19.2f, SKColors.White.WithAlpha(210));
        Fill(43, 14, stripe);
        using (var fold = new SKPaint())
        {
            fold.Shader = SKShader.CreateLinearGradient(
                new SKPoint(27, 0), new SKPoint(73, 60),
                [SKColors.White.WithAlpha(70), SKColors.Transparent, SKColors.Black.WithAlpha(90)], SKShaderTileMode.Clamp);
            canvas.DrawRect(20, 0, 60, 70, fold);
        }
        canvas.Restore();
        using var bar = new SKPaint { IsAntialias = true };
        bar.Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, 8), metal[..3], SKShaderTileMode.Clamp);
        canvas.DrawRoundRect(new SKRect(24, 0, 76, 7), 2, 2, bar);

        void Fill(float x, float width, SKColor color)
        {
            brush.Color = color;
            canvas.DrawRect(x, 0, width, 70, brush);
        }
    }

    static void PaintBody(SKCanvas canvas, SKPath body, SKColor[] metal)
    {
        PaintShadow(canvas, body, 2, 5);
        using var brush = new SKPaint { IsAntialias = true, Color = metal[3] };
        canvas.Save();
        canvas.Translate(0.6f, 2.2f);
        canvas.DrawPath(body, brush);
        canvas.Restore();
        using var face = Slope(-Radius, Radius, metal[0], metal[1], metal[2], metal[1]);
        canvas.DrawPath(body, face);
        (brush.Style, brush.StrokeWidth, brush.StrokeJoin, brush.Color) = (SKPaintStyle.Stroke, 1.6f, SKStrokeJoin.Round, metal[0]);
        canvas.DrawPath(body, brush);
    }

    static void PaintEnamel(SKCanvas canvas, float radius, SKColor color, string sign, SKColor line)
    {
        using (var brush = new SKPaint { IsAntialias = true })
        {
            brush.Shader = SKShader.CreateRadialGradient(
                At(-radius * 0.4f, -radius * 0.5f), radius * 2, [Mix(color, SKColors.White, 0.25f), color, Mix(color, SKColors.Black, 0.45f)],
                SKShaderTileMode.Clamp);
            canvas.DrawCircle(middle, radius, brush);
        }
        using var path = SKPath.ParseSvgPathData(sign);
        using var pen = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.1f, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.Save();
        canvas.Translate(middle.X, middle.Y);
        canvas.Scale(radius / 15);
        canvas.Translate(-11.7f, -11.4f);
        pen.Color = SKColors.Black.WithAlpha(120);
        canvas.DrawPath(path, pen);
        canvas.Translate(-0.3f, -0.6f);
        pen.Color = line;
        canvas.DrawPath(path, pen);
        canvas.Restore();
    }

    static void PaintFlag(SKCanvas canvas, float radius, string flag)
    {
        canvas.Save();
        using (var disc = Outlines.Circle(middle.X, middle.Y, radius))
            canvas.ClipPath(disc, antialias: true);
        canvas.Translate(middle.X, middle.Y);
        canvas.Scale(2 * radius / FlagPainter.Height);
        canvas.Translate(-FlagPainter.Width / 2, -FlagPainter.Height / 2);
        FlagPainter.Paint(canvas, flag);
        canvas.Restore();
    }

    static void PaintShadow(SKCanvas canvas, SKPath shape, float x, float y)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
        using var brush = new SKPaint { IsAntialias = true, Color = SKColors.Black.WithAlpha(140), MaskFilter = blur };
        canvas.Save();
        canvas.Translate(x, y);
        canvas.DrawPath(shape, brush);
        canvas.Restore();
    }

    static SKPaint Slope(float from, float to, params SKColor[] colors) => new()
    {
        IsAntialias = true, Shader = SKShader.CreateLinearGradient(At(from * 0.7f, from), At(to * 0.7f, to), colors, SKShaderTileMode.Clamp),
    };

    static SKPoint At(float x, float y) => new(middle.X + x, middle.Y + y);

    static SKColor Mix(SKColor one, SKColor other, float share) => new(
        (byte)float.Lerp(one.Red, other.Red, share), (byte)float.Lerp(one.Green, other.Green, share), (byte)float.Lerp(one.Blue, other.Blue, share));
}
