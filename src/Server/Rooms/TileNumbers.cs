namespace Brinewake.Server.Rooms;

/// <summary>Numbers the tiles of a board by rows.</summary>
static class TileNumbers
{
    /// <summary>Longer than a row of the board, so that a tile beside it has a number of its own.</summary>
    const int RowLength = 15;

    public static int Of(int x, int y) => y * RowLength + x;
    public static HashSet<int> Of(Record ship) => [.. UnitRecord.TilesOf(ship).Select(static tile => Of(tile.X, tile.Y))];

    /// <summary>The tile and all that touch it, also beside the board.</summary>
    public static IEnumerable<int> Around(int tile) =>
        from row in Enumerable.Range(-1, 3)
        from column in Enumerable.Range(-1, 3)
        select tile + (row * RowLength) + column;
}
