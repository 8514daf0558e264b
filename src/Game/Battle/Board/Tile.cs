using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>One cell of a board: what covers it, what was shot at it, what drifts under it.</summary>
public sealed class Tile : Component
{
    public Vector2 gridPosition { get; init; }
    public required Grid grid { get; init; }

    /// <summary>An entry for each ship's cell above the tile. A ship that is gone may still stand here until the board is checked.</summary>
    public List<BattleUnit> units { get; private set; } = [];
    public GridMarker? gridMarker { get; set; }
    public List<Connector> touchingConnectors { get; private set; } = [];
    public Loot? loot { get; set; }

    /// <summary>Known to be empty.</summary>
    public bool isMarked { get; private set; }
    public ReplayShotType ReplayShotType { get; set; }
    public ReplaySpecialTile ReplaySpecialTile { get; set; }

    public void Occupy(Connector connector)
    {
        if (!touchingConnectors.Contains(connector))
            touchingConnectors.Add(connector);
        units.Add(connector.unit);
    }

    public void Free(Connector connector)
    {
        touchingConnectors.Remove(connector);
        units.Remove(connector.unit);
    }

    public void SetMarked() => isMarked = true;

    /// <summary>Takes ships, loot and marker off the tile. What is known of the water stays known.</summary>
    public void Reset() => (units, touchingConnectors, loot, gridMarker) = ([], [], null, null);

    /// <summary>Forgets ships that are gone.</summary>
    public void DropGoneUnits() => units.RemoveAll(static unit => unit == null);

    public int UnitCount() => units.Count(static unit => unit != null);
    public BattleUnit? GetOccupyingUnit() => units.Count > 0 ? units[0] : null;

    /// <summary>Whether the tile can still be shot at.</summary>
    public bool IsPlain()
    {
        var marker = gridMarker.Alive();
        return RuleSet.IsSimultaneous ? marker is null or GMTarget : marker is null && !isMarked;
    }

    public bool IsTarget() => gridMarker.Alive() is GMTarget;
}
