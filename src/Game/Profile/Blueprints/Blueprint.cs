namespace Quarvel.Corvane;

/// <summary>The plans of one ship. With all of them it can join the fleet.</summary>
public sealed class Blueprint(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId)
{
    public UnitType UnitType { get; } = unitType;
    public FleetType FleetType { get; } = fleetType;
    public int UniqueBattleUnitId { get; } = uniqueBattleUnitId;
    public bool IsCompleted => false;

    public Blueprint GetCopy() => new(UnitType, FleetType, UniqueBattleUnitId);

    public bool IsSameShip(Blueprint other) =>
        (UnitType, FleetType, UniqueBattleUnitId) == (other.UnitType, other.FleetType, other.UniqueBattleUnitId);

    /// <summary>The paint that the player prefers for a ship.</summary>
    public static string? GetPreferredPaintJobShortCode(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId) => null;

    /// <summary>Adds found plans to the player's own and returns the ships that they complete.</summary>
    public static List<Blueprint>? Collect(List<Loot> loot) => null;
}
