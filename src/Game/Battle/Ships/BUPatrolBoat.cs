/*
 * Supplies the patrol boat's starting records and turning triggers. The Russian fleet holds three,
 * told apart by ids 1 to 3.
 */
namespace Quarvel.Corvane;

/// <summary>Small, and the last to be found.</summary>
public sealed class BUPatrolBoat() : BattleUnit(UnitType.PatrolBoat)
{
    public static Record StandardFleetSetupData => UnitRecord.Default(UnitType.PatrolBoat, 7, 9);
    public static Record ClassicFleetSetupData => UnitRecord.Default(UnitType.PatrolBoat, 4, 9);
    public static Record RussianFleetSetupDataFirst => UnitRecord.Default(UnitType.PatrolBoat, 6, 9, id: 1);
    public static Record RussianFleetSetupDataSecond => UnitRecord.Default(UnitType.PatrolBoat, 8, 9, id: 2);
    public static Record RussianFleetSetupDataThird => UnitRecord.Default(UnitType.PatrolBoat, 9, 5, id: 3);

    protected override (int X, int Y) FallbackAnchor => (7, 9);

    /// <summary>
    /// Compares enum numbers: fleets up to and including French use the inherited Turning, so
    /// renumbering FleetType would change their animations.
    /// </summary>
    public override string[] AnimationTriggers => FleetType > FleetType.French ? [Left, Right] : Turning;
}
