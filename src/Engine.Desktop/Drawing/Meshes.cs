using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Meshes in the memory of the graphics card. They go with the object that described them.</summary>
sealed unsafe class Meshes : IDisposable
{
    const int Float = 0x1406;
    const int UnsignedByte = 0x1401;
    readonly DeviceTwins<Mesh, Buffers> twins = new(Upload, Release);
    readonly ConditionalWeakTable<Mesh, Outline> outlines = [];

    sealed record Outline(Mesh? Mesh);

    sealed record Buffers(uint Array, int Count, List<uint> Held);

    public void Draw(Mesh mesh)
    {
        var buffers = twins.Get(mesh);
        Rlgl.EnableVertexArray(buffers.Array);
        Rlgl.DrawVertexArrayElements(0, buffers.Count, null);
        Rlgl.DisableVertexArray();
    }

    /// <summary>The band that smooths the mesh's edges; none for one without an outline.</summary>
    public Mesh? OutlineOf(Mesh mesh) => outlines.GetValue(mesh, static of => new Outline(Fringe.Make(of))).Mesh;

    public void Sweep() => twins.Sweep();
    public void Dispose() => twins.Dispose();

    static void Release(Buffers buffers)
    {
        Rlgl.UnloadVertexArray(buffers.Array);
        buffers.Held.ForEach(static buffer => Rlgl.UnloadVertexBuffer(buffer));
    }

    static Buffers Upload(Mesh mesh)
    {
        var array = Rlgl.LoadVertexArray();
        var held = new List<uint>();
        Rlgl.EnableVertexArray(array);
        fixed (void* positions = mesh.Positions)
            Attribute(held, 0, positions, mesh.Positions.Length * 12, 3, Float, normalized: false);
        if (mesh.Texture is { } texture)
        {
            fixed (void* places = texture)
                Attribute(held, 1, places, texture.Length * 8, 2, Float, normalized: false);
        }
        fixed (void* normals = mesh.Normals)
            Attribute(held, 2, normals, mesh.Normals.Length * 12, 3, Float, normalized: false);
        var colors = new byte[mesh.Colors.Length * 4];
        for (var i = 0; i < mesh.Colors.Length; i++)
        {
            var color = mesh.Colors[i];
            (colors[i * 4], colors[(i * 4) + 1], colors[(i * 4) + 2], colors[(i * 4) + 3]) =
                ((byte)(Math.Clamp(color.R, 0, 1) * 255), (byte)(Math.Clamp(color.G, 0, 1) * 255), (byte)(Math.Clamp(color.B, 0, 1) * 255), (byte)(color.A * 255));
        }
        fixed (void* bytes = colors)
            Attribute(held, 3, bytes, colors.Length, 4, UnsignedByte, normalized: true);
        fixed (void* indices = mesh.Indices)
            held.Add(Rlgl.LoadVertexBufferElement(indices, mesh.Indices.Length * 2, false));
        Rlgl.DisableVertexArray();
        return new Buffers(array, mesh.Indices.Length, held);
    }

    static void Attribute(List<uint> held, uint location, void* data, int size, int components, int type, bool normalized)
    {
        held.Add(Rlgl.LoadVertexBuffer(data, size, false));
        Rlgl.SetVertexAttribute(location, components, type, normalized, 0, 0);
        Rlgl.EnableVertexAttribute(location);
    }
}
