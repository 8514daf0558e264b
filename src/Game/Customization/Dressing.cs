namespace Quarvel.Corvane.Customization;

/// <summary>Puts the player's choice onto ships.</summary>
public static class Dressing
{
    extension(FleetSetup fleet)
    {
        /// <summary>Dresses the ships as the player chose: nation, special ship, paint job.</summary>
        public void InjectFleetCustomization(FleetCustomization? fleetCustomization)
        {
            foreach (var unit in fleet.ListUnits)
            {
                if (!unit.ContainsKey("ft") && !unit.ContainsKey("ut"))
                {
                    Host.Current.Log.Error("fleet type and unit type is missing!");
                    continue;
                }
                if (fleetCustomization?.GetUnitCustomization(UnitRecord.UnitTypeOf(unit), UnitRecord.IdOf(unit)) is not { } look)
                    continue;
                unit["ft"] = (long)look.FleetType;
                UnitRecord.SetOrRemove(unit, "ubuid", Math.Max(0, look.UniqueBattleUnitId));
                UnitRecord.SetOrRemove(unit, "sc_pj", look.ShortCodePaintJob);
            }
        }

        /// <summary>Whether the player has this paint for all of these ships. Sea fortresses take any.</summary>
        public bool CompareUnitsOwnPaintJob(string? shortCode) => fleet.ListUnits.TrueForAll(unit =>
            UnitRecord.UnitTypeOf(unit) == UnitType.SeaFortress ||
            PaintJobManager.HasPaintJobUnlocked(UnitRecord.UnitTypeOf(unit), UnitRecord.FleetTypeOf(unit), UnitRecord.UniqueIdOf(unit), shortCode));
    }
}
