using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Meshes in the memory of the graphics card. They go with the object that described them.</summary>
sealed unsafe class Meshes : IDisposable
{
    const int Float = 0x1406;
    const int UnsignedByte = 0x1401;
    readonly DeviceTwins<Mesh, Buffers> twins = new(Upload, Release);
    readonly ConditionalWeakTable<Mesh, Outline> outlines = [];

    sealed record Outline(Task<Mesh?> Made);

    sealed record Buffers(uint Array, int Count, List<uint> Held);

    public void Draw(Mesh mesh)
    {
        var buffers = twins.Get(mesh);
        Rlgl.EnableVertexArray(buffers.Array);
        Rlgl.DrawVertexArrayElements(0, buffers.Count, null);
        Rlgl.DisableVertexArray();
    }

    /// <summary>The band that smooths the mesh's edges, worked out aside; none until it is there, unless somebody waits for it.</summary>
    public Mesh? OutlineOf(Mesh mesh, bool waits)
    {
        var made = outlines.GetValue(mesh, static of => new Outline(Task.Run(() => Fringe.Make(of)))).Made;
        return waits || made.IsCompleted ? made.GetAwaiter().GetResult() : null;
    }

    public void Sweep() => twins.Sweep();
    public void Dispose() => twins.Dispose();

    static void Release(Buffers buffers)
    {
        Rlgl.UnloadVertexArray(buffers.Array);
        buffers.Held.ForEach(static buffer => Rlgl.UnloadVertexBuffer(buffer));
    }

    static Buffers Upload(Mesh mesh)
    {
        var (corners, indices) = Weld(mesh);
        var array = Rlgl.LoadVertexArray();
        var held = new List<uint>();
        Rlgl.EnableVertexArray(array);
        Attribute(held, 0, corners.ConvertAll(corner => mesh.Positions[corner]), 3, Float, normalized: false);
        if (mesh.Texture is { } texture)
            Attribute(held, 1, corners.ConvertAll(corner => texture[corner]), 2, Float, normalized: false);
        Attribute(held, 2, corners.ConvertAll(corner => mesh.Normals[corner]), 3, Float, normalized: false);
        Attribute(held, 3, corners.ConvertAll(corner => Pack(mesh.Colors[corner])), 4, UnsignedByte, normalized: true);
        fixed (void* data = indices)
            held.Add(Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false));
        Rlgl.DisableVertexArray();
        return new Buffers(array, indices.Length, held);
    }

    /// <summary>Corners that are alike in everything are worked out only once in each frame.</summary>
    static (List<int> Corners, ushort[] Indices) Weld(Mesh mesh)
    {
        var places = new Dictionary<(Vector3, Vector3, Rgba, Vector2), ushort>();
        var corners = new List<int>();
        var indices = new ushort[mesh.Indices.Length];
        for (var i = 0; i < indices.Length; i++)
        {
            int at = mesh.Indices[i];
            var corner = (mesh.Positions[at], mesh.Normals[at], mesh.Colors[at], mesh.Texture?[at] ?? default);
            if (!places.TryGetValue(corner, out var place))
            {
                places[corner] = place = (ushort)corners.Count;
                corners.Add(at);
            }
            indices[i] = place;
        }
        return (corners, indices);
    }

    static uint Pack(Rgba color)
    {
        return Channel(color.R) | (Channel(color.G) << 8) | (Channel(color.B) << 16) | (Channel(color.A) << 24);

        static uint Channel(float value) => (uint)(Math.Clamp(value, 0, 1) * 255);
    }

    static void Attribute<T>(List<uint> held, uint location, List<T> values, int components, int type, bool normalized) where T : unmanaged
    {
        fixed (void* data = CollectionsMarshal.AsSpan(values))
            held.Add(Rlgl.LoadVertexBuffer(data, values.Count * sizeof(T), false));
        Rlgl.SetVertexAttribute(location, components, type, normalized, 0, 0);
        Rlgl.EnableVertexAttribute(location);
    }
}
