using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>
/// A label's text as a picture, with room at its edges for what reaches over the lines. Each label has one and puts its next text
/// into it, so that a running number needs no new picture for each figure.
/// </summary>
sealed class TextImage() : Image(0, 0)
{
    const float Overhang = 4;
    TextLayout? layout;
    TextAlign align;
    TextInk ink;
    TextDecor decor;
    int most;

    public override bool IsScalable => true;

    /// <summary>How far the picture reaches beyond the lines on each side.</summary>
    public float Margin { get; private set; }

    public void Show(TextLayout shown, TextAlign alignment, TextInk color, TextDecor around, int characters)
    {
        (layout, align, ink, decor, most) = (shown, alignment, color, around, characters);
        Margin = Overhang + decor.OutlineWidth;
        (Width, Height) = (shown.Width + (2 * Margin), shown.Height + (2 * Margin));
        Version++;
    }

    public override Bitmap Render(float scale) => Bitmap.Draw(Width, Height, scale, draw ??= Draw);

    Action<SKCanvas>? draw;

    void Draw(SKCanvas canvas)
    {
        canvas.Translate(Margin, Margin);
        if (decor.Shadow is { } shadow)
        {
            canvas.Translate(0, TextDecor.ShadowDrop);
            layout!.Draw(canvas, align, new TextInk(shadow.ToSkia(), IsUniform: true, decor.OutlineWidth), most);
            canvas.Translate(0, -TextDecor.ShadowDrop);
        }
        if (decor.Outline is { } outline)
            layout!.Draw(canvas, align, new TextInk(outline.ToSkia(), IsUniform: true, decor.OutlineWidth), most);
        layout!.Draw(canvas, align, ink, most);
    }
}
