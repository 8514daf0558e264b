using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>A laid-out text as a picture, with room at its edges for what reaches over the lines.</summary>
sealed class TextImage : Image
{
    public const float Margin = 4;
    readonly TextLayout layout;
    readonly TextAlign align;
    readonly SKColor color;
    readonly SKColor? shadow;
    readonly int most;

    public TextImage(TextLayout layout, TextAlign align, SKColor color, SKColor? shadow, int most)
        : base(layout.Width + (2 * Margin), layout.Height + (2 * Margin)) =>
        (this.layout, this.align, this.color, this.shadow, this.most) = (layout, align, color, shadow, most);

    public override bool IsScalable => true;

    public override Bitmap Render(float scale) => Bitmap.Draw(Width, Height, scale, canvas =>
    {
        canvas.Translate(Margin, Margin);
        if (shadow is { } dark)
        {
            canvas.Save();
            canvas.Translate(0, 1.5f);
            layout.Draw(canvas, layout.Width, align, dark, most);
            canvas.Restore();
        }
        layout.Draw(canvas, layout.Width, align, color, most);
    });
}
