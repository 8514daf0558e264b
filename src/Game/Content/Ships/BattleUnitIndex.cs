namespace Quarvel.Corvane;

/// <summary>The special ships by their short codes.</summary>
public sealed class BattleUnitIndex : Catalogue<BattleUnitIndex>
{
    OrderedDictionary<string, BattleUnitData>? ships;

    public bool HasData(string shortCode) => ships?.ContainsKey(shortCode) ?? false;

    public BattleUnitData? GetData(string shortCode)
    {
        if (ships is null)
            Host.Current.Log.Error("Error: Battle Unit Resources is null!");
        else if (ships.TryGetValue(shortCode, out var data))
            return data;
        Host.Current.Log.Warning($"Shortcode {shortCode} not found in BattleUnitIndex!");
        return null;
    }

    public BattleUnitData? GetData(FleetType fleetType, UnitType unitType, int uniqueBattleUnitId) =>
        GetData(BattleUnitShortCode.GetBattleUnitShortCode(fleetType, unitType, uniqueBattleUnitId));

    public List<BattleUnitData> GetAllDataForFleetAndUnitType(FleetType fleetType, UnitType unitType) =>
        GetAllUnits().FindAll(data => data.FleetType == fleetType && data.UnitType == unitType);

    public List<BattleUnitData> GetAllUnits() => ships is null ? [] : [.. ships.Values];

    /// <summary>Files a ship; the first of a short code stays.</summary>
    public void AddData(BattleUnitData data)
    {
        ships ??= [];
        if (!ships.TryAdd(data.ShortCode, data))
            Host.Current.Log.Error($"{data.ShortCode} already exists in Battle Unit Index!");
    }

    /// <summary>The catalogue that the program brings along.</summary>
    internal static BattleUnitIndex Make()
    {
        var index = new BattleUnitIndex();
        foreach (var ship in SpecialShip.All)
            index.AddData(new BattleUnitData(ship));
        return index;
    }
}
