using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// Puts solids together into a mesh. Places are (to starboard, towards the bow, above the water) in cells of the board,
/// as a plan is read; the finished mesh looks at the viewer of the board, so that height becomes negative depth.
/// </summary>
public sealed partial class Carpenter
{
    /// <summary>Where decks meet sides.</summary>
    const float FoldHeight = 0.2f;
    readonly List<Vector3> positions = [];
    readonly List<Vector3> normals = [];
    readonly List<Rgba> colors = [];
    readonly List<ushort> indices = [];

    /// <summary>The mesh as built. With an area, its texture lies over that area from above.</summary>
    public Mesh Finish(Area? texture = null)
    {
        Vector2[]? places = texture is { } area
            ? [.. positions.Select(at => new Vector2((at.X - area.X) / area.Width, (area.Top - at.Y) / area.Height))]
            : null;
        return new Mesh([.. positions.Select(Outward)], [.. normals.Select(Outward)], [.. colors], [.. indices], places);
    }

    /// <summary>
    /// A body that gets its paint from a texture. That shows the ship laid flat over an area, its sides folded outwards. What takes no paint
    /// finds white in the texture's corner, where no ship reaches.
    /// </summary>
    public Mesh FinishForPaint(Area sheet) => new(
        [.. positions.Select(Outward)], [.. normals.Select(Outward)], [.. colors.Select(static color => color.WithAlpha(1))], [.. indices],
        [.. positions.Select((at, i) =>
        {
            if (colors[i].A >= 1)
                return Vector2.Zero;
            var flat = new Vector2(at.X, at.Y) + (new Vector2(normals[i].X, normals[i].Y) * (FoldHeight - at.Z));
            return new Vector2((flat.X - sheet.X) / sheet.Width, (sheet.Top - flat.Y) / sheet.Height);
        })]);

    /// <summary>A part that moves by itself wears one plain colour.</summary>
    public Mesh Finish(Rgba paint) => new(
        [.. positions.Select(Outward)], [.. normals.Select(Outward)],
        [.. colors.Select(color => color.A >= 1 ? color : new Rgba(color.R * paint.R, color.G * paint.G, color.B * paint.B))], [.. indices]);

    /// <summary>The outline's extent seen from above.</summary>
    public Area Extent
    {
        get
        {
            var min = new Vector2(positions.Min(at => at.X), positions.Min(at => at.Y));
            var max = new Vector2(positions.Max(at => at.X), positions.Max(at => at.Y));
            return new Area(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }
    }

    public static Vector3 Outward(Vector3 plan) => plan with { Z = -plan.Z };

    /// <summary>A plane face with corners in order around it, turned away from a place inside the solid.</summary>
    public void Face(Vector3 inside, Rgba color, params ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]);
        if (normal.LengthSquared() < 1e-12f && corners.Length > 3)
            normal = Vector3.Cross(corners[2] - corners[0], corners[3] - corners[0]);
        if (normal.LengthSquared() < 1e-12f)
            return;
        normal = Vector3.Normalize(normal);
        var turned = Vector3.Dot(normal, corners[0] - inside) < 0;
        if (turned)
            normal = -normal;
        var first = positions.Count;
        foreach (var corner in corners)
            Corner(corner, normal, color);
        for (var i = 1; i + 1 < corners.Length; i++)
            Triangle(first, first + i, first + i + 1, turned);
    }

    void Corner(Vector3 at, Vector3 normal, Rgba color)
    {
        positions.Add(at);
        normals.Add(normal);
        colors.Add(color);
    }

    // In the plan's own space a face seen from outside runs counter-clockwise; the mesh wants the opposite.
    void Triangle(int a, int b, int c, bool turned)
    {
        indices.Add((ushort)a);
        indices.Add((ushort)(turned ? b : c));
        indices.Add((ushort)(turned ? c : b));
    }

    /// <summary>
    /// A skin over cross sections of equally many points, smooth along the ship and around it.
    /// Sections follow each other towards the bow, their points run from port over the top to starboard.
    /// </summary>
    public void Skin(IReadOnlyList<Vector3[]> sections, Func<int, int, Rgba> paint)
    {
        var first = positions.Count;
        var around = sections[0].Length;
        for (var i = 0; i < sections.Count; i++)
        {
            var before = sections[Math.Max(0, i - 1)];
            var after = sections[Math.Min(sections.Count - 1, i + 1)];
            for (var j = 0; j < around; j++)
            {
                var across = sections[i][Math.Min(around - 1, j + 1)] - sections[i][Math.Max(0, j - 1)];
                var normal = Vector3.Cross(across, after[j] - before[j]);
                Corner(sections[i][j], normal.LengthSquared() < 1e-14f ? Vector3.UnitZ : Vector3.Normalize(normal), paint(i, j));
            }
        }
        for (var i = 0; i + 1 < sections.Count; i++)
        {
            for (var j = 0; j + 1 < around; j++)
            {
                var at = first + (i * around) + j;
                Triangle(at, at + 1, at + around + 1, false);
                Triangle(at, at + around + 1, at + around, false);
            }
        }
    }
}
