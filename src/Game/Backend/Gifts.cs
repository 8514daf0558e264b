namespace Quarvel.Corvane.Social;

/// <summary>Gifts that have come, and those that the player has claimed. Whoever learns of gifts hands them in here.</summary>
// Waits for the reward windows: the server tells of gifts with the login, and GiftWindow claims them.
public static class Gifts
{
    const string ClaimedKey = "claimedGifts";
    static List<Record> receivedGifts = [];

    public static event Action? On_NewGiftsReceived;

    public static int UnclaimedCount => Unclaimed().Count;

    /// <summary>The ids of all that the player ever claimed.</summary>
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

    /// <summary>For a gift that the server would not give after all.</summary>
    public static void RemoveClaimedId(string id)
    {
        if (IsClaimed(id))
            ClaimedGifts = [.. ClaimedGifts.Where(claimed => claimed != id)];
    }

    public static void SetReceivedGifts(List<Record> gifts)
    {
        receivedGifts = gifts;
        if (UnclaimedCount > 0)
            On_NewGiftsReceived?.Invoke();
    }

    /// <summary>Shows each gift that the player can claim. The windows wait for each other.</summary>
    public static void HandleGiftWindows(Action<Record> showWindow) => Unclaimed().ForEach(showWindow);

    public static void Reset() => receivedGifts = [];

    /// <summary>Asked anew each time, so that what has just been claimed is not offered again. Some gifts need a newer game.</summary>
    static List<Record> Unclaimed()
    {
        var claimed = ClaimedGifts;
        return receivedGifts.FindAll(gift =>
            gift.GetValueOrDefault("id") is string { Length: > 0 } id && !claimed.Contains(id) &&
            LeastVersion(gift) <= QVHelper.IntAppVersion);
    }

    static int LeastVersion(Record gift) =>
        new RecordReader(gift).Read("leastVersion", 0, static version => QVHelper.GetIntAppVersion((string)version!));
}
