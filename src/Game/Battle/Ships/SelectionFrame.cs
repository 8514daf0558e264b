using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>The frame around the ship that the player has chosen.</summary>
static class SelectionFrame
{
    const float Width = 0.05f;

    public static SceneObject Make(SceneObject ship, UnitType type)
    {
        var frame = new SceneObject("Selection", ship) { Pose = { Position = new Vector3(ShipShape.Middle(type), -0.05f) } };
        var half = (ShipShape.Size(type) / 2) + new Vector2(0.02f);
        foreach (var (at, size) in new[]
        {
            (new Vector2(0, half.Y), new Vector2(half.X * 2, Width)), (new Vector2(0, -half.Y), new Vector2(half.X * 2, Width)),
            (new Vector2(half.X, 0), new Vector2(Width, half.Y * 2)), (new Vector2(-half.X, 0), new Vector2(Width, half.Y * 2)),
        })
            new SceneObject("Edge", frame) { Pose = { Position = new Vector3(at, 0) } }.Add(new Sprite { Size = size, Tint = ColorPalette.SecondColor });
        return frame;
    }
}
