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

    /// <summary>Which ship it is, wherever it sails.</summary>
    public (UnitType, FleetType, int) Ship => (UnitType, FleetType, UniqueBattleUnitId);

    public void FromDictionary(Record dict) => StoredFields.Read(RecordReader.Strict(dict), Visit);
    public Record ToDictionary() => StoredFields.Write(Visit);

    void Visit(StoredFields fields)
    {
        UnitType = fields.Choice("ut", UnitType);
        FleetType = fields.Choice("ft", FleetType);
        UnitId = fields.RareNumber("id", Math.Max(0, UnitId));
        UniqueBattleUnitId = fields.RareNumber("ubuid", Math.Max(0, UniqueBattleUnitId));
        ShortCodePaintJob = fields.RareText("sc_pj", ShortCodePaintJob);
    }

    /// <summary>Takes another nation's or a special ship, in the paint that the player prefers for it.</summary>
    public void ChangeFleetType(FleetType fleetType, int uniqueBattleUnitId)
    {
        ShortCodePaintJob = Blueprint.GetPreferredPaintJobShortCode(UnitType, fleetType, uniqueBattleUnitId);
        FleetType = fleetType;
        UniqueBattleUnitId = uniqueBattleUnitId;
    }
}
