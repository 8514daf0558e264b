/*
 * Draws a mesh with its material at its object's pose, and while enabled is listed with the
 * Likeness found through its parents, if any.
 */
namespace Brinewake.Engine;

/// <summary>A mesh in the world.</summary>
public sealed class Model3D : WorldVisual
{
    public Mesh? Mesh
    {
        get;
        set
        {
            field = value;
            // A picture taken of the old mesh no longer fits, so it is dropped.
            Likeness?.Forget();
        }
    }

    public Material Material { get; set; } = new();
    public bool CastsShadow { get; set; }

    /// <summary>What may show a picture of this model in its place.</summary>
    internal Likeness? Likeness { get; private set; }

    public override int Queue
    {
        get => Material.Queue;
        // Stored in the material, so models that share one change queue together.
        set => Material.Queue = value;
    }

    protected override void Enabled()
    {
        base.Enabled();
        Likeness = Owner.GetInParents<Likeness>();
        Likeness?.Join(this);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Likeness?.Leave(this);
    }

    protected internal override void Paint(WorldPainter painter)
    {
        if (Mesh is not null)
            painter.Mesh(Mesh, Pose.World, Material);
    }
}
