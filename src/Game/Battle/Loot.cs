using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A reward that drifts under a tile: blueprints for one ship, or for any.</summary>
public sealed class Loot
{
    const int KindsWithBlueprints = 6;

    public Loot(Vector2 position, int amount, UnitType unitType, FleetType fleetType, LootType lootType)
    {
        this.position = position;
        this.amount = amount;
        this.unitType = unitType;
        this.fleetType = fleetType;
        this.lootType = lootType;
    }

    /// <summary>Fails when an entry that every item has is missing.</summary>
    public Loot(Record dict)
    {
        var place = dict["pos"] as Record ?? throw new FormatException("Loot has no place.");
        position = new Vector2(QVHelper.SafeFloatCast(place["x"]), QVHelper.SafeFloatCast(place["y"]));
        amount = QVHelper.SafeIntCast(dict["amt"]);
        var type = QVHelper.SafeIntCast(dict["ut"]);
        IsUniversalBlueprint = type == FreeBlueprintCurrency.UnitTypeValue;
        if (!IsUniversalBlueprint)
            unitType = (UnitType)type;
        fleetType = (FleetType)QVHelper.SafeIntCast(dict["ft"]);
        dict.Read("lt", value => lootType = (LootType)QVHelper.SafeIntCast(value));
        dict.Read("tier", value => tier = QVHelper.SafeIntCast(value));
    }

    /// <summary>Column and row on the board.</summary>
    public Vector2 position { get; set; }
    public int amount { get; set; }

    /// <summary>The item's index on its board, which sets its size.</summary>
    public int tier { get; set; }
    public UnitType unitType { get; }
    public FleetType fleetType { get; }
    public LootType lootType { get; private set; }
    public bool IsUniversalBlueprint { get; private init; }
    public bool IsExtraLoot => lootType == LootType.FUF;

    public Record ToDictionary() => new()
    {
        ["pos"] = position,
        ["amt"] = (long)amount,
        ["ut"] = IsUniversalBlueprint ? UnitRecord.Text(FreeBlueprintCurrency.UnitTypeValue) : (long)unitType,
        ["ft"] = (long)fleetType,
        ["lt"] = (long)lootType,
        ["tier"] = (long)tier,
    };

    /// <summary>Everything that the player can still use.</summary>
    public static List<Loot> GetAvailableLootList(IReadOnlyList<Blueprint> blueprints)
    {
        var available = new List<Loot>();
        for (var fleet = 0; fleet < Constants.MaxFleetCount; fleet++)
        {
            for (var unit = 0; unit < KindsWithBlueprints; unit++)
            {
                if (!blueprints.Any(blueprint => (int)blueprint.fleetType == fleet && (int)blueprint.unitType == unit && blueprint.isCompleted))
                    available.Add(new Loot(Vector2.Zero, 0, (UnitType)unit, (FleetType)fleet, LootType.Grid));
            }
        }
        return available;
    }

    public static Loot GetAvailableRandomLoot()
    {
        var available = GetAvailableLootList(Profile.Instance.blueprints);
        return available.Count > 0
            ? Host.Current.Chance.Pick(available)
            : new Loot(Vector2.Zero, 0, UnitType.Battleship, FleetType.Neutral, LootType.Grid) { IsUniversalBlueprint = true };
    }

    /// <summary>Sets how much the item holds: later ones hold more.</summary>
    public static int SetAmountForLoot(Loot loot, int index)
    {
        var luck = Host.Current.Chance.Range(0, 3);
        loot.amount = loot.IsUniversalBlueprint ? index + 1 : (5 * luck) + (10 * index) + 10;
        if (BlueprintBonus.IsBonusActive)
            loot.amount += BlueprintBonus.Bonus;
        loot.tier = index;
        return loot.amount;
    }
}
