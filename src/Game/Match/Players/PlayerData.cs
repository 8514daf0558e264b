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

    /// <summary>The portrait that others see.</summary>
    public virtual Avatar Face => Avatar ?? new Avatar();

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
        Avatar ??= new Avatar();
    }

    public virtual Record ToDictionary() => StoredFields.Write(Visit);

    protected virtual void Visit(StoredFields fields)
    {
        Name = fields.Text("n", Name);
        if (fields.IsReading && Name is { Length: > ChatText.Longest })
            Name = ChatText.Tidy(Name); // in a local network no server has looked at it, and to lay out 20,000 letters takes seconds
        CountryFlag = fields.Text(fields.Either("cntry", "cc"), CountryFlag);
        FleetSetup = fields.RareValue(
            fields.Either("zpd_fs", "fs"), FleetSetup,
            static fleet => fleet switch
            {
                null => null,
                Record plain => new FleetSetup(plain),
                _ => new FleetSetup(QVZipper.UnzipString(QVHelper.SafeStringCast(fleet) ?? "", StringCompressor.LongestOfOthers)),
            },
            static fleet => QVZipper.ZipString(fleet.JsonData));
        EmblemId = fields.RareNumber(fields.Either("d_e", "et"), EmblemId);
        NameplateId = fields.RareNumber("d_n", NameplateId);
        FrameId = fields.RareNumber("d_f", FrameId);
        OuterFrameId = fields.RareNumber("d_of", OuterFrameId);
        NameplateEffectId = fields.RareNumber("d_fxn", NameplateEffectId);
        PortraitEffectId = fields.RareNumber("d_fxp", PortraitEffectId);
        if (fields.RareChoice("d_l", Laurel) is var laurel && Enum.IsDefined(laurel)) // others have no picture
            Laurel = laurel;
        Avatar = fields.RareValue(
            fields.Either("avtr", "at"), Avatar,
            static portrait => portrait switch
            {
                null => null,
                Record whole => new Avatar(whole),
                _ => new Avatar((AvatarType)QVHelper.SafeIntCast(portrait)),
            },
            static portrait => portrait.ToDictionary());
        HitMarker = fields.RareValue(
            "hitmrkr", HitMarker, static stored => stored is Record marker ? new HitMarkerData(marker) : null,
            static marker => marker.ToDictionary());
    }

    /// <summary>Adds what a leaderboard knows beside the record.</summary>
    public virtual void InjectExtraData(Record dict) { }
}
