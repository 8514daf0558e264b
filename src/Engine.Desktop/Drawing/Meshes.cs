using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Meshes in the memory of the graphics card. They go with the object that described them.</summary>
sealed unsafe class Meshes : IDisposable
{
    const int Float = 0x1406;
    const int UnsignedByte = 0x1401;
    readonly ConditionalWeakTable<Mesh, Buffers> known = [];
    readonly List<uint> arrays = [];
    readonly List<uint> buffers = [];

    sealed record Buffers(uint Array, int Count);

    public void Draw(Mesh mesh)
    {
        if (!known.TryGetValue(mesh, out var found))
            known.Add(mesh, found = Upload(mesh));
        Rlgl.EnableVertexArray(found.Array);
        Rlgl.DrawVertexArrayElements(0, found.Count, null);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        buffers.ForEach(static buffer => Rlgl.UnloadVertexBuffer(buffer));
        arrays.ForEach(static array => Rlgl.UnloadVertexArray(array));
    }

    Buffers Upload(Mesh mesh)
    {
        var array = Rlgl.LoadVertexArray();
        arrays.Add(array);
        Rlgl.EnableVertexArray(array);
        fixed (void* positions = mesh.Positions)
            Attribute(0, positions, mesh.Positions.Length * 12, 3, Float, normalized: false);
        if (mesh.Texture is { } texture)
        {
            fixed (void* places = texture)
                Attribute(1, places, texture.Length * 8, 2, Float, normalized: false);
        }
        fixed (void* normals = mesh.Normals)
            Attribute(2, normals, mesh.Normals.Length * 12, 3, Float, normalized: false);
        var colors = new byte[mesh.Colors.Length * 4];
        for (var i = 0; i < mesh.Colors.Length; i++)
        {
            var color = mesh.Colors[i];
            (colors[i * 4], colors[(i * 4) + 1], colors[(i * 4) + 2], colors[(i * 4) + 3]) =
                ((byte)(Math.Clamp(color.R, 0, 1) * 255), (byte)(Math.Clamp(color.G, 0, 1) * 255), (byte)(Math.Clamp(color.B, 0, 1) * 255), (byte)(color.A * 255));
        }
        fixed (void* bytes = colors)
            Attribute(3, bytes, colors.Length, 4, UnsignedByte, normalized: true);
        fixed (void* indices = mesh.Indices)
            buffers.Add(Rlgl.LoadVertexBufferElement(indices, mesh.Indices.Length * 2, false));
        Rlgl.DisableVertexArray();
        return new Buffers(array, mesh.Indices.Length);
    }

    void Attribute(uint location, void* data, int size, int components, int type, bool normalized)
    {
        buffers.Add(Rlgl.LoadVertexBuffer(data, size, false));
        Rlgl.SetVertexAttribute(location, components, type, normalized, 0, 0);
        Rlgl.EnableVertexAttribute(location);
    }
}
