namespace Quarvel.Corvane.Interface;

/// <summary>What buttons with two states share: a picture for each.</summary>
public abstract class TwoStateButton : QVButtonBase
{
    public Visual? ImageOn { get; init; }
    public Visual? ImageOff { get; init; }

    public bool IsOn
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    protected override void Created()
    {
        base.Created();
        Show();
    }

    void Show()
    {
        if (ImageOn is not null)
            ImageOn.Owner.Active = IsOn;
        if (ImageOff is not null)
            ImageOff.Owner.Active = !IsOn;
    }
}
