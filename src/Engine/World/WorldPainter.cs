using System.Numerics;

namespace Brinewake.Engine;

/// <summary>Draws the world for one camera at a time. A device implements the abstract operations.</summary>
public abstract class WorldPainter
{
    internal readonly record struct Sight(WorldVisual Visual, int Queue, float Distance, int Place);

    internal List<Sight> Seen { get; } = [];

    /// <summary>The camera for which is being drawn.</summary>
    public Camera Camera { get; private set; } = null!;

    /// <summary>The camera's axes in the world, for what always faces the viewer.</summary>
    public Vector3 Right { get; private set; }
    public Vector3 Up { get; private set; }

    public virtual void Begin(Camera camera)
    {
        Camera = camera;
        Right = camera.Pose.Right;
        Up = camera.Pose.Up;
    }

    public abstract void Mesh(Mesh mesh, Matrix4x4 world, Material material);

    /// <summary>Draws plain or textured triangles given in the world, three corners each, without light.</summary>
    public abstract void Triangles(ReadOnlySpan<WorldVertex> corners, Image? image, Blend blend);

    /// <summary>The same with four corners each, in order around them.</summary>
    public abstract void Quads(ReadOnlySpan<WorldVertex> corners, Image? image, Blend blend);

    /// <summary>
    /// Darkens what lies behind flattened meshes, once wherever they cover each other. The ground is a part of their plane that holds
    /// them all: its middle and the ways to its right and upper edge. What was drawn before must be opaque.
    /// </summary>
    public abstract void Shadow(IReadOnlyList<(Mesh Mesh, Matrix4x4 Pose)> flattened, (Vector3 Center, Vector3 Right, Vector3 Up) ground, Rgba color);

    /// <summary>Solid surfaces are drawn; whatever comes now lies over them.</summary>
    public virtual void FinishSolids() { }
    public abstract void End();

    public void Quad(Vector3 center, Vector3 right, Vector3 up, Image? image, Rgba color, Blend blend)
    {
        var a = new WorldVertex(center - right - up, new Vector2(0, 1), color);
        var b = new WorldVertex(center - right + up, new Vector2(0, 0), color);
        var c = new WorldVertex(center + right + up, new Vector2(1, 0), color);
        var d = new WorldVertex(center + right - up, new Vector2(1, 1), color);
        Quads([a, b, c, d], image, blend);
    }
}
