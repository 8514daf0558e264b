namespace Quarvel.Corvane;

/// <summary>A tile chosen for the coming salvo.</summary>
public sealed class GMTarget : GridMarker
{
    protected override void Created() => Show("Grid/TargetMarker");
    public override void DoSetAnimation() => Appear(Owner);
}
