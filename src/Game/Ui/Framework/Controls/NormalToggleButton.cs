namespace Quarvel.Corvane.Interface;

/// <summary>
/// A button with two states, such as a tab or a favourite's star. Who hears the click still reads the old state.
/// </summary>
public sealed class NormalToggleButton : TwoStateButton
{
    /// <summary>Whether it is one of several of which one is always on: tapping that one leaves it on.</summary>
    public bool IsMemberOfToggleGroup { get; init; }

    /// <summary>Whether a tap changes the state; otherwise the screen does.</summary>
    public bool AutoSwitchState { get; init; } = true;

    public override void Click()
    {
        var answers = Answers;
        base.Click();
        if (answers && AutoSwitchState && !(IsMemberOfToggleGroup && IsOn))
            IsOn = !IsOn;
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
}
