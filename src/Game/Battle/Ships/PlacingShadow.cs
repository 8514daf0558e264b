using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>Darkens the cells that a ship takes while the fleet is placed; under a finger, those on which it would land.</summary>
sealed class PlacingShadow(BattleUnit ship) : WorldVisual
{
    const float OverSea = -0.006f;
    const float Side = 0.94f;
    static readonly Rgba dark = new(0, 0.03f, 0.08f, 0.42f);

    public override int Queue { get; set; } = Sea.Surface + 25;

    protected override void Paint(WorldPainter painter)
    {
        var board = ship.Grid;
        var anchor = board.NearestTile(new Vector2(ship.Pose.Position.X, ship.Pose.Position.Y)).Pose.Position;
        var world = board.Pose.World;
        var half = board.TileSize * Side / 2;
        var (right, up) = (Vector3.TransformNormal(Vector3.UnitX * half, world), Vector3.TransformNormal(Vector3.UnitY * half, world));
        foreach (var cell in ship.Connectors)
        {
            var (x, y) = ShipShape.Turned(cell.Cell, ship.Quarters);
            var at = new Vector3(anchor.X + (x * board.TileSize), anchor.Y - (y * board.TileSize), OverSea);
            painter.Quad(Vector3.Transform(at, world), right, up, null, dark, Blend.Alpha);
        }
    }
}
