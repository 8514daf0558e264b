namespace Quarvel.Corvane;

/// <summary>The plans of one ship. With all of them it can join the fleet.</summary>
public sealed partial class Blueprint
{
    /// <summary>How many ships make a nation's fleet whole: there are no plans of sea fortresses.</summary>
    public const int KindsOfShips = 6;

    bool isOwned;

    public Blueprint(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId = 0)
    {
        (UnitType, FleetType, UniqueBattleUnitId) = (unitType, fleetType, uniqueBattleUnitId);
        Experience = new BlueprintExperience(this);
    }

    public Blueprint(Record dict)
    {
        Experience = new BlueprintExperience(this);
        StoredFields.Read(new RecordReader(dict), Visit);
    }

    public UnitType UnitType { get; private set; }
    public FleetType FleetType { get; private set; }

    /// <summary>0 for a nation's own design; above that a ship of the catalogue.</summary>
    public int UniqueBattleUnitId { get; private set; }
    public BlueprintState State { get; set; }

    /// <summary>May be above <see cref="MaxAmount"/>.</summary>
    public int CurrentAmount { get; set; }

    /// <summary>What the match or purchase on show has brought. Never stored.</summary>
    public int DeltaAmount { get; private set; }
    public string? PreferredPaintJobShortCode { get; set; }
    public BlueprintExperience Experience { get; }

    public (UnitType, FleetType, int) Key => (UnitType, FleetType, UniqueBattleUnitId);
    public bool IsUnique => UniqueBattleUnitId > 0;
    public int MaxAmount => MaxAmountOf(UnitType);
    public int DisplayAmount => Math.Clamp(CurrentAmount, 0, MaxAmount);
    public int RemainingBlueprints => Math.Max(0, MaxAmount - CurrentAmount);

    /// <summary>Its last plan was found, and the player has not looked at it since.</summary>
    public bool IsNewShip => State == BlueprintState.Unlocked && FleetType != FleetType.Neutral;

    public bool IsCompleted => FleetType == FleetType.Neutral || IsOwned;

    /// <summary>Once complete, a ship stays the player's. One of the catalogue is never found piece by piece.</summary>
    bool IsOwned => isOwned |= FleetType != FleetType.Neutral && !IsUnique && CurrentAmount >= MaxAmount;

    public void Complete()
    {
        CurrentAmount = MaxAmount;
        isOwned = true;
    }

    public void SetDeltaAmount(int amount) => DeltaAmount = Math.Min(amount, MaxAmount - CurrentAmount);

    public Blueprint GetCopy() => new(UnitType, FleetType, UniqueBattleUnitId) { CurrentAmount = CurrentAmount, State = State };

    public bool IsSameShip(Blueprint other) => Key == other.Key;

    /// <summary>Others need not know what paint the player prefers.</summary>
    public Record ToDictionary(bool isForOthers = false)
    {
        var record = StoredFields.Write(Visit);
        if (isForOthers)
            record.Remove("prefPaintJob");
        return record;
    }

    /// <summary>The paint that the player prefers for a ship.</summary>
    public static string? GetPreferredPaintJobShortCode(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId) =>
        Profile.GetBlueprint(unitType, fleetType, uniqueBattleUnitId)?.PreferredPaintJobShortCode;

    /// <summary>The caller saves.</summary>
    public static void SetPreferredPaintJobShortCode(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId, string? shortCode) =>
        Profile.GetBlueprint(unitType, fleetType, uniqueBattleUnitId)?.PreferredPaintJobShortCode = shortCode;

    public static int MaxAmountOf(UnitType unitType) => unitType switch
    {
        UnitType.Battleship => 1200,
        UnitType.Carrier => 1500,
        UnitType.Cruiser => 600,
        UnitType.Submarine => 900,
        UnitType.Destroyer => 300,
        UnitType.PatrolBoat => 150,
        _ => WithoutPlans(unitType),
    };

    static int WithoutPlans(UnitType unitType)
    {
        Host.Current.Log.Error($"max amount for Unit Type {unitType} not defined");
        return 200;
    }

    void Visit(StoredFields fields)
    {
        UnitType = fields.Choice("ut", UnitType);
        FleetType = fields.Choice("ft", FleetType);
        UniqueBattleUnitId = fields.RareNumber("ubuid", UniqueBattleUnitId);
        CurrentAmount = fields.NumberAsText("ca", CurrentAmount);
        State = fields.Choice("s", State);
        PreferredPaintJobShortCode = fields.RareText("prefPaintJob", PreferredPaintJobShortCode);
        isOwned = fields.RareNumber("obu", IsOwned ? 1 : 0) > 0;
        if (fields.IsStored("exp") || !fields.IsReading && IsCompleted)
            fields.Value("exp", Experience, ReadExperience, static experience => experience.ToDictionary());
    }

    BlueprintExperience ReadExperience(object? value)
    {
        Experience.FromDictionary(Json.AsRecord(value));
        return Experience;
    }
}
