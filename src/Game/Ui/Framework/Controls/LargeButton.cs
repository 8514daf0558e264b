using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A big menu button that slides in and out with its panel.</summary>
public sealed class LargeButton : QVButtonBase
{
    const float FrameGrowth = 0.02f;
    float? restingWidth;

    /// <summary>Slides in from one side of the screen.</summary>
    public void PopIn(float duration, bool fromLeft)
    {
        Owner.Active = true;
        var pose = Owner.Pose;
        Tween.Kill(Owner);
        pose.Position = pose.Position with { X = fromLeft ? -ScreenWidth : ScreenWidth };
        Owner.MoveTo(pose.Position with { X = 0 }, duration).With(Ease.OutCubic);
    }

    /// <summary>Slides out to one side and is gone.</summary>
    public void PopOut(float duration, bool toLeft)
    {
        Tween.Kill(Owner);
        Owner.MoveTo(Owner.Pose.Position with { X = toLeft ? -ScreenWidth : ScreenWidth }, duration)
            .With(Ease.InCubic).WhenDone(() => Owner.Active = false);
    }

    protected override void FingerDown()
    {
        if (imageFrame?.Owner.Element is { } frame)
        {
            restingWidth ??= frame.SizeDelta.X;
            Widen(frame, restingWidth.Value + (frame.Width * FrameGrowth));
        }
        Scale(imageBackground, Shrunk);
        SoundManager.PlayLargeButtonDown();
        base.FingerDown();
    }

    protected override void FingerUp()
    {
        if (imageFrame?.Owner.Element is { } frame && restingWidth is { } width)
            Widen(frame, width);
        Scale(imageBackground, 1);
        SoundManager.PlayLargeButtonUp();
        base.FingerUp();
    }

    float ScreenWidth => Owner.Element?.Canvas?.Owner.Element?.Width ?? Canvas.ShorterSide;

    /// <summary>Only the width beyond the anchors changes, so that a button which is resized meanwhile still fits its frame.</summary>
    static void Widen(Element frame, float width)
    {
        Tween.Kill(frame.Owner);
        frame.ResizeTo(new Vector2(width, frame.SizeDelta.Y), Look.Press);
    }
}
