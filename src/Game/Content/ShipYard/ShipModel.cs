using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// A finished ship: its hull with everything fixed to it, and its moving parts. One unit is one cell of the board, the origin is the anchor,
/// the bow points up the board and decks face the viewer. Foam and lamps are see-through meshes of their own.
/// </summary>
public sealed record ShipModel(UnitType Unit, FleetType Fleet, Mesh Body, IReadOnlyList<ShipPart> Parts, Mesh Foam, Mesh Lamps, Area Extent)
{
    /// <summary>Tells a special ship from the usual one.</summary>
    public int Id { get; init; }
    public PaintJobCode Paint { get; init; }
    public ShipDesign Design => new(Unit, Fleet, Id, Paint);

    /// <summary>What the body's texture shows: without a coat only the shade on it.</summary>
    public Coat? Coat { get; init; }
    public required Area Sheet { get; init; }

    /// <summary>The triangles of the solid ship.</summary>
    public int TriangleCount => Body.TriangleCount + Parts.Sum(part => part.Mesh.TriangleCount);

    public IEnumerable<(Mesh Mesh, Matrix4x4 Pose)> Pieces => PiecesOf(Parts);

    /// <summary>Without what flies away.</summary>
    public IEnumerable<(Mesh Mesh, Matrix4x4 Pose)> FixedPieces =>
        PiecesOf(Parts.Where(static part => part.Kind is ShipPartKind.Turret or ShipPartKind.Crane));

    IEnumerable<(Mesh Mesh, Matrix4x4 Pose)> PiecesOf(IEnumerable<ShipPart> parts) =>
        parts.Select(static part => (part.Mesh, part.Pose)).Prepend((Body, Matrix4x4.Identity));
}
