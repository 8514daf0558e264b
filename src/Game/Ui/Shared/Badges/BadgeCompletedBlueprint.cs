namespace Quarvel.Corvane.Interface;

/// <summary>Marks a ship of which the last plan was found.</summary>
public sealed class BadgeCompletedBlueprint(Blueprint blueprint) : BadgeDelayedDismiss
{
    protected override bool IsNew => blueprint.IsNewShip;

    protected override void MarkSeen()
    {
        blueprint.State = BlueprintState.UnlockedAndWatched;
        Profile.Instance.Blueprints.Save();
    }
}
