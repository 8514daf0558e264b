using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A switch whose knob covers "on", the left half of its track, or "off", the right one. Locked it covers both.</summary>
public sealed class CheckSliderButton : QVButtonBase
{
    bool isOn;

    /// <summary>The knob.</summary>
    public required Visual ImageSlider { get; init; }
    public Visual? ImageInteractibleLock { get; init; }
    public SceneObject? ShowOnLocked { get; init; }
    public Label? TextOn { get; init; }
    public Label? TextOff { get; init; }

    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            Slide();
        }
    }

    /// <summary>Locks the switch visibly, or gives it free again.</summary>
    public void SetInteractable(bool isInteractable)
    {
        IsInteractable = isInteractable;
        if (ImageInteractibleLock is not null)
            ImageInteractibleLock.Owner.Active = !isInteractable;
        if (ShowOnLocked is not null)
            ShowOnLocked.Active = !isInteractable;
        Slide();
    }

    public override void Click()
    {
        if (!Answers)
            return;
        IsOn = !isOn;
        base.Click();
        SoundManager.PlayCheckSliderButtonSound(isOn);
    }

    protected override void Created()
    {
        base.Created();
        SetInteractable(IsInteractable);
    }

    void Slide()
    {
        var (left, right) = (IsInteractable, isOn) switch
        {
            (false, _) => (0f, 1f),
            (_, true) => (0f, 0.5f),
            _ => (0.5f, 1f),
        };
        var knob = ImageSlider.Owner.Element!;
        (knob.AnchorMin, knob.AnchorMax) = (new Vector2(left, 0), new Vector2(right, 1));
        ImageSlider.Tint = isOn && IsInteractable ? Look.Go : Look.Line;
        Show(TextOn, isOn);
        Show(TextOff, !isOn);
    }
    /// <summary>The word of the state stands on the knob; locked, the other one makes room.</summary>
    void Show(Label? word, bool isState)
    {
        if (word is null)
            return;
        word.Tint = isState ? Look.Text : Look.Quiet;
        word.On = isState || IsInteractable;
    }
}
