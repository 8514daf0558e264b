/*
 * Shows the loot marker and fires its IconAnim trigger where an Animator exists.
 */
namespace Quarvel.Corvane;

/// <summary>A find.</summary>
public sealed class GMLoot : GridMarker
{
    protected override void Created() => Show("LootMarker");
    public override void DoSetAnimation() => Owner.GetInTree<Animator>()?.Fire("IconAnim");
}
