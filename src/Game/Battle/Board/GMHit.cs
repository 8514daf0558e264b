/*
 * Builds the hit marker that belongs to the shooter's Data.Id and keeps its two looks, one for a
 * ship afloat and one for a sunken one. Created finds and tints both; SetDestroyed then swaps
 * them.
 */
namespace Quarvel.Corvane;

/// <summary>A hit, in the shooter's style; quieter once the ship has gone down.</summary>
public sealed class GMHit(HitMarkerData data) : GridMarker
{
    SceneObject? activeMarker;
    SceneObject? inactiveMarker;

    public HitMarkerData Data { get; } = data;

    protected override void Created()
    {
        // Without the settings asset look stays null, and so do both markers; the later steps then
        // skip them.
        var look = Host.Current.Assets.Has<HitMarkerResourceSettings>(HitMarkerResourceSettings.AssetName)
            ? HitMarkerResourceSettings.Instance!.GetHitMarkerResource(Data.Id).Make(Owner)
            : null;
        activeMarker = look?.Find("ActiveMarker");
        inactiveMarker = look?.Find("InactiveMarker");
        Color(activeMarker, Data.ActiveColorId);
        Color(inactiveMarker, Data.InactiveColorId);
    }

    public override void DoSetAnimation()
    {
        if (activeMarker is not null)
            Appear(activeMarker);
    }

    public void SetDestroyed()
    {
        if (activeMarker is not null)
            activeMarker.Active = false;
        if (inactiveMarker is not null)
            inactiveMarker.Active = true;
    }

    static void Color(SceneObject? marker, int color)
    {
        // Inactive sprites are included, since a look that is still hidden needs its colour before
        // SetDestroyed shows it.
        foreach (var sprite in marker?.GetAllInTree<Sprite>(includeInactive: true) ?? [])
        {
            if (sprite.Owner.Tag == MarkerTemplates.Colorable)
                sprite.Tint = CustomColorSettings.GetHitpointColor(color);
        }
    }
}
