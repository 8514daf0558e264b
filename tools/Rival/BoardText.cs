namespace Brinewake.Rival;

/// <summary>A board as text: a letter for each tile.</summary>
static class BoardText
{
    const char Water = '.';
    const char Ship = 's';
    const char Hit = 'x';
    const char Wreck = '#';
    const char Miss = 'o';
    const char Loot = '$';
    const char Target = '+';

    public static string[] Draw(Grid board, bool showsShips) =>
        [.. board.Tiles.Chunk(board.GridSize).Select(row => string.Concat(row.Select(tile => SignOf(tile, showsShips))))];

    static char SignOf(Tile tile, bool showsShips) => tile.GridMarker.Alive() switch
    {
        GMHit => tile.GetOccupyingUnit() is { IsDestroyedShip: true } ? Wreck : Hit,
        GMLoot => Loot,
        GMTarget => Target,
        null => showsShips && tile.GetOccupyingUnit() is not null ? Ship : Water,
        _ => Miss,
    };
}
