using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>One cell of a board: what covers it, what was shot at it, what drifts under it.</summary>
public sealed class Tile : Component
{
    public Vector2 GridPosition { get; init; }
    public required Grid Grid { get; init; }

    /// <summary>An entry for each ship's cell above the tile. A ship that is gone may still stand here until the board is checked.</summary>
    public List<BattleUnit> Units { get; private set; } = [];
    public GridMarker? GridMarker { get; set; }
    public List<Connector> TouchingConnectors { get; private set; } = [];
    public Loot? Loot { get; set; }

    /// <summary>Known to be empty.</summary>
    public bool IsMarked { get; private set; }
    public ReplayShotType ReplayShotType { get; set; }
    public ReplaySpecialTile ReplaySpecialTile { get; set; }

    public void Occupy(Connector connector)
    {
        if (!TouchingConnectors.Contains(connector))
            TouchingConnectors.Add(connector);
        Units.Add(connector.Unit);
    }

    public void Free(Connector connector)
    {
        TouchingConnectors.Remove(connector);
        Units.Remove(connector.Unit);
    }

    public void SetMarked() => IsMarked = true;

    /// <summary>Takes ships, loot and marker off the tile. What is known of the water stays known.</summary>
    public void Reset() => (Units, TouchingConnectors, Loot, GridMarker) = ([], [], null, null);

    /// <summary>Forgets ships that are gone.</summary>
    public void DropGoneUnits() => Units.RemoveAll(static unit => unit == null);

    public int UnitCount() => Units.Count(static unit => unit != null);
    public BattleUnit? GetOccupyingUnit() => Units.Count > 0 ? Units[0] : null;

    /// <summary>Whether the tile can still be shot at.</summary>
    public bool IsPlain()
    {
        var marker = GridMarker.Alive();
        return Grid.TakesSalvos ? marker is null or GMTarget : marker is null && !IsMarked;
    }

    public bool IsTarget() => GridMarker.Alive() is GMTarget;
}
