namespace Quarvel.Corvane;

/// <summary>One cell of a ship and the tile that it covers.</summary>
public sealed class Connector(BattleUnit unit, (int X, int Y) cell)
{
    public BattleUnit Unit { get; } = unit;

    /// <summary>Where the cell lies from the ship's anchor, rows growing downwards.</summary>
    public (int X, int Y) Cell { get; } = cell;
    public Tile? ConnectedTile { get; private set; }

    /// <summary>Leaves the old tile and covers the new one; none takes the cell off the board.</summary>
    public void Connect(Tile? tile)
    {
        ConnectedTile?.Free(this);
        ConnectedTile = tile;
        tile?.Occupy(this);
    }
}
