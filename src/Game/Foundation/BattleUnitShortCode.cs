using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>Names one ship: F2_U4 for a nation's kind of ship, F2_U4_ID7 for a special one.</summary>
public static class BattleUnitShortCode
{
    public static string GetBattleUnitShortCode(FleetType fleetType, UnitType unitType, int uniqueBattleUnitId)
    {
        var code = string.Create(CultureInfo.InvariantCulture, $"F{(int)fleetType}_U{(int)unitType}");
        return uniqueBattleUnitId < 1 ? code : string.Create(CultureInfo.InvariantCulture, $"{code}_ID{uniqueBattleUnitId}");
    }
}
