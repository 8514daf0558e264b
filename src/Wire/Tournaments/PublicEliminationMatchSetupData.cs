namespace Brinewake.Wire;

/// <summary>A knockout tournament that anybody may join. The server tells of it, and so does whoever waits in it and looks for others.</summary>
public sealed class PublicEliminationMatchSetupData
{
    public PublicEliminationMatchSetupData() { }
    public PublicEliminationMatchSetupData(Record dict) => FromDictionary(dict);

    public string? Id { get; set; }
    public FleetSetupType FleetSetupType { get; set; }
    public RuleType RuleType { get; set; }
    public bool KeepOneFieldDistance { get; set; }
    public int MaxPlayers { get; set; } = 4;

    /// <summary>Its place in the list.</summary>
    public int ListId { get; set; }

    /// <summary>By the clock on the player's wall.</summary>
    public DateTime ExpiresTime { get; private set; }
    public bool Expires { get; private set; }

    public Record ToDictionary() => StoredFields.Write(Visit);
    public void FromDictionary(Record dict) => StoredFields.Read(new RecordReader(dict), Visit);

    void Visit(StoredFields fields)
    {
        Id = fields.Text("id", Id);
        FleetSetupType = fields.Value("fleetSetupType", FleetSetupType, QVHelper.SafeFleetSetupTypeCast, static type => (long)type);
        RuleType = fields.Value("ruleType", RuleType, QVHelper.SafeRuleTypeCast, static type => (long)type);
        KeepOneFieldDistance = fields.Switch("keepDistance", KeepOneFieldDistance);
        MaxPlayers = fields.Number("maxPlayers", MaxPlayers);
        ListId = fields.Number("listId", ListId);
        Expires |= fields.IsStored("expires");
        ExpiresTime = fields.Added("expires", ExpiresTime, static time => QVHelper.UnixTimestampToDateTime(QVHelper.SafeLongCast(time)));
    }
}
