/*
 * Builds a short text code from a ship's fleet, type and optional unique id, and reads the fleet
 * back out of one.
 */
using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>Names one ship: F2_U4 for a nation's kind of ship, F2_U4_ID7 for a special one.</summary>
public static class BattleUnitShortCode
{
    public static string GetBattleUnitShortCode(FleetType fleetType, UnitType unitType, int uniqueBattleUnitId)
    {
        var code = string.Create(CultureInfo.InvariantCulture, $"F{(int)fleetType}_U{(int)unitType}");
        // Ids below 1 mark an ordinary ship and add no suffix.
        return uniqueBattleUnitId < 1 ? code : string.Create(CultureInfo.InvariantCulture, $"{code}_ID{uniqueBattleUnitId}");
    }

    public static FleetType GetFleetType(string shortCode)
    {
        // Only the part before the first underscore counts: F2_U4_ID7 gives 2, cast without
        // checking that FleetType defines it.
        var first = shortCode.Split('_')[0];
        if (first.Length > 1 && int.TryParse(first.AsSpan(1), NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            return (FleetType)number;
        Host.Current.Log.Error($"Wrong shortcode format for: {shortCode}");
        return FleetType.Neutral;
    }
}
