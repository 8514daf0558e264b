namespace Quarvel.Corvane;

/// <summary>Whom the player has met last in quick matches, the latest first.</summary>
public static class LastMatchedOpponents
{
    public const int MaxUsers = 10;
    const string Key = "lastmatchdOppos";
    static List<HumanPlayerData>? opponents;

    public static IReadOnlyList<HumanPlayerData> Opponents => Known;

    static List<HumanPlayerData> Known => opponents ??= StoredDocument.Read(
        Key, static list => Json.AsList(list).ConvertAll(static entry => new HumanPlayerData(Json.AsRecord(entry))), static () => []);

    /// <summary>Only people with an account can be found again.</summary>
    public static void AddUser(Player opponent)
    {
        if (opponent.PlayerData is not HumanPlayerData data || data.GetType() != typeof(HumanPlayerData))
            return;
        if (data.Id is { Length: > 0 })
            AddUser(data);
        else
            Host.Current.Log.Warning("Couldn't add player cause id is null or empty!");
    }

    /// <summary>Who comes again moves to the front.</summary>
    public static void AddUser(HumanPlayerData opponentData)
    {
        if (!IsValidUserId(opponentData.Id))
            return;
        Known.RemoveAll(known => known.Id == opponentData.Id);
        Known.Insert(0, opponentData);
        if (Known.Count > MaxUsers)
            Known.RemoveAt(MaxUsers);
        StoredDocument.Write(Key, Known.ConvertAll<object?>(static known => known.ToDictionary()));
    }

    /// <summary>False for what devices in reach of each other use as an id.</summary>
    public static bool IsValidUserId(string? id) =>
        id is not null && !id.StartsWith("bluetoothId", StringComparison.Ordinal) && !id.StartsWith("wifi", StringComparison.Ordinal);

    public static void Forget()
    {
        opponents = null;
        PlayerPrefsWrapper.DeleteKey(Key);
    }
}
