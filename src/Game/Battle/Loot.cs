using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A reward that drifts under a tile: blueprints for one ship, or for any.</summary>
public sealed class Loot
{
    const int KindsWithBlueprints = 6;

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
        Amount = QVHelper.SafeIntCast(dict["amt"]);
        var type = QVHelper.SafeIntCast(dict["ut"]);
        IsUniversalBlueprint = type == FreeBlueprintCurrency.UnitTypeValue;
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
    public bool IsUniversalBlueprint { get; private init; }
    public bool IsExtraLoot => LootType == LootType.FUF;

    public Record ToDictionary() => new()
    {
        ["pos"] = Position,
        ["amt"] = (long)Amount,
        ["ut"] = IsUniversalBlueprint ? UnitRecord.Text(FreeBlueprintCurrency.UnitTypeValue) : (long)UnitType,
        ["ft"] = (long)FleetType,
        ["lt"] = (long)LootType,
        ["tier"] = (long)Tier,
    };

    /// <summary>Everything that the player can still use.</summary>
    public static List<Loot> GetAvailableLootList(IReadOnlyList<Blueprint> blueprints)
    {
        var available = new List<Loot>();
        for (var fleet = 0; fleet < Constants.MaxFleetCount; fleet++)
        {
            for (var unit = 0; unit < KindsWithBlueprints; unit++)
            {
                if (!blueprints.Any(blueprint => (int)blueprint.FleetType == fleet && (int)blueprint.UnitType == unit && blueprint.IsCompleted))
                    available.Add(new Loot(Vector2.Zero, 0, (UnitType)unit, (FleetType)fleet, LootType.Grid));
            }
        }
        return available;
    }

    public static Loot GetAvailableRandomLoot()
    {
        var available = GetAvailableLootList(Profile.Instance.Blueprints);
        return available.Count > 0
            ? Host.Current.Chance.Pick(available)
            : new Loot(Vector2.Zero, 0, UnitType.Battleship, FleetType.Neutral, LootType.Grid) { IsUniversalBlueprint = true };
    }

    /// <summary>Sets how much the item holds: later ones hold more.</summary>
    public static int SetAmountForLoot(Loot loot, int index)
    {
        var luck = Host.Current.Chance.Range(0, 3);
        loot.Amount = loot.IsUniversalBlueprint ? index + 1 : (5 * luck) + (10 * index) + 10;
        if (BlueprintBonus.IsBonusActive)
            loot.Amount += BlueprintBonus.Bonus;
        loot.Tier = index;
        return loot.Amount;
    }
}
