using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Other anchors for an element on a wide screen. Those who place the element may also ask for them.</summary>
public sealed class LandscapeAnchorOverride : Component
{
    public bool processOnAwake { get; init; }
    public bool overrideX { get; init; }
    public bool overrideY { get; init; }
    public Vector2 anchorMin { get; init; }
    public Vector2 anchorMax { get; init; }

    public Vector2 GetAnchorMin() => Pick(anchorMin, Owner.Element!.AnchorMin);
    public Vector2 GetAnchorMax() => Pick(anchorMax, Owner.Element!.AnchorMax);

    protected override void Created()
    {
        if (processOnAwake && BaseRotationHandler.IsLandscape)
            (Owner.Element!.AnchorMin, Owner.Element.AnchorMax) = (GetAnchorMin(), GetAnchorMax());
    }

    Vector2 Pick(Vector2 own, Vector2 current) => new(overrideX ? own.X : current.X, overrideY ? own.Y : current.Y);
}
