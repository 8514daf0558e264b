using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>A red frame that breathes while the enemy shoots, for players who want it.</summary>
public sealed class VignetteHUD : Component
{
    const float Duration = 1;
    static readonly Rgba colorLow = Look.Alarm.WithAlpha(0.25f);
    static readonly Rgba colorHigh = Look.Alarm.WithAlpha(0.8f);
    Picture imageVignette = null!;

    public void Show()
    {
        if (!Options.GameOptions.EnableRedEnemyFlashing)
            return;
        Hide();
        (imageVignette.On, imageVignette.Tint) = (true, colorLow);
        imageVignette.TintTo(colorHigh, Duration).With(Ease.InOutSine).Loop(kind: LoopKind.BackAndForth);
    }

    public void Hide()
    {
        Tween.Kill(imageVignette);
        imageVignette.On = false;
    }

    protected override void Created()
    {
        imageVignette = Owner.Add(new Picture { Mode = PictureMode.Sliced, On = false });
        imageVignette.Image = Host.Current.Assets.GetOrMake<Image>("Look/Vignette", static () => new DrawnImage(120, 120, static canvas =>
        {
            using var paint = new SKPaint
            {
                IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.Stroke, StrokeWidth = 18,
                MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14),
            };
            canvas.DrawRect(0, 0, 120, 120, paint);
        })
        { Borders = new(50) });
    }
}
