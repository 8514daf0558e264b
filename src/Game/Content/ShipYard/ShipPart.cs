using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A part that moves by itself: its mesh around its pivot, where the pivot stands on the ship, and its angle at rest.</summary>
public sealed record ShipPart(ShipPartKind Kind, Mesh Mesh, Vector3 Pivot, float RestAngle)
{
    public Matrix4x4 Pose => Matrix4x4.CreateRotationZ(RestAngle * MathF.PI / 180) * Matrix4x4.CreateTranslation(Pivot);
}
