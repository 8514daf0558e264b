namespace Quarvel.Corvane.Interface;

/// <summary>A button that shows one of two pictures. Who hears the click reads the new state.</summary>
public sealed class ToggleButton : QVButtonBase
{
    bool isOn;

    public Visual? ImageOn { get; init; }
    public Visual? ImageOff { get; init; }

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
        if (!Answers)
            return;
        IsOn = !isOn;
        base.Click();
    }

    protected override void Created()
    {
        base.Created();
        Show();
    }

    void Show()
    {
        if (ImageOn is not null)
            ImageOn.Owner.Active = isOn;
        if (ImageOff is not null)
            ImageOff.Owner.Active = !isOn;
    }
}
