using System.Numerics;

namespace Quarvel.Corvane.Interface;

public sealed record AspectVariantRectTransform(Aspect targetAspect) : AspectVariant(targetAspect)
{
    public Vector2? anchoredPosition { get; init; }
    public Vector3? scale { get; init; }
    public Vector2? anchorMin { get; init; }
    public Vector2? anchorMax { get; init; }
    public Vector2? sizeDelta { get; init; }
    public Vector2? pivot { get; init; }
}
