namespace Quarvel.Corvane;

/// <summary>A hit, in the shooter's style; quieter once the ship has gone down.</summary>
public sealed class GMHit(HitMarkerData data) : GridMarker
{
    SceneObject? activeMarker;
    SceneObject? inactiveMarker;

    public HitMarkerData Data { get; } = data;

    protected override void Created() => (activeMarker, inactiveMarker) = MarkerLook.MakeHit(Owner, Data);

    public override void DoSetAnimation() => MarkerLook.Appear(activeMarker!);

    public void SetDestroyed()
    {
        Tween.Kill(activeMarker!);
        activeMarker!.Active = false;
        inactiveMarker!.Active = true;
    }
}
