using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Another place for an element on a wide screen.</summary>
public sealed class LandscapePositionOverride : Component
{
    public bool ProcessOnAwake { get; init; } = true;
    public bool OverrideX { get; init; }
    public bool OverrideY { get; init; }
    public Vector2 AnchoredPosition { get; init; }

    public Vector2 GetAnchoredPosition()
    {
        var current = Owner.Element!.Position;
        return new Vector2(OverrideX ? AnchoredPosition.X : current.X, OverrideY ? AnchoredPosition.Y : current.Y);
    }

    protected override void Created()
    {
        if (ProcessOnAwake && BaseRotationHandler.IsLandscape)
            Owner.Element!.Position = GetAnchoredPosition();
    }
}
