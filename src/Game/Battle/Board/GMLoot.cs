namespace Quarvel.Corvane;

/// <summary>A find.</summary>
public sealed class GMLoot : GridMarker
{
    protected override void Created() => MarkerLook.MakeLoot(Owner);
    public override void DoSetAnimation() => MarkerLook.Appear(Owner);
}
