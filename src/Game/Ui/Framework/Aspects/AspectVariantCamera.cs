using System.Numerics;

namespace Quarvel.Corvane.Interface;

public sealed record AspectVariantCamera(Aspect targetAspect) : AspectVariant(targetAspect)
{
    public Vector3? position { get; init; }

    /// <summary>Half the height of the visible world, without perspective.</summary>
    public float? size { get; init; }
    public float? fov { get; init; }
    public Area? viewport { get; init; }
    public Vector3? rotation { get; init; }
}
