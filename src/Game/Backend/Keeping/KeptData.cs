using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>
/// What the server keeps of the player, document by document, and how it stood when the two last agreed: what is different here is the
/// player's gain, and due to go up. Whose data they are is stored with them, so they never go up into another account.
/// </summary>
public sealed partial class KeptData(params IReadOnlyList<KeptDocument> documents)
{
    const string OwnerKey = "keptOwner";
    const string OnItsWayKey = "keptOnItsWay";
    const string AgreedKey = "kept";
    const string DueKey = "keptDue";
    const string OrphanedKey = "keptOrphaned";

    /// <summary>What the server did not want, by document: the same is not sent twice in one run.</summary>
    readonly Dictionary<string, string> refused = [];

    /// <summary>By document, from which text it was read.</summary>
    readonly Dictionary<string, (string Text, Record Values)> unpacked = [];

    /// <summary>Leaves nothing on this device of whoever has played here, before somebody else takes his place.</summary>
    public Action ForgetPlayer { get; init; } = static () => { };

    /// <summary>Hears under which account the data of this device go on, and under which they did.</summary>
    public Action<string?, string> GoOnUnder { get; init; } = static (_, _) => { };

    /// <summary>False while a match uses the profile.</summary>
    public Func<bool> MayChange { get; init; } = static () => true;

    /// <summary>None while nobody has ever signed in here: whoever does first gets it all.</summary>
    public static string? Owner => PlayerPrefsWrapper.HasKey(OwnerKey) ? PlayerPrefsWrapper.GetString(OwnerKey) : null;

    public static bool IsOfAnother(string? account) => Owner is { } owner && owner != account;

    /// <summary>
    /// The server has lost the account to which they belong, so the next one gets them. The game may end before it has heard which that is.
    /// </summary>
    public static bool AreOrphaned
    {
        get => PlayerPrefsWrapper.HasKey(OrphanedKey);
        set
        {
            if (value)
                PlayerPrefsWrapper.SetBool(OrphanedKey, true);
            else
                PlayerPrefsWrapper.DeleteKey(OrphanedKey);
        }
    }

    /// <summary>Sent, and not answered yet. When the game ends meanwhile, the next start repeats it, since the server may have it or not.</summary>
    public KeptChange? OnItsWay =>
        PlayerPrefsWrapper.HasKey(OnItsWayKey) ? KeptChange.Read(StoredDocument.ReadRecord(OnItsWayKey), documents) : null;

    /// <summary>All of it as it stands on this device, by document.</summary>
    public Record Write() => new(documents.Select(static document => KeyValuePair.Create(document.Name, (object?)document.Write())));

    /// <summary>
    /// The next document that is not on the server as it is here. It is on its way from now on, and may go when this frame is on the disk.
    /// </summary>
    public KeptChange? FindChange()
    {
        foreach (var document in documents)
        {
            var (agreed, own) = (UnpackAgreed(document), document.Write());
            if (StoredDocument.Damaged.Any(PartsOf.ContainsKey))
                return null; // some are first read here, and this one is not what the player has
            var isDue = own.Count > 0 && IsDue(document);
            if ((!isDue && Merging.IsSame(own, agreed)) || refused.GetValueOrDefault(document.Name) is { } text && text == Json.Write(own))
                continue;
            StoredDocument.Write(OnItsWayKey, new KeptChange(document, CallId.New(), document.Pack(own, ReadAgreed(document))).ToDictionary());
            return OnItsWay; // as it stands now: the player may go on changing his own before the answer comes
        }
        return null;
    }

    /// <summary>The server has it.</summary>
    public void Confirm(KeptChange change)
    {
        WriteAgreed(change.Document, change.Content);
        TakeBack();
    }

    /// <summary>The server does not want it.</summary>
    public void Refuse(KeptChange change)
    {
        refused[change.Document.Name] = Json.Write(change.Document.Unpack(change.Content));
        TakeBack();
    }

    /// <summary>It is not on its way any longer.</summary>
    public void TakeBack() => PlayerPrefsWrapper.DeleteKey(OnItsWayKey);

    /// <summary>From now on these are the data of this account.</summary>
    public void BelongTo(string? account)
    {
        if (account is not null && account != Owner)
        {
            GoOnUnder(Owner, account);
            PlayerPrefsWrapper.SetString(OwnerKey, account);
        }
        BAASManager.RegisteredBAASId = account;
        AreOrphaned = false;
    }

    /// <summary>
    /// The server has lost an account, for which another device of the player has begun a new one. What he has won here since both agreed
    /// joins what that has brought there.
    /// </summary>
    public void Follow(string lost, string account)
    {
        if (Owner != lost)
            return;
        GoOnUnder(lost, account);
        PlayerPrefsWrapper.SetString(OwnerKey, account);
        BAASManager.LocalDataVersion = 0;
    }

    /// <summary>
    /// The server knows less than it did once: everything goes up again. What both have agreed on stays known, since another device may be
    /// faster, and that must not count twice.
    /// </summary>
    public void Disagree()
    {
        foreach (var document in documents)
            PlayerPrefsWrapper.SetBool(DueKey + document.Name, true);
    }

    /// <summary>
    /// Takes up what the server keeps of this account, all in one save: after a crash the device holds the old state or the new one.
    /// </summary>
    public void TakeUp(Record all, string? account, long version) => PlayerPrefsWrapper.SaveTogether(() =>
    {
        if (IsOfAnother(account))
        {
            foreach (var document in documents)
                WriteAgreed(document, []);
            ForgetPlayer();
            PlayerPrefsWrapper.DeleteKey(OwnerKey);
        }
        // In the own order: a ship comes before its paint.
        foreach (var document in documents)
        {
            if (all.GetValueOrDefault(document.Name) is Record kept && kept.GetValueOrDefault("data") is Record data)
                TakeUp(document.Name, data);
        }
        TakeBack();
        ForgetLoss();
        BelongTo(account);
        BAASManager.LocalDataVersion = version;
    });

    /// <summary>Takes up one document; a version of the game that does not know it leaves it alone.</summary>
    public void TakeUp(string name, Record data)
    {
        if (documents.FirstOrDefault(document => document.Name == name) is not { } document)
            return;
        var came = document.ReadContent(data);
        var (before, values) = (WithoutLost(document.Unpack(ReadAgreed(document))), document.Unpack(came));
        if (IsDue(document) && document.Weigh(values) < document.Weigh(before))
            return; // no device has sent it again yet
        var agreed = document.TakeUp(before, document.Write(), values);
        WriteAgreed(document, document.Pack(agreed, came));
    }

    /// <summary>The server has told what it keeps now. What is different here goes up.</summary>
    public void Agree(string name, Record data)
    {
        if (documents.FirstOrDefault(document => document.Name == name) is { } document)
            WriteAgreed(document, data);
    }

    /// <summary>Only to be looked at: most looks find nothing new, and unpacking costs more than all the rest.</summary>
    Record UnpackAgreed(KeptDocument document)
    {
        var text = PlayerPrefsWrapper.GetString(AgreedKey + document.Name);
        if (!unpacked.TryGetValue(document.Name, out var known) || known.Text != text)
            known = unpacked[document.Name] = (text, document.Unpack(ReadAgreed(document)));
        return known.Values;
    }

    static bool IsDue(KeptDocument document) => PlayerPrefsWrapper.HasKey(DueKey + document.Name);
    static Record ReadAgreed(KeptDocument document) => StoredDocument.ReadRecord(AgreedKey + document.Name);

    static void WriteAgreed(KeptDocument document, Record packed)
    {
        StoredDocument.Write(AgreedKey + document.Name, packed);
        PlayerPrefsWrapper.DeleteKey(DueKey + document.Name);
    }
}
