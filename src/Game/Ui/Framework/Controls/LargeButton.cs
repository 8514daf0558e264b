using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A big menu button that slides in and out with its panel.</summary>
public sealed class LargeButton : QVButtonBase
{
    const float FrameGrowth = 0.02f;
    float? restingWidth;

    /// <summary>Lets those that are visible come in, the first from the left, the next from the right, and so on.</summary>
    public static void PopIn(IEnumerable<LargeButton> buttons, float duration)
    {
        var visible = buttons.Where(static button => button.IsVisible).ToList();
        // All take their places before the first leaves its own.
        foreach (var button in visible)
            button.Owner.Active = true;
        Canvas.LayOutAll();
        for (var i = 0; i < visible.Count; i++)
            visible[i].PopIn(duration, fromLeft: i % 2 == 0);
    }

    public static void PopOut(IEnumerable<LargeButton> buttons, float duration)
    {
        var toLeft = true;
        foreach (var button in buttons.Where(static button => button.IsVisible))
        {
            button.PopOut(duration, toLeft);
            toLeft = !toLeft;
        }
    }

    /// <summary>Slides in from one side of the screen.</summary>
    public void PopIn(float duration, bool fromLeft)
    {
        Owner.Active = true;
        Slide(fromLeft ? -ScreenWidth : ScreenWidth, 0, duration).With(Ease.OutCubic);
    }

    /// <summary>Slides out to one side and is gone.</summary>
    public void PopOut(float duration, bool toLeft) =>
        Slide(Pose.Position.X, toLeft ? -ScreenWidth : ScreenWidth, duration).With(Ease.InCubic).WhenDone(() => Owner.Active = false);

    protected override void FingerDown()
    {
        if (ImageFrame?.Owner.Element is { } frame)
        {
            restingWidth ??= frame.SizeDelta.X;
            Widen(frame, restingWidth.Value + (frame.Width * FrameGrowth));
        }
        Scale(ImageBackground, Shrunk);
        SoundManager.PlayLargeButtonDown();
        base.FingerDown();
    }

    protected override void FingerUp()
    {
        if (ImageFrame?.Owner.Element is { } frame && restingWidth is { } width)
            Widen(frame, width);
        Scale(ImageBackground, 1);
        SoundManager.PlayLargeButtonUp();
        base.FingerUp();
    }

    Tween Slide(float from, float to, float duration)
    {
        Tween.Kill(Owner);
        return Tween.Value(Owner, from, to, duration, x => Pose.Position = Pose.Position with { X = x });
    }

    float ScreenWidth => Owner.Element?.Canvas?.Owner.Element?.Width ?? Canvas.ShorterSide;

    /// <summary>Only the width beyond the anchors changes, so that a button which is resized meanwhile still fits its frame.</summary>
    static void Widen(Element frame, float width)
    {
        Tween.Kill(frame.Owner);
        frame.ResizeTo(new Vector2(width, frame.SizeDelta.Y), Look.Press);
    }
}
