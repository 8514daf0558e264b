using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>
/// A label's text as a picture, with room at its edges for what reaches over the lines. Each label has one and puts its next text
/// into it, so that a running number needs no new picture for each figure.
/// </summary>
sealed class TextImage() : Image(0, 0)
{
    const float Overhang = 4;

    /// <summary>How many pixels high letters are while their light is made.</summary>
    const float GlowPixels = 48;
    TextLayout? layout;
    TextAlign align;
    TextInk ink;
    TextDecor decor;

    public override bool IsScalable => true;

    /// <summary>How far the picture reaches beyond the lines on each side.</summary>
    public float Margin { get; private set; }

    public void Show(TextLayout shown, TextAlign alignment, TextInk color, TextDecor around)
    {
        (layout, align, ink, decor) = (shown, alignment, color, around);
        Margin = Overhang + decor.Reach;
        (Width, Height) = (shown.Width + (2 * Margin), shown.Height + (2 * Margin));
        Version++;
    }

    public override Bitmap Render(float scale) => Bitmap.Draw(Width, Height, scale, draw ??= Draw);

    Action<SKCanvas>? draw;

    void Draw(SKCanvas canvas)
    {
        canvas.Translate(Margin, Margin);
        if (decor.Glow is { } glow)
            DrawGlow(canvas, glow.ToSkia());
        if (decor.Shadow is { } shadow)
        {
            canvas.Translate(0, TextDecor.ShadowDrop);
            layout!.Draw(canvas, align, new TextInk(shadow.ToSkia(), IsUniform: true, decor.OutlineWidth));
            canvas.Translate(0, -TextDecor.ShadowDrop);
        }
        if (decor.Outline is { } outline)
            layout!.Draw(canvas, align, new TextInk(outline.ToSkia(), IsUniform: true, decor.OutlineWidth));
        if (decor.Glow is { } tint)
            DrawLit(canvas, Rgba.Lerp(Rgba.White, tint, 0.45f).ToSkia());
        else
            layout!.Draw(canvas, align, ink);
    }

    /// <summary>
    /// A wide faint light and a narrow strong one, made small and enlarged: to blur all pixels of a large word takes longer than a frame.
    /// </summary>
    void DrawGlow(SKCanvas canvas, SKColor color)
    {
        var scale = GlowPixels / decor.Size;
        using var small = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(Width * scale), (int)MathF.Ceiling(Height * scale)));
        small.Canvas.Scale(scale);
        small.Canvas.Translate(Margin, Margin);
        foreach (var (reach, strength) in ((float, byte)[])[(0.24f, 200), (0.10f, 150), (0.035f, 140)])
        {
            using var blur = SKImageFilter.CreateBlur(decor.Size * reach, decor.Size * reach);
            using var light = new SKPaint { ImageFilter = blur, Color = SKColors.White.WithAlpha(strength) };
            small.Canvas.SaveLayer(light);
            layout!.Draw(small.Canvas, align, new TextInk(color, IsUniform: true));
            small.Canvas.Restore();
        }
        using var glow = small.Snapshot();
        canvas.DrawImage(glow, SKRect.Create(-Margin, -Margin, glow.Width / scale, glow.Height / scale), Bitmap.Smooth);
    }

    /// <summary>The letters take on another colour towards their feet.</summary>
    void DrawLit(SKCanvas canvas, SKColor foot)
    {
        canvas.SaveLayer();
        layout!.Draw(canvas, align, ink);
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, layout.Height * 0.35f), new SKPoint(0, layout.Height * 0.8f), [foot.WithAlpha(0), foot], SKShaderTileMode.Clamp);
        using var tint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.SrcATop };
        canvas.DrawRect(-Margin, -Margin, Width, Height, tint); // feet and tails reach below the lines
        canvas.Restore();
    }
}
