namespace Quarvel.Corvane.Interface;

/// <summary>
/// A button with two states, such as a tab or a favourite's star. Who hears the click still reads the old state.
/// </summary>
public sealed class NormalToggleButton : QVButtonBase
{
    bool isOn;

    public Visual? ImageOn { get; init; }
    public Visual? ImageOff { get; init; }

    /// <summary>Whether it is one of several of which one is always on: tapping that one leaves it on.</summary>
    public bool IsMemberOfToggleGroup { get; init; }

    /// <summary>Whether a tap changes the state; otherwise the screen does.</summary>
    public bool AutoSwitchState { get; init; } = true;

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
        if (answers && AutoSwitchState && !(IsMemberOfToggleGroup && isOn))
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
            Scale(ImageBackground, Shrunk);
        base.FingerDown();
        if (IsInteractable)
            SoundManager.PlayNormalButtonDown();
    }

    protected override void FingerUp()
    {
        if (IsInteractable)
            Scale(ImageBackground, 1);
        base.FingerUp();
        if (IsInteractable)
            SoundManager.PlayNormalButtonUp();
    }

    void Show()
    {
        if (ImageOn is not null)
            ImageOn.Owner.Active = isOn;
        if (ImageOff is not null)
            ImageOff.Owner.Active = !isOn;
    }
}
