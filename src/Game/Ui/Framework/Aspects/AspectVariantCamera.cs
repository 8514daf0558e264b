using System.Numerics;

namespace Quarvel.Corvane.Interface;

public sealed record AspectVariantCamera(Aspect TargetAspect = Aspect.Unknown) : AspectVariant(TargetAspect)
{
    public Vector3? Position { get; init; }

    /// <summary>Half the height of the visible world, without perspective.</summary>
    public float? Size { get; init; }
    public float? Fov { get; init; }
    public Area? Viewport { get; init; }
    public Vector3? Rotation { get; init; }
}
