using System.Numerics;

namespace Brinewake.Engine;

/// <summary>A tinted picture that lies in the x-y plane of its object.</summary>
public sealed class Sprite : WorldVisual
{
    public Image? Image { get; set; }
    public Rgba Tint { get; set; } = Rgba.White;
    public Vector2 Size { get; set; } = Vector2.One;
    public Blend Blend { get; set; } = Blend.Alpha;

    protected internal override void Paint(WorldPainter painter)
    {
        if (Tint.A <= 0)
            return;
        var world = Pose.World;
        var (right, up) = (Vector3.TransformNormal(Vector3.UnitX, world), Vector3.TransformNormal(Vector3.UnitY, world));
        painter.Quad(world.Translation, right * (Size.X / 2), up * (Size.Y / 2), Image, Tint, Blend);
    }
}
