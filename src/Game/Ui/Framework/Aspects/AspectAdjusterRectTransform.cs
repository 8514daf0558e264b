namespace Quarvel.Corvane.Interface;

/// <summary>Places an element of the interface by the window's shape.</summary>
public sealed class AspectAdjusterRectTransform : AspectAdjuster<AspectVariantRectTransform>
{
    protected override void Apply(AspectVariantRectTransform variant)
    {
        var element = Owner.Element!;
        element.Position = variant.AnchoredPosition ?? element.Position;
        Pose.Scale = variant.Scale ?? Pose.Scale;
        element.AnchorMin = variant.AnchorMin ?? element.AnchorMin;
        element.AnchorMax = variant.AnchorMax ?? element.AnchorMax;
        element.SizeDelta = variant.SizeDelta ?? element.SizeDelta;
        element.Pivot = variant.Pivot ?? element.Pivot;
    }
}
