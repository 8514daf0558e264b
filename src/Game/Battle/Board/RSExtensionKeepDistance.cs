namespace Quarvel.Corvane;

/// <summary>No ship may touch another, not even at a corner, and loot keeps away from ships.</summary>
public static class RSExtensionKeepDistance
{
    /// <summary>Whether placements must obey now.</summary>
    public static bool IsEnabled { get; set; }

    public static bool IsTileSurroundedByOtherUnits(Tile tile, BattleUnit? unit, Grid grid) =>
        Neighbours(tile, grid).Any(neighbour => neighbour.Units.Exists(other => other != unit));

    public static bool IsUnitPositionValid(BattleUnit unit, Grid grid) =>
        !IsEnabled || !Array.Exists(unit.Connectors, cell => cell.ConnectedTile is { } tile && IsTileSurroundedByOtherUnits(tile, unit, grid));

    public static bool IsLootPositionValid(int x, int y, Grid grid) =>
        !IsEnabled || grid.GetTile(new(x, y)) is not { } tile || !IsTileSurroundedByOtherUnits(tile, null, grid);

    /// <summary>The water around a wreck that nobody has shot at yet: nothing else can lie there.</summary>
    public static List<Tile> GetSurroundingTiles(BattleUnit unit, Grid grid)
    {
        var tiles = new List<Tile>();
        foreach (var cell in unit.Connectors)
        {
            if (cell.ConnectedTile is not { } center)
                continue;
            foreach (var tile in Neighbours(center, grid))
            {
                if (!tile.IsTarget() && tile.IsPlain() && !tiles.Contains(tile))
                    tiles.Add(tile);
            }
        }
        return tiles;
    }

    static IEnumerable<Tile> Neighbours(Tile tile, Grid grid)
    {
        var (column, row) = ((int)tile.GridPosition.X, (int)tile.GridPosition.Y);
        for (var x = Math.Max(column - 1, 0); x <= Math.Min(column + 1, grid.GridSize - 1); x++)
        {
            for (var y = Math.Max(row - 1, 0); y <= Math.Min(row + 1, grid.GridSize - 1); y++)
                yield return grid.Tiles[x + (y * grid.GridSize)];
        }
    }
}
