using System.Numerics;

namespace Quarvel.Corvane.Interface;

public sealed record AspectVariantTransform(Aspect targetAspect) : AspectVariant(targetAspect)
{
    public Vector3? position { get; init; }
    public Vector3? scale { get; init; }
    public Vector3? rotation { get; init; }
}
