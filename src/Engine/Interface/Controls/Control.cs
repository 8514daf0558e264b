namespace Brinewake.Engine;

/// <summary>What the player works with, and what can be locked.</summary>
public abstract class Control : Component
{
    /// <summary>Raised on each change that may show, such as a press, the keyboard or a lock, for those who dress the control.</summary>
    public event Action? LookChanged;

    public bool IsInteractable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (!value)
                Locked();
            RaiseLookChanged();
        }
    } = true;

    /// <summary>Runs on each change that may show.</summary>
    protected virtual void Dress() { }

    /// <summary>Ends what the player has begun.</summary>
    protected virtual void Locked() { }

    protected void RaiseLookChanged()
    {
        Dress();
        LookChanged?.Invoke();
    }
}
