namespace Quarvel.Corvane.Social;

/// <summary>Gifts that lie with the server until the player opens them, as the login has told, and those that he has opened.</summary>
public static class Gifts
{
    const string ClaimedKey = "claimedGifts";
    static List<Gift> receivedGifts = [];

    public static event Action? On_NewGiftsReceived;

    public static int UnclaimedCount => Unclaimed.Count;

    /// <summary>Asked anew each time, so that what has just been opened is not offered again. Some gifts need a newer game.</summary>
    public static List<Gift> Unclaimed
    {
        get
        {
            var claimed = ClaimedGifts;
            return receivedGifts.FindAll(gift => gift.Id.Length > 0 && !claimed.Contains(gift.Id) && LeastVersion(gift) <= QVHelper.IntAppVersion);
        }
    }

    /// <summary>The ids of all that the player ever opened.</summary>
    public static List<string> ClaimedGifts
    {
        get => StoredDocument.Read(
            ClaimedKey, static ids => Json.AsList(ids).ConvertAll(static id => QVHelper.SafeStringCast(id) ?? ""), static () => []);
        set => StoredDocument.Write(ClaimedKey, value);
    }

    public static bool IsClaimed(string id) => ClaimedGifts.Contains(id);

    public static void AddClaimedId(string id)
    {
        if (!IsClaimed(id))
            ClaimedGifts = [.. ClaimedGifts, id];
    }

    public static void SetReceivedGifts(List<Gift> gifts)
    {
        receivedGifts = gifts;
        if (UnclaimedCount > 0)
            On_NewGiftsReceived?.Invoke();
    }

    /// <summary>One more, which a code has brought.</summary>
    public static void Receive(Gift gift) => SetReceivedGifts([.. receivedGifts.Where(other => other.Id != gift.Id), gift]);

    /// <summary>Brings what is in it. Only then does it count as opened: until the server has agreed, each login offers it again.</summary>
    public static void Open(Gift gift, Action onSuccess, Action<ErrorDetails> onError) => BAASManager.Instance.AwardGift(gift, () =>
    {
        AddClaimedId(gift.Id);
        onSuccess();
    }, onError);

    /// <summary>
    /// The server no longer has what the player has opened while his game ended, or its line broke. It tells once more what was in it.
    /// </summary>
    public static void TakeLeft()
    {
        foreach (var left in BAASManager.Instance.FindLeftGifts().Where(static left => !receivedGifts.Exists(gift => gift.Id == left.Id)))
            Open(left, BAASManager.RaiseEvent_LocalDataUpdated, static _ => { });
    }

    public static void Reset() => receivedGifts = [];

    static int LeastVersion(Gift gift) => gift.LeastVersion is { } version ? QVHelper.GetIntAppVersion(version) : 0;
}
