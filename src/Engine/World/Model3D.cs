namespace Brinewake.Engine;

/// <summary>A mesh in the world.</summary>
public sealed class Model3D : WorldVisual
{
    public Mesh? Mesh { get; set; }
    public Material Material { get; set; } = new();
    public bool CastsShadow { get; set; }

    public override int Queue
    {
        get => Material.Queue;
        set => Material.Queue = value;
    }

    protected internal override void Paint(WorldPainter painter)
    {
        if (Mesh is not null)
            painter.Mesh(Mesh, Pose.World, Material);
    }
}
