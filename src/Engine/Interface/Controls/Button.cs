namespace Brinewake.Engine;

/// <summary>Down, up and click are separate events. A button that is not interactable gives none of them.</summary>
public sealed class Button : Component, ITouchReceiver
{
    bool isInteractable = true;

    public event Action? Pressed;
    public event Action? Released;
    public event Action? Clicked;

    /// <summary>Raised when the button changes between resting, hovered, pressed and switched off, for those who dress it.</summary>
    public event Action? LookChanged;

    public bool IsInteractable
    {
        get => isInteractable;
        set
        {
            if (isInteractable == value)
                return;
            isInteractable = value;
            if (!value)
                IsPressed = false;
            LookChanged?.Invoke();
        }
    }

    public bool IsPressed { get; private set; }
    public bool IsHovered { get; private set; }

    /// <summary>Whether a tap would count now.</summary>
    public bool Answers => IsRunning && isInteractable && ElementGroup.Allows(this);

    /// <summary>Does what a tap does.</summary>
    public void Click()
    {
        if (Answers)
            Clicked?.Invoke();
    }

    void ITouchReceiver.TouchStarted(Touch touch)
    {
        if (!Answers)
            return;
        IsPressed = true;
        Pressed?.Invoke();
        LookChanged?.Invoke();
    }

    void ITouchReceiver.TouchEnded(Touch touch, bool isClick)
    {
        if (!IsPressed)
            return;
        IsPressed = false;
        Released?.Invoke();
        LookChanged?.Invoke();
        if (isClick)
            Click();
    }

    protected override void Disabled()
    {
        IsPressed = false;
        IsHovered = false;
    }

    internal void SetHovered(bool hovered)
    {
        IsHovered = hovered;
        LookChanged?.Invoke();
    }
}
