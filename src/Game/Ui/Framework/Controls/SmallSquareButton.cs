using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A small button with a sign. While it is switched off a touch passes it by without a trace.</summary>
public sealed class SmallSquareButton : QVButtonBase
{
    ElementGroup group = null!;
    bool isSelected;

    public Rgba ColorSelectFrame { get; init; } = Look.Action;
    public float ScaleDown { get; init; } = 0.9f;

    /// <summary>Frames the button as the chosen one.</summary>
    public void SelectButton(bool isSelect)
    {
        isSelected = isSelect;
        Dress();
    }

    public override void PopIn(float duration) => FadeTo(1, duration);
    public override void PopOut(float duration) => FadeTo(0, duration);

    public override void Click()
    {
        if (!IsInteractable)
            return;
        base.Click();
        if (IsDestroyed || ImageBackground is not { } background)
            return;
        Tween.Kill(background.Owner);
        background.Pose.Scale = Vector3.One;
    }

    protected override void Created()
    {
        group = Owner.GetOrAdd<ElementGroup>();
        base.Created();
    }

    protected override void FingerDown()
    {
        if (!IsInteractable)
            return;
        Scale(ImageBackground, ScaleDown);
        base.FingerDown();
        SoundManager.PlaySmallSquareButtonDown();
    }

    protected override void FingerUp()
    {
        if (!IsInteractable)
            return;
        Scale(ImageBackground, 1);
        base.FingerUp();
        SoundManager.PlaySmallSquareButtonUp();
    }

    /// <summary>The group belongs to the fade of the panel, so that the sign and the surface tell by themselves that the button is off.</summary>
    protected override void Dress()
    {
        var opacity = IsInteractable ? 1 : 0.35f;
        if (ImageBackground.Alive() is { } background)
            background.Tint = background.Tint.WithAlpha(opacity);
        if (ImageIcon.Alive() is { } icon)
            icon.Tint = icon.Tint.WithAlpha(opacity);
        if (ImageFrame.Alive() is { } frame)
            frame.Tint = isSelected ? ColorSelectFrame : IsLit ? Rgba.White : RestingFrame;
    }

    void FadeTo(float opacity, float duration)
    {
        Tween.Kill(group);
        group.FadeTo(opacity, duration);
    }
}
