/*
 * Supplies the destroyer's starting records and animation triggers. Classic and Russian fleets
 * hold two destroyers, so their records carry ids 1 and 2 to tell them apart.
 */
namespace Quarvel.Corvane;

/// <summary>The fleet's watchdog.</summary>
public sealed class BUDestroyer() : BattleUnit(UnitType.Destroyer)
{
    public static Record StandardFleetSetupData => UnitRecord.Default(UnitType.Destroyer, 6, 8);
    public static Record ClassicFleetSetupDataFirst => UnitRecord.Default(UnitType.Destroyer, 2, 8, id: 1);
    public static Record ClassicFleetSetupDataSecond => UnitRecord.Default(UnitType.Destroyer, 3, 8, id: 2);
    public static Record RussianFleetSetupDataFirst => UnitRecord.Default(UnitType.Destroyer, 2, 8, id: 1);
    public static Record RussianFleetSetupDataSecond => UnitRecord.Default(UnitType.Destroyer, 4, 8, id: 2);

    protected override (int X, int Y) FallbackAnchor => (6, 8);

    /// <summary>
    /// Italian destroyers have no triggers, so callers must accept an empty array. Spanish is cut
    /// out of the range and uses Turning.
    /// </summary>
    public override string[] AnimationTriggers => FleetType switch
    {
        FleetType.Italian => [],
        > FleetType.French and not FleetType.Spanish => [Left, Right],
        _ => Turning,
    };
}
