using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Other anchors for an element on a wide screen. Those who place the element may also ask for them.</summary>
public sealed class LandscapeAnchorOverride : Component
{
    public bool ProcessOnAwake { get; init; }
    public bool OverrideX { get; init; }
    public bool OverrideY { get; init; }
    public Vector2 AnchorMin { get; init; }
    public Vector2 AnchorMax { get; init; }

    public Vector2 GetAnchorMin() => Pick(AnchorMin, Owner.Element!.AnchorMin);
    public Vector2 GetAnchorMax() => Pick(AnchorMax, Owner.Element!.AnchorMax);

    protected override void Created()
    {
        if (ProcessOnAwake && BaseRotationHandler.IsLandscape)
            (Owner.Element!.AnchorMin, Owner.Element.AnchorMax) = (GetAnchorMin(), GetAnchorMax());
    }

    Vector2 Pick(Vector2 own, Vector2 current) => new(OverrideX ? own.X : current.X, OverrideY ? own.Y : current.Y);
}
