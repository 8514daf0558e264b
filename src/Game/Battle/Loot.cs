using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A reward that drifts under a tile: blueprints for one ship, or for any.</summary>
public sealed class Loot
{
    /// <summary>Stands in records where others name a kind of ship.</summary>
    public const int AnyUnitType = 600;

    /// <summary>So many items lie under a board.</summary>
    public const int MostOnBoard = 3;

    /// <summary>More than any tile hides, whatever another device tells.</summary>
    const int MostAmount = 200;

    public Loot(Vector2 position, int amount, UnitType unitType, FleetType fleetType, LootType lootType)
    {
        this.Position = position;
        this.Amount = amount;
        this.UnitType = unitType;
        this.FleetType = fleetType;
        this.LootType = lootType;
    }

    /// <summary>Fails when an entry that every item has is missing.</summary>
    public Loot(Record dict)
    {
        var place = dict["pos"] as Record ?? throw new FormatException("Loot has no place.");
        Position = new Vector2(QVHelper.SafeFloatCast(place["x"]), QVHelper.SafeFloatCast(place["y"]));
        Amount = Math.Clamp(QVHelper.SafeIntCast(dict["amt"]), 0, MostAmount);
        var type = QVHelper.SafeIntCast(dict["ut"]);
        IsUniversalBlueprint = type == AnyUnitType;
        if (!IsUniversalBlueprint)
            UnitType = (UnitType)type;
        FleetType = (FleetType)QVHelper.SafeIntCast(dict["ft"]);
        dict.Read("lt", value => LootType = (LootType)QVHelper.SafeIntCast(value));
        dict.Read("tier", value => Tier = QVHelper.SafeIntCast(value));
    }

    /// <summary>Column and row on the board.</summary>
    public Vector2 Position { get; set; }
    public int Amount { get; set; }

    /// <summary>The item's index on its board, which sets its size.</summary>
    public int Tier { get; set; }
    public UnitType UnitType { get; }
    public FleetType FleetType { get; }
    public LootType LootType { get; private set; }
    public bool IsUniversalBlueprint { get; init; }
    public bool IsExtraLoot => LootType == LootType.FUF;

    public Record ToDictionary() => new()
    {
        ["pos"] = Position,
        ["amt"] = (long)Amount,
        ["ut"] = IsUniversalBlueprint ? UnitRecord.Text(AnyUnitType) : (long)UnitType,
        ["ft"] = (long)FleetType,
        ["lt"] = (long)LootType,
        ["tier"] = (long)Tier,
    };
}
