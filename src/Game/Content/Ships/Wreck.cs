using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>What remains to be seen of a sunk ship: its shape, dim under the water. The white water around it goes.</summary>
public sealed class Wreck(SceneObject hull, Model3D foam, string picture, Area cells) : Component
{
    const float Wet = 0.01f;
    const float Clear = 0.3f;
    const float Gone = 1.1f;
    /// <summary>What lies under water, also where the water is only painted.</summary>
    internal static readonly Rgba Drowned = new(0.24f, 0.30f, 0.36f, 0.88f);
    Sprite sprite = null!;

    protected override void Created()
    {
        var shape = new SceneObject("Wreck", Owner);
        sprite = shape.Add(new Sprite { Size = cells.Size, Tint = Rgba.Clear, Queue = Sea.Surface + 50 });
    }

    protected override void LateFrame()
    {
        var depth = hull.Alive()?.Pose.WorldPosition.Z ?? 0;
        // Most ships never need their picture.
        if (depth > Wet)
            sprite.Image ??= Host.Current.Assets.Load<Image>(picture);
        foam.Material.Color = Rgba.White.WithAlpha(1 - Math.Clamp(depth / Gone, 0, 1));
        sprite.Tint = Drowned.Faded(Math.Clamp((depth - Clear) / (Gone - Clear), 0, 1));
        if (sprite.Tint.A > 0)
            sprite.Owner.Pose.WorldPosition = Vector3.Transform(new Vector3(cells.Center, 0), Pose.World) with { Z = -0.02f };
    }
}
