using System.Globalization;

namespace Quarvel.Corvane.Customization;

/// <summary>
/// Coats of paint by ship: the record has an entry for each nation ("ft4"), in that one for each ship ("ut2", a special one "ut2_7"),
/// and there the codes in the order in which they came.
/// </summary>
public sealed class PaintJobInventory(string storedAs)
{
    Record document = StoredDocument.ReadRecord(storedAs);

    public Record Document => document;
    public int Count => document.Values.Sum(static ships => CountIn(ships));

    public IReadOnlyList<string> Of(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId) =>
        ShipsOf(fleetType)?.GetValueOrDefault(ShipKey(unitType, uniqueBattleUnitId)) is List<object?> codes ? [.. codes.OfType<string>()] : [];

    /// <summary>Whether any ship has it.</summary>
    public bool Contains(string code) =>
        document.Values.OfType<Record>().Any(ships => ships.Values.OfType<List<object?>>().Any(codes => codes.Contains(code)));

    /// <summary>The coats of all nations' ships of a kind, special ones aside.</summary>
    public int CountOf(UnitType unitType) => document.Values.OfType<Record>()
        .Sum(ships => (ships.GetValueOrDefault(ShipKey(unitType, 0)) as List<object?>)?.Count ?? 0);

    public int CountOf(FleetType fleetType) => CountIn(ShipsOf(fleetType));

    /// <summary>The coats of a kind of ship of one nation, its special ones among them.</summary>
    public int CountOf(UnitType unitType, FleetType fleetType) => ShipsOf(fleetType)?
        .Where(ship => ship.Key.Split('_')[0] == ShipKey(unitType, 0)).Sum(static ship => (ship.Value as List<object?>)?.Count ?? 0) ?? 0;

    /// <summary>False when the ship has it.</summary>
    public bool Add(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId, string code)
    {
        if (ShipsOf(fleetType) is not { } ships)
            document[FleetKey(fleetType)] = ships = [];
        var key = ShipKey(unitType, uniqueBattleUnitId);
        if (ships.GetValueOrDefault(key) is not List<object?> codes)
            ships[key] = codes = [];
        if (codes.Contains(code))
            return false;
        codes.Add(code);
        return true;
    }

    public bool Remove(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId, string code) =>
        ShipsOf(fleetType)?.GetValueOrDefault(ShipKey(unitType, uniqueBattleUnitId)) is List<object?> codes && codes.Remove(code);

    public void Clear(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId) =>
        ShipsOf(fleetType)?.Remove(ShipKey(unitType, uniqueBattleUnitId));

    public void Clear() => document.Clear();

    public void Save() => StoredDocument.Write(storedAs, document);

    public void Replace(Record other)
    {
        document = other;
        Save();
    }

    Record? ShipsOf(FleetType fleetType) => document.GetValueOrDefault(FleetKey(fleetType)) as Record;

    static int CountIn(object? ships) => (ships as Record)?.Values.OfType<List<object?>>().Sum(static codes => codes.Count) ?? 0;
    static string FleetKey(FleetType fleetType) => string.Create(CultureInfo.InvariantCulture, $"ft{(int)fleetType}");

    static string ShipKey(UnitType unitType, int uniqueBattleUnitId) => uniqueBattleUnitId > 0
        ? string.Create(CultureInfo.InvariantCulture, $"ut{(int)unitType}_{uniqueBattleUnitId}")
        : string.Create(CultureInfo.InvariantCulture, $"ut{(int)unitType}");
}
