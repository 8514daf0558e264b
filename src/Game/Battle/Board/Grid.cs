using System.Globalization;
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// One player's board. Tiles are counted by column and row from the upper left; tile (x, y) is element x + y·n. The board lies in the
/// x-y plane of its object, its middle at the origin.
/// </summary>
public sealed partial class Grid : Component
{
    /// <summary>There are labels for no more columns than that.</summary>
    public const int LargestSize = 15;
    const float TileDepth = 0.49f;
    List<Tile>? tileList;
    SceneObject? markers;

    public int PlayerId { get; init; } = 1;
    public int GridSize { get; init; } = 10;
    public float TileSize => 1;

    /// <summary>The middle of the first tile.</summary>
    public Vector2 GridStartPos => new Vector2(-0.5f, 0.5f) * (GridSize - 1) * TileSize;

    /// <summary>The outline; its y is the lower edge.</summary>
    public Area RectBorder => new(-GridSize * TileSize / 2, -GridSize * TileSize / 2, GridSize * TileSize, GridSize * TileSize);

    /// <summary>The last shot at this board, or those of the last salvo, so that nobody has to search for them.</summary>
    public List<Tile> NewestShots { get; } = [];

    public List<Tile> Tiles
    {
        get
        {
            Init();
            return tileList!;
        }
    }

    /// <summary>A board without a picture; who wants to see it dresses it.</summary>
    public static Grid Create(SceneObject? parent, int playerNumber, int size = 10) =>
        new SceneObject(string.Create(CultureInfo.InvariantCulture, $"Grid {playerNumber}"), parent).Add(
            new Grid { PlayerId = playerNumber, GridSize = Math.Clamp(size, 5, LargestSize) });

    protected override void Created() => Init();

    public void Init()
    {
        if (tileList is not null)
            return;
        tileList = new List<Tile>(GridSize * GridSize);
        var container = new SceneObject("Tiles", Owner);
        for (var y = 0; y < GridSize; y++)
        {
            for (var x = 0; x < GridSize; x++)
            {
                var holder = new SceneObject(string.Create(CultureInfo.InvariantCulture, $"Tile [ {x} / {y} ]"), container);
                holder.Pose.Position = new Vector3(GridStartPos + (new Vector2(x, -y) * TileSize), TileDepth);
                tileList.Add(holder.Add(new Tile { GridPosition = new Vector2(x, y), Grid = this }));
            }
        }
        markers = new SceneObject("Hits and Misses", Owner);
    }

    /// <summary>Whether both sides mark their targets first and fire together.</summary>
    public static bool TakesSalvos { get; set; }

    public void ResetTiles() => Tiles.ForEach(static tile => tile.Reset());

    /// <summary>The tile at a place; none outside the board.</summary>
    public Tile? GetTile(Vector2 p) =>
        p.X < 0 || p.Y < 0 || p.X >= GridSize || p.Y >= GridSize ? null : Tiles[(int)p.X + ((int)p.Y * GridSize)];

    public Tile? GetTile(float x, float y)
    {
        var (column, row) = ((int)x, (int)y);
        if (column >= 0 && row >= 0 && column < GridSize && row < GridSize)
            return Tiles[column + (row * GridSize)];
        Host.Current.Log.Error(string.Create(
            CultureInfo.InvariantCulture, $"[Grid] GetTile({x},{y}) is out of bounds for gridSize {GridSize} on grid '{Owner.Name}'."));
        return null;
    }

    public List<Tile> GetTiles(List<Vector2> positions)
    {
        var found = new List<Tile>();
        foreach (var position in positions)
        {
            if (GetTile(position) is { } tile)
                found.Add(tile);
            else
                Host.Current.Log.Error(string.Create(CultureInfo.InvariantCulture, $"[Grid] Tile ( ({position.X:F2}, {position.Y:F2}) not found!"));
        }
        return found;
    }

    public List<Tile> GetAllTiles() => Tiles;

    /// <summary>The tiles without any marker.</summary>
    public int FreeTiles() => Tiles.Count(static tile => tile.GridMarker.Alive() is null);

    public GridMarkerCountResult GetGridMarkerCount()
    {
        int shots = 0, hits = 0, misses = 0;
        foreach (var tile in Tiles)
        {
            if (tile.GridMarker.Alive() is not { IsStatisticsRelated: true } marker)
                continue;
            shots++;
            if (marker is GMHit)
                hits++;
            else if (marker is GMMiss or GMLoot)
                misses++;
        }
        return new GridMarkerCountResult(shots, hits, misses);
    }

    public SceneObject GetGridMarkerParent()
    {
        Init();
        return markers!;
    }

    public static Grid? GetGridForPlayerNumber(int number)
    {
        var grid = Host.Current.Scenes.FindAll<Grid>().Find(grid => grid.PlayerId == number);
        if (grid is null)
            Host.Current.Log.Error(string.Create(CultureInfo.InvariantCulture, $"Grid for player {number} not found!"));
        return grid;
    }

    public Tile NearestTile(Vector2 localPosition)
    {
        var place = Vector2.Clamp(PlaceAt(localPosition), Vector2.Zero, new Vector2(GridSize - 1));
        return Tiles[(int)place.X + ((int)place.Y * GridSize)];
    }

    /// <summary>Column and row of a place of the board; halves go to the even one.</summary>
    Vector2 PlaceAt(Vector2 localPosition) => new(
        MathF.Round((localPosition.X - GridStartPos.X) / TileSize), MathF.Round((GridStartPos.Y - localPosition.Y) / TileSize));
}
