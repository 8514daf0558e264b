/*
 * Supplies the sea fortress's records and animation triggers. Among the default fleets only the
 * Russian one uses it, with four fortresses told apart by id.
 */
namespace Quarvel.Corvane;

/// <summary>A tower in the sea.</summary>
public sealed class BUSeaFortress() : BattleUnit(UnitType.SeaFortress)
{
    public static Record RussianFleetSetupDataFirst => UnitRecord.Default(UnitType.SeaFortress, 1, 4, id: 1);
    public static Record RussianFleetSetupDataSecond => UnitRecord.Default(UnitType.SeaFortress, 3, 4, id: 2);
    public static Record RussianFleetSetupDataThird => UnitRecord.Default(UnitType.SeaFortress, 5, 4, id: 3);
    public static Record RussianFleetSetupDataFourth => UnitRecord.Default(UnitType.SeaFortress, 7, 4, id: 4);

    protected override (int X, int Y) FallbackAnchor => (6, 8);

    /// <summary>
    /// The same for every fleet, unlike the triggers of the other ships here.
    /// </summary>
    public override string[] AnimationTriggers => ["Trigger_Turrets", "Trigger_Crane"];

    public override string[] AnimationSinkTriggers => ["Trigger_Sink"];
}
