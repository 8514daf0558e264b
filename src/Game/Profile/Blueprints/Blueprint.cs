namespace Quarvel.Corvane;

/// <summary>The plans of one ship. With all of them it can join the fleet.</summary>
public sealed class Blueprint(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId)
{
    public UnitType unitType { get; } = unitType;
    public FleetType fleetType { get; } = fleetType;
    public int uniqueBattleUnitId { get; } = uniqueBattleUnitId;
    public bool isCompleted => false;

    public Blueprint GetCopy() => new(unitType, fleetType, uniqueBattleUnitId);

    public bool IsSameShip(Blueprint other) =>
        (unitType, fleetType, uniqueBattleUnitId) == (other.unitType, other.fleetType, other.uniqueBattleUnitId);

    /// <summary>The paint that the player prefers for a ship.</summary>
    public static string? GetPreferredPaintJobShortCode(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId) => null;

    /// <summary>Adds found plans to the player's own and returns the ships that they complete.</summary>
    public static List<Blueprint>? Collect(List<Loot> loot) => null;
}
