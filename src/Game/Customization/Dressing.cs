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
    }

    extension(Grid board)
    {
        public void UpdateUnitFleetType(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId, int id)
        {
            if (board.GetBattleUnitInGrid(unitType, id) is not { } unit || unit.FleetType == fleetType)
                return;
            unit.ShortCodePaintJob = Blueprint.GetPreferredPaintJobShortCode(unitType, fleetType, unit.UniqueBattleUnitId);
            unit.SetFleetType(fleetType, uniqueBattleUnitId, forceUpdate: false);
        }
    }
}
