namespace Quarvel.Corvane.Interface;

/// <summary>A button that shows one of two pictures. Who hears the click reads the new state.</summary>
public sealed class ToggleButton : TwoStateButton
{
    public override void Click()
    {
        if (!Answers)
            return;
        IsOn = !IsOn;
        base.Click();
    }
}
