using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Makes an element a square with a side of another element.</summary>
public sealed class UISizeFitter : Component
{
    public required Element RelatedTransform { get; init; }
    public SizeFitterAxis Axis { get; init; } = SizeFitterAxis.Height;
    public float Border { get; init; }

    public void AdjustSize()
    {
        var side = Axis == SizeFitterAxis.Height ? RelatedTransform.Height : RelatedTransform.Width;
        Owner.Element!.Size = new Vector2(side - (2 * Border));
    }

    protected override void Started() => Run(EngineExtensions.CallMethodOnWaitForEndOfFrame(this, AdjustSize));
}
