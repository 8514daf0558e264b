/*
 * Holds optional pose values for AspectAdjusterTransform, which keeps the present value wherever
 * one is null.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

public sealed record AspectVariantTransform(Aspect TargetAspect = Aspect.Unknown) : AspectVariant(TargetAspect)
{
    public Vector3? Position { get; init; }
    public Vector3? Scale { get; init; }
    public Vector3? Rotation { get; init; }
}
