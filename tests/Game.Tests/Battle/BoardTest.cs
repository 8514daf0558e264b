using System.Numerics;
using Quarvel.Corvane.Tests.Match;

namespace Quarvel.Corvane.Tests.Battle;

/// <summary>A board before a camera, within reach of a finger. With WATCH=1 it shows its sea and its ships.</summary>
public abstract class BoardTest : MatchTest
{
    readonly Camera camera;

    protected BoardTest() : base(showsContent: true) => camera = new SceneObject("Camera") { Pose = { Position = new Vector3(0, 0, -20) } }
        .Add(new Camera { IsOrthographic = true, OrthographicSize = 6, ClearColor = Rgba.Parse("#0D3B57") });

    protected Grid MakeBoard(FleetSetup? fleet = null, int size = 10)
    {
        var board = Grid.Create(null, 1, size);
        board.ActiveGridCam = camera;
        if (fleet is not null)
            board.CreateAndPlaceFleet(fleet, addList: null);
        return board;
    }

    protected void Look(Grid board) => board.ActiveGridCam = camera;

    /// <summary>A ship of its own, turned counter-clockwise by quarters.</summary>
    protected static Record Ship(UnitType type, int x, int y, int quarters = 0, int id = 0)
    {
        var ship = UnitRecord.Default(type, x, y, id);
        ship["rot"] = quarters * 90L;
        return ship;
    }

    /// <summary>Puts ships where a test wants them, whatever the composition says.</summary>
    protected static List<BattleUnit> Put(Grid board, params Record[] ships) => [.. ships.Select(ship =>
    {
        var unit = BattleUnit.CreateUnitFromSetupData(ship, board)!;
        board.ConnectConnectorsWithTiles(unit);
        return unit;
    })];

    /// <summary>Where a place of the board lies on the screen; halves are the edges between tiles.</summary>
    protected Vector2 PixelOf(Grid board, float column, float row)
    {
        var at = camera.WorldToScreen(board.Pose.ToWorld(new Vector3(board.GridStartPos + new Vector2(column, -row), 0)));
        return new Vector2(at.X, at.Y);
    }

    /// <summary>The tiles that a ship covers, such as "3/7 3/8".</summary>
    protected static string TilesOf(BattleUnit unit) =>
        string.Join(' ', unit.Connectors.Select(static cell => cell.ConnectedTile is { } tile ? $"{tile.GridPosition.X}/{tile.GridPosition.Y}" : "-"));
}
