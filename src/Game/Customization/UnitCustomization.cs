namespace Quarvel.Corvane.Customization;

/// <summary>How one ship of the player's fleet looks. It reads itself from a ship's record, too.</summary>
public sealed class UnitCustomization
{
    public UnitCustomization() { }
    public UnitCustomization(Record dict) => FromDictionary(dict);

    public UnitType UnitType { get; set; }

    /// <summary>The ship's number among those of its kind.</summary>
    public int UnitId { get; set; }
    public FleetType FleetType { get; set; }
    public int UniqueBattleUnitId { get; set; }
    public string? ShortCodePaintJob { get; set; }

    public void FromDictionary(Record dict)
    {
        dict.Read("ut", value => UnitType = (UnitType)QVHelper.SafeIntCast(value));
        dict.Read("ft", value => FleetType = (FleetType)QVHelper.SafeIntCast(value));
        dict.Read("id", value => UnitId = QVHelper.SafeIntCast(value));
        dict.Read("ubuid", value => UniqueBattleUnitId = QVHelper.SafeIntCast(value));
        dict.Read("sc_pj", value => ShortCodePaintJob = QVHelper.SafeStringCast(value));
    }

    public Record ToDictionary()
    {
        var record = new Record { ["ut"] = (long)UnitType, ["ft"] = (long)FleetType };
        record.AddIfNotZero("id", Math.Max(0, UnitId));
        record.AddIfNotZero("ubuid", Math.Max(0, UniqueBattleUnitId));
        if (!string.IsNullOrEmpty(ShortCodePaintJob))
            record["sc_pj"] = ShortCodePaintJob;
        return record;
    }

    /// <summary>Takes another nation's or a special ship, in the paint that the player prefers for it.</summary>
    public void ChangeFleetType(FleetType fleetType, int uniqueBattleUnitId)
    {
        ShortCodePaintJob = Blueprint.GetPreferredPaintJobShortCode(UnitType, fleetType, uniqueBattleUnitId);
        FleetType = fleetType;
        UniqueBattleUnitId = uniqueBattleUnitId;
    }
}
