namespace Quarvel.Corvane.Interface;

/// <summary>Marks an adornment that the player has got: <c>new BadgeDecoration&lt;Emblem&gt;(Profile.Instance.Emblems, emblem)</c>.</summary>
public sealed class BadgeDecoration<T>(OwnedThings<int, T> owned, T adornment) : BadgeDelayedDismiss where T : Adornment
{
    protected override bool IsNew => adornment.IsNew;

    protected override void MarkSeen()
    {
        adornment.IsNew = false;
        owned.Save();
    }
}
