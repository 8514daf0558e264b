namespace Quarvel.Corvane;

/// <summary>
/// A participant as the opponent, the server and a replay see him. Unreadable numbers fail the whole record: who takes it in from
/// outside refuses it there.
/// </summary>
public class PlayerData
{
    public PlayerData() { }
    public PlayerData(Record dict) => FromDictionary(dict);

    public string? Name { get; set; }
    public string? CountryFlag { get; set; }
    public FleetSetup? FleetSetup { get; set; }
    public Avatar? Avatar { get; set; }
    public int EmblemId { get; set; }
    public int NameplateId { get; set; }
    public int FrameId { get; set; }
    public int OuterFrameId { get; set; }
    public int NameplateEffectId { get; set; }
    public int PortraitEffectId { get; set; }
    public int AwardedTitleId { get; set; }
    public HitMarkerData? HitMarker { get; set; }
    public LaurelType Laurel { get; set; }

    /// <summary>Whether this is the player on this device; never written.</summary>
    public bool IsLocalPlayer { get; set; }

    public virtual string? AppVersion { get => null; set => throw new NotSupportedException("Only a human player has a version."); }
    public virtual bool IsOnFire => false;

    public virtual AI? GetAI()
    {
        Host.Current.Log.Error("This player data has no ai attached!");
        return null;
    }

    public virtual int GetRank() => 1;

    public void FromJson(string jsonData) => FromDictionary(Json.Read(jsonData) as Record);
    public string ToJson() => Json.Write(ToDictionary());

    public virtual void FromDictionary(Record? dict)
    {
        if (dict is null)
            return;
        Avatar = null;
        StoredFields.Read(RecordReader.Strict(dict), Visit);
        if (dict.GetValueOrDefault("fs") is Record fleet && !dict.ContainsKey("zpd_fs"))
            FleetSetup = new FleetSetup(fleet);
        Avatar ??= dict.TryGetValue("at", out var type) ? new Avatar((AvatarType)QVHelper.SafeIntCast(type)) : new Avatar();
    }

    public virtual Record ToDictionary() => StoredFields.Write(Visit);

    protected virtual void Visit(StoredFields fields)
    {
        Name = fields.Text("n", Name);
        CountryFlag = fields.Text(fields.IsStored("cc") && !fields.IsStored("cntry") ? "cc" : "cntry", CountryFlag);
        FleetSetup = fields.RareValue(
            "zpd_fs", FleetSetup, static zipped => new FleetSetup(QVZipper.UnzipString(QVHelper.SafeStringCast(zipped) ?? "")),
            static fleet => QVZipper.ZipString(fleet.JsonData));
        EmblemId = fields.RareNumber(fields.IsStored("et") && !fields.IsStored("d_e") ? "et" : "d_e", EmblemId);
        NameplateId = fields.RareNumber("d_n", NameplateId);
        FrameId = fields.RareNumber("d_f", FrameId);
        OuterFrameId = fields.RareNumber("d_of", OuterFrameId);
        NameplateEffectId = fields.RareNumber("d_fxn", NameplateEffectId);
        PortraitEffectId = fields.RareNumber("d_fxp", PortraitEffectId);
        Laurel = fields.RareChoice("d_l", Laurel);
        Avatar = fields.RareValue(
            "avtr", Avatar, static stored => stored is Record portrait ? new Avatar(portrait) : null,
            static portrait => portrait.ToDictionary());
        HitMarker = fields.RareValue(
            "hitmrkr", HitMarker, static stored => stored is Record marker ? new HitMarkerData(marker) : null,
            static marker => marker.ToDictionary());
    }

    /// <summary>Adds what a leaderboard knows beside the record.</summary>
    public virtual void InjectExtraData(Record dict) { }
}
