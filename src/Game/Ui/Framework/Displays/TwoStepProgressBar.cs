using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// The progress bar of the whole interface: the upper fill shows what has been reached, the bottom one looks out from under it
/// with what is about to be.
/// </summary>
public sealed class TwoStepProgressBar : Component
{
    Tween? upperTween;
    Tween? bottomTween;

    public required SlicedFillExtension UpperFill { get; init; }
    public required SlicedFillExtension BottomFill { get; init; }

    /// <summary>The lights at the ends of the fills.</summary>
    public required Visual ImageEndUpperFill { get; init; }
    public required Visual ImageEndBottomFill { get; init; }

    /// <summary>Another mark that follows the end of the upper fill.</summary>
    public Visual? ImageExtraUpperFill { get; init; }
    public Easing Ease { get; init; } = Brinewake.Engine.Ease.OutQuad;

    public void SetBars(float upperFillValue, float bottomFillValue)
    {
        SetUpperBar(upperFillValue);
        SetBottomBar(bottomFillValue);
    }

    public void SetUpperBar(float value)
    {
        Set(UpperFill, ImageEndUpperFill, value);
        if (ImageExtraUpperFill is not { } extra)
            return;
        extra.Owner.Active = value > 0;
        if (value > 0)
            extra.Pose.WorldPosition = extra.Pose.WorldPosition with { X = GetUpperBarPosition().X };
    }

    public void SetBottomBar(float value) => Set(BottomFill, ImageEndBottomFill, value);

    public void DoAnimateUpperFill(float startValue, float endValue, float duration)
    {
        SetUpperBar(startValue);
        upperTween?.Kill();
        upperTween = Animate(startValue, endValue, duration, SetUpperBar);
    }

    /// <summary>A start below 0 leaves the fill where it is until the animation moves it.</summary>
    public void DoAnimateBottomFill(float startValue, float endValue, float duration)
    {
        if (startValue >= 0)
            SetBottomBar(startValue);
        bottomTween?.Kill();
        bottomTween = Animate(startValue, endValue, duration, SetBottomBar);
    }

    /// <summary>Where the upper fill ends, for effects that begin there.</summary>
    public Vector3 GetUpperBarPosition() => ImageEndUpperFill.Pose.WorldPosition;

    Tween Animate(float from, float to, float duration, Action<float> set) =>
        Tween.Value(this, Math.Clamp(from, 0, 1), Math.Clamp(to, 0, 1), duration, set).With(Ease);

    static void Set(SlicedFillExtension fill, Visual end, float value)
    {
        fill.SetFillAmount(value);
        end.Owner.Active = value > 0;
        if (value <= 0)
            return;
        var place = end.Owner.Element!;
        (place.AnchorMin, place.AnchorMax, place.Position) = (new Vector2(fill.Amount, 0), new Vector2(fill.Amount, 1), Vector2.Zero);
    }
}
