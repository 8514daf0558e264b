/*
 * Supplies the carrier's starting record and the triggers for its aircraft and sinking animations.
 * Of the default fleets, only the Standard one includes it.
 */
namespace Quarvel.Corvane;

/// <summary>A floating airfield.</summary>
public sealed class BUCarrier() : BattleUnit(UnitType.Carrier)
{
    public static Record StandardFleetSetupData => UnitRecord.Default(UnitType.Carrier, 1, 7);

    protected override (int X, int Y) FallbackAnchor => (1, 7);

    /// <summary>
    /// Italian and unlisted fleets use names with the Trigger_ prefix, the others do not, so the
    /// spelling must be kept per fleet.
    /// </summary>
    public override string[] AnimationTriggers => FleetType switch
    {
        FleetType.Mexican or FleetType.Turkish or FleetType.Polish or FleetType.Russian or FleetType.Japanese => [
            "AircraftStart", "AircraftFly", "AircraftFly2"],
        FleetType.Spanish => ["AircraftStart", "AircraftFly", "AircraftFly2", "HeliStart"],
        FleetType.Italian => ["Trigger_Start", "Trigger_Fleet"],
        _ => ["Trigger_PlaneStart", "Trigger_PlaneFleet", "Trigger_PlaneFleet_2", "Trigger_PlaneFleet_3"],
    };

    /// <summary>
    /// Only the Italian carrier replaces the inherited sink triggers.
    /// </summary>
    public override string[] AnimationSinkTriggers => FleetType == FleetType.Italian ? ["Trigger_Sink_01", "Trigger_Sink_02"] : base.AnimationSinkTriggers;

    public override string[] AnimationOceanSinkTriggers => ["Sink1", "Sink4", "Sink5"];
}
