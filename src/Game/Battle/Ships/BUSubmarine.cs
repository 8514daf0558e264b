namespace Quarvel.Corvane;

/// <summary>Hard to see, with a tender beside it.</summary>
public sealed class BUSubmarine() : BattleUnit(UnitType.Submarine)
{
    public static Record StandardFleetSetupData => UnitRecord.Default(UnitType.Submarine, 4, 8);

    protected override (int X, int Y) FallbackAnchor => (4, 8);

    public override string[] AnimationTriggers => FleetType switch
    {
        FleetType.Mexican or FleetType.Brazil or FleetType.Indian => [Left, Right],
        FleetType.Japanese => ["AircraftStart", "LandingPlatform"],
        >= FleetType.German and <= FleetType.French => Turning,
        _ => [],
    };
}
