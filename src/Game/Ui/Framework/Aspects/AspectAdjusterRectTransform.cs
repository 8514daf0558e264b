namespace Quarvel.Corvane.Interface;

/// <summary>Places an element of the interface by the window's shape.</summary>
public sealed class AspectAdjusterRectTransform : AspectAdjuster<AspectVariantRectTransform>
{
    protected override void Apply(AspectVariantRectTransform variant)
    {
        var element = Owner.Element!;
        element.Position = variant.anchoredPosition ?? element.Position;
        Pose.Scale = variant.scale ?? Pose.Scale;
        element.AnchorMin = variant.anchorMin ?? element.AnchorMin;
        element.AnchorMax = variant.anchorMax ?? element.AnchorMax;
        element.SizeDelta = variant.sizeDelta ?? element.SizeDelta;
        element.Pivot = variant.pivot ?? element.Pivot;
    }
}
