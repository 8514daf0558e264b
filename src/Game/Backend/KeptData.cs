using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>
/// What the server keeps of the player, document by document, and how it stood when the two last agreed: what is different here is the
/// player's gain, and due to go up. Whose data they are is stored with them, so they never go up into another account.
/// </summary>
public sealed class KeptData(params IReadOnlyList<KeptDocument> documents)
{
    const string OwnerKey = "keptOwner";
    const string OnItsWayKey = "keptOnItsWay";
    const string AgreedKey = "kept";

    /// <summary>Leaves nothing on this device of whoever has played here, before somebody else takes his place.</summary>
    public Action ForgetPlayer { get; init; } = static () => { };

    /// <summary>False while a match uses the profile.</summary>
    public Func<bool> MayChange { get; init; } = static () => true;

    /// <summary>None while nobody has ever signed in here: whoever does first gets it all.</summary>
    public static string? Owner => PlayerPrefsWrapper.HasKey(OwnerKey) ? PlayerPrefsWrapper.GetString(OwnerKey) : null;

    public static bool IsOfAnother(string? account) => Owner is { } owner && owner != account;

    /// <summary>Sent, and not answered yet. When the game ends meanwhile, the next start repeats it, since the server may have it or not.</summary>
    public KeptChange? OnItsWay =>
        PlayerPrefsWrapper.HasKey(OnItsWayKey) ? KeptChange.Read(StoredDocument.ReadRecord(OnItsWayKey), documents) : null;

    /// <summary>The next document that is not on the server as it is here. From now on it is on its way.</summary>
    public KeptChange? FindChange()
    {
        foreach (var document in documents)
        {
            var (agreed, own) = (ReadAgreed(document), document.Write());
            if (Merging.IsSame(own, document.Unpack(agreed)))
                continue;
            var change = new KeptChange(document, CallId.New(), document.Pack(own, agreed));
            StoredDocument.Write(OnItsWayKey, change.ToDictionary());
            PlayerPrefsWrapper.Save();
            return change;
        }
        return null;
    }

    /// <summary>The server has it.</summary>
    public void Confirm(KeptChange change, long version) => PlayerPrefsWrapper.SaveTogether(() =>
    {
        WriteAgreed(change.Document, change.Content);
        PlayerPrefsWrapper.DeleteKey(OnItsWayKey);
        BAASManager.LocalDataVersion = version;
    });

    /// <summary>The server has not taken it.</summary>
    public void TakeBack() => PlayerPrefsWrapper.DeleteKey(OnItsWayKey);

    /// <summary>From now on these are the data of this account.</summary>
    public void BelongTo(string? account)
    {
        if (account is not null)
            PlayerPrefsWrapper.SetString(OwnerKey, account);
        BAASManager.RegisteredBAASId = account;
    }

    /// <summary>The server knows less than it did once: everything goes up again.</summary>
    public void Disagree()
    {
        foreach (var document in documents)
            PlayerPrefsWrapper.DeleteKey(AgreedKey + document.Name);
    }

    /// <summary>
    /// Takes up what the server keeps of this account, all in one save: after a crash the device holds the old state or the new one.
    /// </summary>
    public void TakeUp(Record all, string? account, long version, Action takeRest) => PlayerPrefsWrapper.SaveTogether(() =>
    {
        if (IsOfAnother(account))
        {
            Disagree();
            ForgetPlayer();
        }
        foreach (var document in documents)
        {
            if (all.GetValueOrDefault(document.Name) is not Record entry || entry.GetValueOrDefault("data") is not Record kept)
                continue;
            var came = document.ReadContent(kept);
            var agreed = document.TakeUp(document.Unpack(ReadAgreed(document)), document.Write(), document.Unpack(came));
            WriteAgreed(document, document.Pack(agreed, came));
        }
        takeRest();
        TakeBack();
        BelongTo(account);
        BAASManager.LocalDataVersion = version;
    });

    static Record ReadAgreed(KeptDocument document) => StoredDocument.ReadRecord(AgreedKey + document.Name);
    static void WriteAgreed(KeptDocument document, Record packed) => StoredDocument.Write(AgreedKey + document.Name, packed);
}
