using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>Cuts a mesh in two across the ship, so that it can break.</summary>
static class MeshCutter
{
    readonly record struct Corner(Vector3 Position, Vector3 Normal, Rgba Color, Vector2 Texture)
    {
        public static Corner Between(Corner a, Corner b, float t) => new(
            Vector3.Lerp(a.Position, b.Position, t), Vector3.Lerp(a.Normal, b.Normal, t), Rgba.Lerp(a.Color, b.Color, t),
            Vector2.Lerp(a.Texture, b.Texture, t));
    }

    public static (Mesh Aft, Mesh Fore) Cut(Mesh mesh, float at) => (Part(mesh, at, -1), Part(mesh, at, 1));

    static Mesh Part(Mesh mesh, float at, int side)
    {
        var corners = new List<Corner>();
        var places = new Dictionary<Corner, ushort>();
        var indices = new List<ushort>();
        Span<Corner> triangle = new Corner[3];
        var kept = new List<Corner>(4);
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            for (var j = 0; j < 3; j++)
            {
                var index = mesh.Indices[i + j];
                triangle[j] = new Corner(mesh.Positions[index], mesh.Normals[index], mesh.Colors[index], mesh.Texture?[index] ?? default);
            }
            kept.Clear();
            for (var j = 0; j < 3; j++)
            {
                var (from, to) = (triangle[j], triangle[(j + 1) % 3]);
                float fromSide = (from.Position.Y - at) * side, toSide = (to.Position.Y - at) * side;
                if (fromSide >= 0)
                    kept.Add(from);
                if (fromSide * toSide < 0)
                    kept.Add(Corner.Between(from, to, fromSide / (fromSide - toSide)));
            }
            for (var j = 1; j + 1 < kept.Count; j++)
                indices.AddRange([PlaceOf(kept[0]), PlaceOf(kept[j]), PlaceOf(kept[j + 1])]);
        }
        return new Mesh(
            [.. corners.Select(static corner => corner.Position)], [.. corners.Select(static corner => corner.Normal)],
            [.. corners.Select(static corner => corner.Color)], [.. indices],
            mesh.Texture is null ? null : [.. corners.Select(static corner => corner.Texture)]);

        // Neighbouring triangles share their corners.
        ushort PlaceOf(Corner corner)
        {
            if (!places.TryGetValue(corner, out var place))
            {
                places[corner] = place = (ushort)corners.Count;
                corners.Add(corner);
            }
            return place;
        }
    }
}
