using System.Globalization;

namespace Brinewake.Wire;

/// <summary>
/// The record of one ship of a fleet: "ut" kind, "ft" nation, "rot" degrees, "x" and "y" the anchor's tile, "id" its number among
/// its kind, "ubuid" a special ship, "sc_pj" its paint job, "occpdt" the tiles that it covers. Readers take numbers and texts.
/// </summary>
public static class UnitRecord
{
    /// <summary>A ship of a default fleet.</summary>
    public static Record Default(UnitType unitType, int x, int y, int id = 0)
    {
        var record = new Record { ["ut"] = (long)unitType, ["ft"] = 0L, ["rot"] = "0", ["x"] = Text(x), ["y"] = Text(y) };
        if (id != 0)
            record["id"] = (long)id;
        return record;
    }

    /// <summary>
    /// Lets only readable ships in: with a number missing or unreadable it fails as for any damaged document, instead of later, on the board.
    /// </summary>
    public static Record Checked(Record unit)
    {
        _ = (UnitTypeOf(unit), FleetTypeOf(unit), AnchorOf(unit), RotationOf(unit), IdOf(unit), UniqueIdOf(unit));
        foreach (var place in unit.GetValueOrDefault("occpdt") as List<object?> ?? [])
            _ = AnchorOf(Json.AsRecord(place));
        return unit;
    }

    public static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    public static UnitType UnitTypeOf(Record unit) => (UnitType)QVHelper.SafeIntCast(unit["ut"]);

    /// <summary>A nation that only newer versions know counts as none.</summary>
    public static FleetType FleetTypeOf(Record unit) =>
        (FleetType)Number(unit, "ft") is var nation && Enum.IsDefined(nation) ? nation : FleetType.Neutral;

    public static int IdOf(Record unit) => Number(unit, "id");
    public static int UniqueIdOf(Record unit) => Number(unit, "ubuid");
    public static string? PaintJobOf(Record unit) => QVHelper.SafeStringCast(unit.GetValueOrDefault("sc_pj"));
    public static float RotationOf(Record unit) => QVHelper.SafeFloatCast(unit.GetValueOrDefault("rot"));
    public static (int X, int Y) AnchorOf(Record unit) => ((int)QVHelper.SafeFloatCast(unit["x"]), (int)QVHelper.SafeFloatCast(unit["y"]));

    /// <summary>The tiles that the ship covers, wherever they lie.</summary>
    public static IEnumerable<(int X, int Y)> TilesOf(Record unit)
    {
        var type = UnitTypeOf(unit);
        if (!Enum.IsDefined(type))
            throw new FormatException($"Nobody knows a ship of the kind {type}.");
        var ((x, y), quarters) = (AnchorOf(unit), ShipShape.QuartersOf(RotationOf(unit)));
        return ShipShape.CellsOf(type).Select(cell => ShipShape.Turned(cell, quarters)).Select(cell => (x + cell.X, y + cell.Y));
    }

    /// <summary>Sets an optional entry, or takes it away when it has no value.</summary>
    public static void SetOrRemove(Record unit, string key, object? value)
    {
        if (value is null or 0 or "")
            unit.Remove(key);
        else
            unit[key] = value is int number ? (long)number : value;
    }

    static int Number(Record unit, string key) => QVHelper.SafeIntCast(unit.GetValueOrDefault(key));
}
