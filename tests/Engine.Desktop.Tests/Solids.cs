using System.Numerics;

namespace Brinewake.Engine.Desktop.Tests;

/// <summary>Simple bodies to look at.</summary>
static class Solids
{
    /// <summary>A box with its faces outside, half a unit to each side.</summary>
    public static Mesh Box(Rgba color)
    {
        var positions = new List<Vector3>();
        var normals = new List<Vector3>();
        var indices = new List<ushort>();
        foreach (var normal in new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ })
        {
            var up = MathF.Abs(normal.Y) > 0.5f ? Vector3.UnitZ : Vector3.UnitY;
            var right = Vector3.Cross(normal, up);
            var first = (ushort)positions.Count;
            positions.AddRange([(normal - right - up) / 2, (normal - right + up) / 2, (normal + right + up) / 2, (normal + right - up) / 2]);
            normals.AddRange([normal, normal, normal, normal]);
            indices.AddRange([first, (ushort)(first + 1), (ushort)(first + 2), first, (ushort)(first + 2), (ushort)(first + 3)]);
        }
        return new Mesh([.. positions], [.. normals], [.. positions.Select(_ => color)], [.. indices]);
    }
}
