namespace Quarvel.Corvane;

/// <summary>A nation's ship that strengthens the fleet in which it sails.</summary>
public sealed record SynergyUnit(UnitType UnitType, FleetType FleetType)
{
    public const int BonusInPercent = 25;

    public string ShortCode => FormattableString.Invariant($"U{(int)UnitType}_F{(int)FleetType}");
    public bool IsAvailableByPlayer => Profile.HasBlueprintCompleted(UnitType, FleetType, 0);

    public bool HasSynergy(FleetSetup setup) => setup.HasActiveUnit(UnitType, FleetType, 0);
}
