namespace Brinewake.Engine;

/// <summary>
/// A switch. Only the player's own tap raises <see cref="Switched"/>; setting <see cref="Value"/> from code does not. Nothing in the game calls
/// it; its CheckSliderButton does this.
/// </summary>
public sealed class Toggle : Control, ITouchReceiver
{
    bool value;
    ToggleGroup? group;

    public event Action<bool>? Switched;

    public bool Value
    {
        get => value;
        set
        {
            if (this.value == value)
                return;
            this.value = value;
            if (value)
                group?.TurnOffOthers(this);
            RaiseLookChanged();
        }
    }

    /// <summary>The group in which only one is on.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group?.Members.Remove(this);
            group = value;
            group?.Members.Add(this);
        }
    }

    void ITouchReceiver.TouchEnded(Touch touch, bool isClick)
    {
        if (!isClick || !IsInteractable || !ElementGroup.Allows(this) || (value && group is { AllowsNone: false }))
            return;
        Value = !value;
        Switched?.Invoke(value);
    }

    protected override void Destroyed() => group?.Members.Remove(this);
}
