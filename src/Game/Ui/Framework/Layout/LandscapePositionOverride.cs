using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Another place for an element on a wide screen.</summary>
public sealed class LandscapePositionOverride : Component
{
    public bool processOnAwake { get; init; } = true;
    public bool overrideX { get; init; }
    public bool overrideY { get; init; }
    public Vector2 anchoredPosition { get; init; }

    public Vector2 GetAnchoredPosition()
    {
        var current = Owner.Element!.Position;
        return new Vector2(overrideX ? anchoredPosition.X : current.X, overrideY ? anchoredPosition.Y : current.Y);
    }

    protected override void Created()
    {
        if (processOnAwake && BaseRotationHandler.IsLandscape)
            Owner.Element!.Position = GetAnchoredPosition();
    }
}
