using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Places an element of the interface by the window's shape.</summary>
public sealed class AspectAdjusterRectTransform : AspectAdjuster<AspectVariantRectTransform>
{
    /// <summary>Puts a part into one place of a wide window and another one of a high window.</summary>
    public static void Put(SceneObject part, Vector2 wide, Vector2 high) => part.Add(new AspectAdjusterRectTransform
    {
        Variants = [[new() { AnchoredPosition = wide }], [new() { AnchoredPosition = high }]],
    }).SetVariant(BaseRotationHandler.IsLandscape ? 1 : 2);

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
