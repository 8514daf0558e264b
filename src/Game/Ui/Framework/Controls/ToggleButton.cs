namespace Quarvel.Corvane.Interface;

/// <summary>A button that shows one of two pictures. Who hears the click reads the new state.</summary>
public sealed class ToggleButton : QVButtonBase
{
    bool isOn;

    public Visual? imageOn { get; init; }
    public Visual? imageOff { get; init; }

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
        if (imageOn is not null)
            imageOn.Owner.Active = isOn;
        if (imageOff is not null)
            imageOff.Owner.Active = !isOn;
    }
}
