using System.Numerics;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// The outline of a mesh as it is seen along z, as a band that fades outwards. Drawn as wide as a pixel it smooths the edges of what a
/// board camera sees, on any machine, for less than drawing every pixel several times.
/// </summary>
static class Fringe
{
    /// <summary>Shorter edges are details of a pixel or two.</summary>
    const float ShortestEdge = 0.05f;
    const float Grain = 1e-4f;
    const float Facing = -0.05f;

    readonly record struct Place(int X, int Y, int Z);

    sealed record Edge(int From, int To, Vector2 Outwards);

    /// <summary>
    /// In the opacity of the colours stands where a corner moves: 0 stays on the edge, all else is a direction. None for a mesh that has
    /// no outline.
    /// </summary>
    public static Mesh? Make(Mesh mesh)
    {
        var edges = FindOutline(mesh);
        if (edges.Count == 0 || edges.Count * 4 > ushort.MaxValue)
            return null;
        // Neighbouring edges move their common corner the same way, so that the band does not tear.
        var ways = new Dictionary<Place, Vector2>();
        foreach (var (from, to, outwards) in edges)
        {
            foreach (var place in (ReadOnlySpan<Place>)[PlaceOf(mesh.Positions[from]), PlaceOf(mesh.Positions[to])])
                ways[place] = ways.GetValueOrDefault(place) + outwards;
        }
        var corners = edges.Count * 4;
        var (positions, normals) = (new Vector3[corners], new Vector3[corners]);
        var (colors, texture) = (new Rgba[corners], new Vector2[corners]);
        var indices = new ushort[edges.Count * 6];
        for (var i = 0; i < edges.Count; i++)
        {
            var first = i * 4;
            for (var corner = 0; corner < 4; corner++)
            {
                var at = corner is 0 or 3 ? edges[i].From : edges[i].To;
                var way = corner < 2 ? default : ways[PlaceOf(mesh.Positions[at])];
                (positions[first + corner], normals[first + corner]) = (mesh.Positions[at], mesh.Normals[at]);
                colors[first + corner] = mesh.Colors[at].WithAlpha(Encode(way));
                texture[first + corner] = mesh.Texture?[at] ?? default;
            }
            ReadOnlySpan<int> order = [0, 1, 2, 0, 2, 3];
            for (var corner = 0; corner < 6; corner++)
                indices[(i * 6) + corner] = (ushort)(first + order[corner]);
        }
        return new Mesh(positions, normals, colors, indices, mesh.Texture is null ? null : texture);
    }

    /// <summary>Edges with a face towards the viewer on one side only.</summary>
    static List<Edge> FindOutline(Mesh mesh)
    {
        var open = new Dictionary<(Place, Place), Edge?>();
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            int a = mesh.Indices[i], b = mesh.Indices[i + 1], c = mesh.Indices[i + 2];
            if ((mesh.Normals[a] + mesh.Normals[b] + mesh.Normals[c]).Z > Facing)
                continue;
            Add(a, b, c);
            Add(b, c, a);
            Add(c, a, b);
        }
        return [.. open.Values.OfType<Edge>()];

        void Add(int from, int to, int inside)
        {
            var (one, other) = (PlaceOf(mesh.Positions[from]), PlaceOf(mesh.Positions[to]));
            if (open.ContainsKey((other, one)) || open.ContainsKey((one, other)))
            {
                open[open.ContainsKey((one, other)) ? (one, other) : (other, one)] = null;
                return;
            }
            var along = Flat(mesh.Positions[to] - mesh.Positions[from]);
            if (along.Length() < ShortestEdge)
                return;
            var outwards = Vector2.Normalize(new Vector2(-along.Y, along.X));
            if (Vector2.Dot(outwards, Flat(mesh.Positions[inside] - mesh.Positions[from])) > 0)
                outwards = -outwards;
            open[(one, other)] = new Edge(from, to, outwards);
        }
    }

    static float Encode(Vector2 way)
    {
        if (way == default)
            return 0;
        var turn = MathF.Atan2(way.Y, way.X) / MathF.Tau;
        return (1.5f + ((turn < 0 ? turn + 1 : turn) * 253)) / 255;
    }

    static Vector2 Flat(Vector3 way) => new(way.X, way.Y);
    static Place PlaceOf(Vector3 at) => new((int)MathF.Round(at.X / Grain), (int)MathF.Round(at.Y / Grain), (int)MathF.Round(at.Z / Grain));
}
