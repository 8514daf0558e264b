namespace Quarvel.Corvane.Interface;

/// <summary>Marks an adornment that the player has got and not seen yet.</summary>
public sealed class BadgeDecoration(IDecoration adornment) : BadgeDelayedDismiss
{
    protected override bool IsNew => adornment.IsNew;
    protected override void MarkSeen() => adornment.MarkSeen();
}
