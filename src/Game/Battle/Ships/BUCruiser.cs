/*
 * Supplies one starting record for each default composition and the cruiser's animation triggers
 * by fleet.
 */
namespace Quarvel.Corvane;

/// <summary>Fast and well armed.</summary>
public sealed class BUCruiser() : BattleUnit(UnitType.Cruiser)
{
    public static Record StandardFleetSetupData => UnitRecord.Default(UnitType.Cruiser, 3, 8);
    public static Record ClassicFleetSetupData => UnitRecord.Default(UnitType.Cruiser, 1, 8);
    public static Record RussianFleetSetupData => UnitRecord.Default(UnitType.Cruiser, 0, 8);

    protected override (int X, int Y) FallbackAnchor => (3, 8);

    /// <summary>
    /// Italian and Russian are matched before the range above French, which depends on the enum's
    /// numeric order and gives the plain turning pair.
    /// </summary>
    public override string[] AnimationTriggers => FleetType switch
    {
        FleetType.Italian => [Left, Right, "AircraftStart"],
        FleetType.Russian => [Left, Right, "RocketStart"],
        > FleetType.French => [Left, Right],
        _ => Turning,
    };
}
