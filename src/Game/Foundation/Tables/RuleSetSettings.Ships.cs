namespace Quarvel.Corvane;

public sealed partial class RuleSetSettings
{
    const int ShipLevels = 104;

    /// <summary>From these levels on, each level costs this much more than the one before.</summary>
    static readonly (int Level, float Growth)[] shipGrowth = [(2, 1.05f), (20, 1.03f), (50, 1.02f), (80, 1.01f)];
    List<long>? smallShips;
    List<long>? mediumShips;
    List<long>? largeShips;

    public IReadOnlyList<long> GetShipExperienceProgressList(UnitType unitType) => unitType switch
    {
        UnitType.Battleship or UnitType.Carrier => largeShips ??= ShipTable(250),
        UnitType.Cruiser or UnitType.Submarine => mediumShips ??= ShipTable(150),
        _ => smallShips ??= ShipTable(50),
    };

    public long GetMaxShipExperienceForUnit(UnitType unitType) => GetShipExperienceProgressList(unitType)[^1];
    public int GetShipLevelForExperience(long experience, UnitType unitType) => CountReached(GetShipExperienceProgressList(unitType), experience);

    public long GetShipExperiencePointsNeedForLevel(int level, UnitType unitType)
    {
        var table = GetShipExperienceProgressList(unitType);
        return level == 0 ? 0 : level < 0 || level > table.Count ? -1 : table[level - 1];
    }

    static List<long> ShipTable(long first)
    {
        var table = new List<long> { first };
        var step = (double)first;
        for (var level = 2; level <= ShipLevels; level++)
        {
            step = Math.Ceiling(step * shipGrowth.Last(growth => level >= growth.Level).Growth);
            table.Add(table[^1] + (long)step);
        }
        return table;
    }
}
