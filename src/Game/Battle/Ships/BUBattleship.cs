/*
 * Supplies the battleship's starting records and its animation triggers. The records feed the
 * Standard and Classic defaults in FleetSetup; the Russian default has no battleship.
 */
namespace Quarvel.Corvane;

/// <summary>A capital ship.</summary>
public sealed class BUBattleship() : BattleUnit(UnitType.Battleship)
{
    public static Record StandardFleetSetupData => UnitRecord.Default(UnitType.Battleship, 0, 7);
    public static Record ClassicFleetSetupData => UnitRecord.Default(UnitType.Battleship, 0, 7);

    protected override (int X, int Y) FallbackAnchor => (0, 7);

    /// <summary>
    /// Names must match the ship's animation set, which differs by fleet; a fleet not listed uses
    /// the inherited Turning.
    /// </summary>
    public override string[] AnimationTriggers => FleetType switch
    {
        FleetType.Spanish or FleetType.Italian or FleetType.Polish or FleetType.Russian or FleetType.Brazil or FleetType.Indian => [Left, Right],
        FleetType.Turkish => [Left, Right, "TurretsUpDown"],
        FleetType.Japanese => [Left, Right, "AircraftStart"],
        FleetType.Mexican => ["BattleMode"],
        _ => Turning,
    };
}
