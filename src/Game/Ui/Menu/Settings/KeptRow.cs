namespace Quarvel.Corvane.Interface;

/// <summary>
/// Keeps the row of a switch that turns the window before the player's eyes: the same list has other rows in its middle when it is high.
/// </summary>
sealed class KeptRow : Component, IKeepsState
{
    /// <summary>Whether the player has used the switch just now.</summary>
    public bool IsKept { get; set; }

    object IKeepsState.State
    {
        get => IsKept;
        set
        {
            if ((bool)value)
                Owner.GetInParents<ScrollView>()!.JumpTo(Owner.Element!);
        }
    }
}
