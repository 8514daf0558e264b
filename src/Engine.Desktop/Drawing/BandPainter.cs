/*
 * Draws outline bands in two stages: a worker task builds an Outline for a mesh, then each Draw
 * traces it for the given eye into one shared corner array, uploads the filled part and draws it
 * as indexed quads. The array and the device buffers are made at the first draw that needs them.
 * Every traced mesh overwrites the corners of the one before.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Draws the bands around meshes anew for each view. All share one piece of the device's memory.</summary>
sealed unsafe class BandPainter : IDisposable
{
    const int Float = 0x1406;
    const int UnsignedByte = 0x1401;
    /// <summary>
    /// Four corners each make 16384, so the highest index, 16383, fits a ushort.
    /// </summary>
    const int MostBands = 4096;
    /// <summary>
    /// Keys are held weakly, so an outline does not keep its mesh alive.
    /// </summary>
    readonly ConditionalWeakTable<Mesh, Task<Outline>> outlines = [];
    readonly ConditionalWeakTable<Mesh, Task<Outline>>.CreateValueCallback begin = static mesh => Task.Run(() => new Outline(mesh));
    BandCorner[]? corners;
    uint array;
    uint held;
    uint order;

    /// <summary>Until a worker has found the mesh's edges it has no band, unless somebody cannot do without.</summary>
    public void Draw(Mesh mesh, in Eye eye, bool waits)
    {
        var outline = outlines.GetValue(mesh, begin);
        if (!waits && !outline.IsCompleted)
            return;
        if (corners is null)
            TakeMemory();
        // Blocks only if the caller waits and the worker is still busy; a failure in the worker is
        // thrown here.
        var count = outline.GetAwaiter().GetResult().Trace(eye, corners!);
        if (count == 0)
            return;
        fixed (void* data = corners)
            Rlgl.UpdateVertexBuffer(held, data, count * sizeof(BandCorner), 0);
        Rlgl.EnableVertexArray(array);
        // Four corners become two triangles: 8 corners give 12 indices.
        Rlgl.DrawVertexArrayElements(0, count / 4 * 6, null);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        if (corners is null)
            return;
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(held);
        Rlgl.UnloadVertexBuffer(order);
    }

    void TakeMemory()
    {
        corners = new BandCorner[MostBands * 4];
        array = Rlgl.LoadVertexArray();
        // Must stay bound until the end, since it records the attributes and the index buffer.
        Rlgl.EnableVertexArray(array);
        fixed (void* data = corners)
            held = Rlgl.LoadVertexBuffer(data, corners.Length * sizeof(BandCorner), true);
        Attribute(0, 3, Float, normalized: false, at: 0);
        Attribute(2, 3, Float, normalized: false, at: sizeof(Vector3));
        Attribute(1, 2, Float, normalized: false, at: 2 * sizeof(Vector3));
        Attribute(3, 4, UnsignedByte, normalized: true, at: (2 * sizeof(Vector3)) + sizeof(Vector2));
        ReadOnlySpan<int> quad = [0, 1, 2, 0, 2, 3];
        var indices = new ushort[MostBands * 6];
        // For i = 7 this gives 4 + 1 = 5, the second corner of the second band.
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)((i / 6 * 4) + quad[i % 6]);
        fixed (void* data = indices)
            order = Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    static void Attribute(uint location, int components, int type, bool normalized, int at)
    {
        Rlgl.SetVertexAttribute(location, components, type, normalized, sizeof(BandCorner), at);
        Rlgl.EnableVertexAttribute(location);
    }
}
