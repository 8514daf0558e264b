using System.Numerics;

namespace Brinewake.Engine;

/// <summary>The shadow of the models on and below an object: their meshes flattened onto the world's shadow plane.</summary>
public sealed class ModelShadow : WorldVisual
{
    readonly Material material = new() { IsUnlit = true, Blend = Blend.Alpha, ShowsBothSides = true };

    public ModelShadow() => Queue = 1900;

    /// <summary>How far above the plane the shadow lies, so that the plane does not cover it.</summary>
    public float Lift { get; set; } = 0.01f;

    protected internal override void Paint(WorldPainter painter)
    {
        var world = Host.Current.World;
        if (world.ShadowPlane is not { } plane)
            return;
        material.Color = world.Shadow;
        var flat = Matrix4x4.CreateShadow(world.SunDirection, plane) * Matrix4x4.CreateTranslation(plane.Normal * Lift);
        Paint(painter, Owner, flat);
    }

    void Paint(WorldPainter painter, SceneObject at, Matrix4x4 flat)
    {
        if (!at.ActiveInTree)
            return;
        if (at.Get<Model3D>() is { IsRunning: true, CastsShadow: true, Mesh: { } mesh })
            painter.Mesh(mesh, at.Pose.World * flat, material);
        foreach (var child in at.Children)
            Paint(painter, child, flat);
    }
}
