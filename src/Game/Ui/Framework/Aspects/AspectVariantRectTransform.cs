/*
 * Holds optional placement values for AspectAdjusterRectTransform; an entry left at Unknown
 * matches no shape and serves only as its set's first, the fallback.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

public sealed record AspectVariantRectTransform(Aspect TargetAspect = Aspect.Unknown) : AspectVariant(TargetAspect)
{
    public Vector2? AnchoredPosition { get; init; }
    public Vector3? Scale { get; init; }
    public Vector2? AnchorMin { get; init; }
    public Vector2? AnchorMax { get; init; }
    public Vector2? SizeDelta { get; init; }
    public Vector2? Pivot { get; init; }
}
