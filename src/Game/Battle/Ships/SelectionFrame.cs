using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A thin frame on the board, around a chosen ship or the tile that is aimed at.</summary>
static class SelectionFrame
{
    const float Width = 0.055f;
    const float Depth = -0.05f;

    public static SceneObject Make(SceneObject ship, UnitType type) => Make(ship, ShipShape.Middle(type), ShipShape.Size(type));

    public static SceneObject Make(SceneObject parent, Vector2 middle, Vector2 size)
    {
        var frame = new SceneObject("Selection", parent) { Pose = { Position = new Vector3(middle, Depth) } };
        var half = size / 2;
        foreach (var (at, edge) in new[]
        {
            (new Vector2(0, half.Y), new Vector2(size.X + Width, Width)), (new Vector2(0, -half.Y), new Vector2(size.X + Width, Width)),
            (new Vector2(half.X, 0), new Vector2(Width, size.Y)), (new Vector2(-half.X, 0), new Vector2(Width, size.Y)),
        })
            new SceneObject("Edge", frame) { Pose = { Position = new Vector3(at, 0) } }.Add(
                new Sprite { Size = edge, Tint = ColorPalette.SecondColor, Queue = 3200 });
        return frame;
    }
}
