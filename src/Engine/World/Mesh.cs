using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// Triangles with a normal and a colour at each corner. Left-handed: x right, y up, z away from the viewer;
/// the corners of a front face run clockwise as seen from outside.
/// </summary>
public sealed class Mesh
{
    readonly Vector3 min = new(float.MaxValue);
    readonly Vector3 max = new(float.MinValue);

    public Mesh(Vector3[] positions, Vector3[] normals, Rgba[] colors, ushort[] indices, Vector2[]? texture = null)
    {
        if (normals.Length != positions.Length || colors.Length != positions.Length)
            throw new ArgumentException("A mesh needs a normal and a colour for each position.");
        if (texture is not null && texture.Length != positions.Length)
            throw new ArgumentException("Texture coordinates need one entry for each position.");
        Positions = positions;
        Normals = normals;
        Colors = colors;
        Indices = indices;
        Texture = texture;
        foreach (var position in positions)
            (min, max) = (Vector3.Min(min, position), Vector3.Max(max, position));
    }

    public Vector3[] Positions { get; }
    public Vector3[] Normals { get; }
    public Rgba[] Colors { get; }
    public ushort[] Indices { get; }
    public Vector2[]? Texture { get; }
    public int TriangleCount => Indices.Length / 3;

    /// <summary>One of the eight corners of the box around the mesh.</summary>
    public Vector3 Corner(int index) =>
        new((index & 1) == 0 ? min.X : max.X, (index & 2) == 0 ? min.Y : max.Y, (index & 4) == 0 ? min.Z : max.Z);
}
