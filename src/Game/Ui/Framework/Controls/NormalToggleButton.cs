namespace Quarvel.Corvane.Interface;

/// <summary>
/// A button with two states, such as a tab or a favourite's star. Who hears the click still reads the old state.
/// </summary>
public sealed class NormalToggleButton : QVButtonBase
{
    bool isOn;

    public Visual? imageOn { get; init; }
    public Visual? imageOff { get; init; }

    /// <summary>Whether it is one of several of which one is always on: tapping that one leaves it on.</summary>
    public bool isMemberOfToggleGroup { get; init; }

    /// <summary>Whether a tap changes the state; otherwise the screen does.</summary>
    public bool autoSwitchState { get; init; } = true;

    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            Show();
        }
    }

    public override void Click()
    {
        var answers = Answers;
        base.Click();
        if (answers && autoSwitchState && !(isMemberOfToggleGroup && isOn))
            IsOn = !isOn;
    }

    protected override void Created()
    {
        base.Created();
        Show();
    }

    protected override void FingerDown()
    {
        if (IsInteractable)
            Scale(imageBackground, Shrunk);
        base.FingerDown();
        if (IsInteractable)
            SoundManager.PlayNormalButtonDown();
    }

    protected override void FingerUp()
    {
        if (IsInteractable)
            Scale(imageBackground, 1);
        base.FingerUp();
        if (IsInteractable)
            SoundManager.PlayNormalButtonUp();
    }

    void Show()
    {
        if (imageOn is not null)
            imageOn.Owner.Active = isOn;
        if (imageOff is not null)
            imageOff.Owner.Active = !isOn;
    }
}
