/*
 * Builds the ready-made fleets a match can start from, each by passing ship records to Of, which
 * wraps them in a new FleetSetup. The three named defaults take their records from the ship
 * classes' static setup properties, so a starting position is changed there and not here.
 * DefaultFleetSetup chooses among them by composition, while the tutorial fleet is written out in
 * place through its local At.
 */
namespace Quarvel.Corvane;

public sealed partial class FleetSetup
{
    public static FleetSetup CreateEmpty() => new();

    public static FleetSetup StandardDefault() => Of(
        FleetSetupType.Standard, BUBattleship.StandardFleetSetupData, BUCarrier.StandardFleetSetupData, BUCruiser.StandardFleetSetupData,
        BUSubmarine.StandardFleetSetupData, BUDestroyer.StandardFleetSetupData, BUPatrolBoat.StandardFleetSetupData);

    public static FleetSetup ClassicDefault() => Of(
        FleetSetupType.Classic, BUBattleship.ClassicFleetSetupData, BUCruiser.ClassicFleetSetupData, BUDestroyer.ClassicFleetSetupDataFirst,
        BUDestroyer.ClassicFleetSetupDataSecond, BUPatrolBoat.ClassicFleetSetupData);

    public static FleetSetup RussianDefault() => Of(
        FleetSetupType.Russian, BUCruiser.RussianFleetSetupData, BUDestroyer.RussianFleetSetupDataFirst, BUDestroyer.RussianFleetSetupDataSecond,
        BUPatrolBoat.RussianFleetSetupDataFirst, BUPatrolBoat.RussianFleetSetupDataSecond, BUPatrolBoat.RussianFleetSetupDataThird,
        BUSeaFortress.RussianFleetSetupDataFirst, BUSeaFortress.RussianFleetSetupDataSecond, BUSeaFortress.RussianFleetSetupDataThird,
        BUSeaFortress.RussianFleetSetupDataFourth);

    /// <summary>
    /// Undefined and any other unlisted value fall through to the Standard fleet, so a caller gets
    /// a playable fleet for every input.
    /// </summary>
    public static FleetSetup DefaultFleetSetup(FleetSetupType setupType) => setupType switch
    {
        FleetSetupType.Classic => ClassicDefault(),
        FleetSetupType.Russian => RussianDefault(),
        _ => StandardDefault(),
    };

    /// <summary>The fixed fleet of the first lesson's opponent.</summary>
    public static FleetSetup StandardTutorial()
    {
        // The numbers after the type are rotation, x and y, in that order: the battleship is
        // turned 270 and placed at x 5, y 1.
        return Of(
            FleetSetupType.Standard, At(UnitType.Battleship, 270, 5, 1), At(UnitType.Carrier, 0, 0, 4), At(UnitType.Cruiser, 270, 3, 8),
            At(UnitType.Submarine, 0, 8, 4), At(UnitType.Destroyer, 270, 7, 7), At(UnitType.PatrolBoat, 0, 5, 5));

        // Numbers are stored as long, the enum included, in the same form as the other integers
        // put into records.
        static Record At(UnitType type, long rotation, long x, long y) =>
            new() { ["ut"] = (long)type, ["ft"] = 0L, ["rot"] = rotation, ["x"] = x, ["y"] = y };
    }

    /// <summary>
    /// The records are kept as passed, not copied; title, wins, losses and rotation stay at their
    /// initial values.
    /// </summary>
    static FleetSetup Of(FleetSetupType type, params List<Record> units) => new() { FleetSetupType = type, ListUnits = units };
}
