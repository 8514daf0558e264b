using System.Numerics;

namespace Brinewake.Engine;

/// <summary>The shadow of the models on and below an object: their meshes flattened onto the world's shadow plane.</summary>
public sealed class ModelShadow : WorldVisual
{
    readonly List<(Mesh Mesh, Matrix4x4 Pose)> casters = [];

    public ModelShadow() => Queue = 1900;

    /// <summary>How far above the plane the shadow lies, so that the plane does not cover it.</summary>
    public float Lift { get; set; } = 0.01f;

    protected internal override void Paint(WorldPainter painter)
    {
        var world = Host.Current.World;
        if (world.ShadowPlane is not { } plane)
            return;
        var shadow = Matrix4x4.CreateShadow(world.SunDirection, plane);
        // The matrix comes with a common factor in all its places.
        shadow *= 1 / shadow.M44;
        casters.Clear();
        Collect(Owner, shadow * Matrix4x4.CreateTranslation(plane.Normal * Lift));
        if (casters.Count > 0)
            painter.Shadow(casters, Ground(plane.Normal), world.Shadow);
    }

    void Collect(SceneObject at, Matrix4x4 flat)
    {
        if (!at.ActiveInTree)
            return;
        if (at.Get<Model3D>() is { IsRunning: true, CastsShadow: true, Mesh: { } mesh })
            casters.Add((mesh, at.Pose.World * flat));
        for (var i = 0; i < at.Children.Count; i++)
            Collect(at.Children[i], flat);
    }

    /// <summary>The part of the plane that the shadow lies in: its middle and the ways to its right and upper edge.</summary>
    (Vector3 Center, Vector3 Right, Vector3 Up) Ground(Vector3 normal)
    {
        var right = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.X) > 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var up = Vector3.Cross(right, normal);
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        var height = 0f;
        foreach (var (mesh, pose) in casters)
        {
            for (var corner = 0; corner < 8; corner++)
            {
                var at = Vector3.Transform(mesh.Corner(corner), pose);
                var place = new Vector2(Vector3.Dot(at, right), Vector3.Dot(at, up));
                (min, max, height) = (Vector2.Min(min, place), Vector2.Max(max, place), Vector3.Dot(at, normal));
            }
        }
        var (center, half) = ((min + max) / 2, (max - min) / 2);
        return ((right * center.X) + (up * center.Y) + (normal * height), right * half.X, up * half.Y);
    }
}
