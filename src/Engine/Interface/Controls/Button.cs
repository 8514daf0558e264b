namespace Brinewake.Engine;

/// <summary>
/// Down, up and click are separate events. A button that is not interactable gives none of them.
/// Kinds of buttons derive from it and answer the finger in their own way.
/// </summary>
public class Button : Control, ITouchReceiver
{
    public event Action? Pressed;
    public event Action? Released;
    public event Action? Clicked;

    public bool IsPressed { get; private set; }
    public bool IsHovered { get; private set; }

    /// <summary>Whether a tap would count now.</summary>
    public bool Answers => IsRunning && IsInteractable && ElementGroup.Allows(this);

    /// <summary>Does what a tap does.</summary>
    public virtual void Click()
    {
        if (Answers)
            Clicked?.Invoke();
    }

    /// <summary>A finger came down on the button, whether it answers or not.</summary>
    protected virtual void FingerDown()
    {
        if (!Answers)
            return;
        IsPressed = true;
        Pressed?.Invoke();
        RaiseLookChanged();
    }

    /// <summary>The finger that came down on it has left.</summary>
    protected virtual void FingerUp()
    {
        if (!IsPressed)
            return;
        IsPressed = false;
        Released?.Invoke();
        RaiseLookChanged();
    }

    void ITouchReceiver.TouchStarted(Touch touch) => FingerDown();

    void ITouchReceiver.TouchEnded(Touch touch, bool isClick)
    {
        var counts = isClick && IsPressed;
        FingerUp();
        if (counts)
            Click();
    }

    protected override void Locked() => IsPressed = false;

    protected override void Disabled()
    {
        IsPressed = false;
        IsHovered = false;
        Dress();
    }

    internal void SetHovered(bool hovered)
    {
        IsHovered = hovered;
        RaiseLookChanged();
    }
}
