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

    /// <summary>Draws plain or textured shapes given in the world, without light: four corners each, in order around them.</summary>
    public abstract void Quads(ReadOnlySpan<WorldVertex> corners, Image? image, Blend blend);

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
