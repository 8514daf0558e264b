/*
 * Splits the catalogue into the ships that the player has completed and those he has not, asking
 * the profile about each at every call.
 */
namespace Quarvel.Corvane;

/// <summary>Which ships of the catalogue the player has.</summary>
public static class SpecialShipsOwned
{
    extension(BattleUnitIndex index)
    {
        public List<BattleUnitData> GetUnownedUnits() => index.GetAllUnits().FindAll(static ship => !IsOwned(ship));
        public List<BattleUnitData> GetOwnedDailyBattleUnits() => index.GetAllUnits().FindAll(IsOwned);
    }

    static bool IsOwned(BattleUnitData ship) => Profile.HasBlueprintCompleted(ship.UnitType, ship.FleetType, ship.Id);
}
