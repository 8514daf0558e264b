using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Makes an element a square with a side of another element.</summary>
public sealed class UISizeFitter : Component
{
    public required Element relatedTransform { get; init; }
    public SizeFitterAxis Axis { get; init; } = SizeFitterAxis.Height;
    public float border { get; init; }

    public void AdjustSize()
    {
        var side = Axis == SizeFitterAxis.Height ? relatedTransform.Height : relatedTransform.Width;
        Owner.Element!.Size = new Vector2(side - (2 * border));
    }

    protected override void Started() => Run(EngineExtensions.CallMethodOnWaitForEndOfFrame(this, AdjustSize));
}
