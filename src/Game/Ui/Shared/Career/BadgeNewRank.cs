namespace Quarvel.Corvane.Interface;

/// <summary>Says that a match has brought a new rank, until the player has looked at the road there.</summary>
sealed class BadgeNewRank : BadgeDelayedDismiss
{
    bool isSeen;

    protected override bool IsNew => !isSeen;
    protected override void MarkSeen() => isSeen = true;
}
