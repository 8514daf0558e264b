using System.Numerics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// Meshes in the memory of the graphics card. They go with the object that described them. What is about to come into view is worked out
/// by workers and handed over one by one, so that no frame pays for a whole fleet.
/// </summary>
sealed unsafe class Meshes : IDisposable
{
    const int Float = 0x1406;
    const int UnsignedByte = 0x1401;

    /// <summary>How many corners may go to the graphics card in one frame before anybody sees them.</summary>
    const int CornersAhead = 12_000;
    readonly DeviceTwins<Mesh, Buffers> twins;
    readonly ConditionalWeakTable<Mesh, Task<Welded>> foreseen = [];

    /// <summary>The bands that smooth the edges of meshes, and what workers have made of them so far; none where a mesh needs no band.</summary>
    readonly DeviceTwins<Mesh, Buffers> fringes;
    readonly ConditionalWeakTable<Mesh, Task<Welded?>> foreseenFringes = [];
    int cornersAhead;

    /// <summary>Kept, since it is asked for each mesh in each frame.</summary>
    readonly ConditionalWeakTable<Mesh, Task<Welded?>>.CreateValueCallback beginFringe;

    public Meshes()
    {
        twins = new(mesh => Upload(TakeWelded(mesh)), Release);
        fringes = new(mesh => Upload(TakeFringe(mesh)), Release);
        beginFringe = static mesh => Task.Run(() => Fringe.Make(mesh) is { } fringe ? Weld(fringe) : null);
    }

    /// <summary>What the graphics card is to get.</summary>
    public sealed record Welded(Vector3[] Positions, Vector2[]? Texture, Vector3[] Normals, uint[] Colors, ushort[] Indices);

    sealed record Buffers(uint Array, int Count, List<uint> Held);

    public void Draw(Mesh mesh) => Draw(twins.Get(mesh));

    /// <summary>Only where <see cref="HasFringe"/> says so.</summary>
    public void DrawFringe(Mesh mesh) => Draw(fringes.Get(mesh));

    static void Draw(Buffers buffers)
    {
        Rlgl.EnableVertexArray(buffers.Array);
        Rlgl.DrawVertexArrayElements(0, buffers.Count, null);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Whether there is a band that smooths the mesh's edges. It is worked out aside; who cannot do without it waits.</summary>
    public bool HasFringe(Mesh mesh, bool waits) => fringes.Has(mesh) || FindFringe(mesh, waits) is not null;

    public void BeginFrame() => cornersAhead = CornersAhead;

    /// <summary>Gets a mesh ready that cannot be seen yet, and the band around it if it will need one.</summary>
    public void Foresee(Mesh mesh, bool hasFringe)
    {
        if (hasFringe && cornersAhead > 0 && !fringes.Has(mesh) && FindFringe(mesh, waits: false) is { } fringe)
        {
            cornersAhead -= fringe.Positions.Length;
            _ = fringes.Get(mesh);
        }
        if (cornersAhead <= 0 || twins.Has(mesh) || WeldAside(mesh) is not { IsCompleted: true } ready)
            return;
        cornersAhead -= ready.Result.Positions.Length;
        _ = twins.Get(mesh);
    }

    /// <summary>Lets a worker get a mesh ready for the graphics card.</summary>
    public Task<Welded> WeldAside(Mesh mesh) => foreseen.GetValue(mesh, static mesh => Task.Run(() => Weld(mesh)));

    public void Sweep()
    {
        twins.Sweep();
        fringes.Sweep();
    }

    public void Dispose()
    {
        twins.Dispose();
        fringes.Dispose();
    }

    static void Release(Buffers buffers)
    {
        Rlgl.UnloadVertexArray(buffers.Array);
        buffers.Held.ForEach(static buffer => Rlgl.UnloadVertexBuffer(buffer));
    }

    Welded? FindFringe(Mesh mesh, bool waits)
    {
        var made = foreseenFringes.GetValue(mesh, beginFringe);
        return waits || made.IsCompleted ? made.GetAwaiter().GetResult() : null;
    }

    Welded TakeFringe(Mesh mesh)
    {
        var fringe = FindFringe(mesh, waits: true)!;
        foreseenFringes.Remove(mesh);
        return fringe;
    }

    Welded TakeWelded(Mesh mesh)
    {
        var welded = foreseen.TryGetValue(mesh, out var ready) ? ready.GetAwaiter().GetResult() : Weld(mesh);
        foreseen.Remove(mesh);
        return welded;
    }

    static Buffers Upload(Welded welded)
    {
        var (positions, texture, normals, colors, indices) = welded;
        var array = Rlgl.LoadVertexArray();
        var held = new List<uint>();
        Rlgl.EnableVertexArray(array);
        Attribute(held, 0, positions, 3, Float, normalized: false);
        if (texture is not null)
            Attribute(held, 1, texture, 2, Float, normalized: false);
        Attribute(held, 2, normals, 3, Float, normalized: false);
        Attribute(held, 3, colors, 4, UnsignedByte, normalized: true);
        fixed (void* data = indices)
            held.Add(Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false));
        Rlgl.DisableVertexArray();
        return new Buffers(array, indices.Length, held);
    }

    /// <summary>Corners that are alike in everything are worked out only once in each frame.</summary>
    static Welded Weld(Mesh mesh)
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
        return new Welded(
            Take(mesh.Positions), mesh.Texture is { } texture ? Take(texture) : null, Take(mesh.Normals),
            [.. corners.Select(corner => Pack(mesh.Colors[corner], Channel(mesh.Colors[corner].A)))], indices);

        T[] Take<T>(T[] all) => [.. corners.Select(corner => all[corner])];
    }

    /// <summary>A colour as the graphics card reads it, with an opacity up to 255.</summary>
    public static uint Pack(Rgba color, uint opacity) => Channel(color.R) | (Channel(color.G) << 8) | (Channel(color.B) << 16) | (opacity << 24);

    static uint Channel(float value) => (uint)(Math.Clamp(value, 0, 1) * 255);

    static void Attribute<T>(List<uint> held, uint location, T[] values, int components, int type, bool normalized) where T : unmanaged
    {
        fixed (void* data = values)
            held.Add(Rlgl.LoadVertexBuffer(data, values.Length * sizeof(T), false));
        Rlgl.SetVertexAttribute(location, components, type, normalized, 0, 0);
        Rlgl.EnableVertexAttribute(location);
    }
}
