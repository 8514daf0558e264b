namespace Quarvel.Corvane.Interface;

/// <summary>Marks a coat of paint that a ship has got.</summary>
public sealed class BadgeNewPaintJob(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId, string shortCode) : BadgeDelayedDismiss
{
    protected override bool IsNew => PaintJobManager.New.Of(unitType, fleetType, uniqueBattleUnitId).Contains(shortCode);
    protected override void MarkSeen() => PaintJobManager.RemoveNewPaintJob(unitType, fleetType, uniqueBattleUnitId, shortCode);
}
