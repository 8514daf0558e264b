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
        dict.Read("n", value => Name = QVHelper.SafeStringCast(value));
        dict.Read(dict.ContainsKey("cntry") ? "cntry" : "cc", value => CountryFlag = QVHelper.SafeStringCast(value));
        if (dict.TryGetValue("zpd_fs", out var zipped))
            FleetSetup = new FleetSetup(QVZipper.UnzipString(QVHelper.SafeStringCast(zipped) ?? ""));
        else if (dict.GetValueOrDefault("fs") is Record fleet)
            FleetSetup = new FleetSetup(fleet);
        dict.Read("et", value => EmblemId = QVHelper.SafeIntCast(value));
        dict.Read("d_e", value => EmblemId = QVHelper.SafeIntCast(value));
        dict.Read("d_n", value => NameplateId = QVHelper.SafeIntCast(value));
        dict.Read("d_f", value => FrameId = QVHelper.SafeIntCast(value));
        dict.Read("d_of", value => OuterFrameId = QVHelper.SafeIntCast(value));
        dict.Read("d_l", value => Laurel = (LaurelType)QVHelper.SafeIntCast(value));
        dict.Read("d_fxn", value => NameplateEffectId = QVHelper.SafeIntCast(value));
        dict.Read("d_fxp", value => PortraitEffectId = QVHelper.SafeIntCast(value));
        if (dict.GetValueOrDefault("hitmrkr") is Record marker)
            HitMarker = new HitMarkerData(marker);
        Avatar = dict.GetValueOrDefault("avtr") is Record portrait
            ? new Avatar(portrait)
            : dict.TryGetValue("at", out var type) ? new Avatar((AvatarType)QVHelper.SafeIntCast(type)) : new Avatar();
    }

    public virtual Record ToDictionary()
    {
        var record = new Record { ["n"] = Name, ["cntry"] = CountryFlag };
        if (FleetSetup is not null)
            record["zpd_fs"] = QVZipper.ZipString(FleetSetup.JsonData);
        record.AddIfNotZero("d_e", EmblemId);
        record.AddIfNotZero("d_n", NameplateId);
        record.AddIfNotZero("d_f", FrameId);
        record.AddIfNotZero("d_of", OuterFrameId);
        record.AddIfNotZero("d_fxn", NameplateEffectId);
        record.AddIfNotZero("d_fxp", PortraitEffectId);
        record.AddIfNotZero("d_l", (long)Laurel);
        record.AddOrReplace("avtr", Avatar?.ToDictionary());
        record.AddOrReplace("hitmrkr", HitMarker?.ToDictionary());
        return record;
    }

    /// <summary>Adds what a leaderboard knows beside the record.</summary>
    public virtual void InjectExtraData(Record dict) { }
}
