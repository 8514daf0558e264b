namespace Quarvel.Corvane.Chat;

/// <summary>
/// Whom the player does not want to hear, by their ids. It is kept on the server, too, which keeps them apart: whoever changes it calls
/// <see cref="BAASManager.UploadBlacklist"/>. Screens ask through <see cref="AskToBlock"/> and <see cref="AskToUnblock"/>.
/// </summary>
public static partial class Blacklist
{
    const string Key = "blacklist";
    static Record? users;

    public static event Action<string>? OnUserAddedToBlacklist;
    public static event Action<string>? OnUserRemovedFromBlacklist;

    /// <summary>Each id with a record that holds the "name".</summary>
    public static Record DictionaryBlacklist => users ??= StoredDocument.ReadRecord(Key);

    /// <summary>In the order in which they were blocked.</summary>
    public static List<string> Ids => [.. DictionaryBlacklist.Keys];
    public static int Count => DictionaryBlacklist.Count;

    /// <summary>Who was blocked last since the start; none once somebody was let back in.</summary>
    public static string? LatestAddition { get; private set; }

    public static bool HasUser(string? id) => id is not null && DictionaryBlacklist.ContainsKey(id);

    /// <summary>False when he is blocked already.</summary>
    public static bool AddUser(string id, string name)
    {
        if (!DictionaryBlacklist.TryAdd(id, new Record { ["name"] = name }))
            return false;
        LatestAddition = id;
        Save();
        OnUserAddedToBlacklist?.Invoke(id);
        return true;
    }

    /// <summary>False when he was not blocked.</summary>
    public static bool RemoveUser(string id)
    {
        if (!DictionaryBlacklist.Remove(id))
            return false;
        LatestAddition = null;
        Save();
        OnUserRemovedFromBlacklist?.Invoke(id);
        return true;
    }

    /// <summary>Takes the server's list in place of the own one. Open lists hear of each difference.</summary>
    public static void SetBlacklist(Record dictionary)
    {
        var before = Ids;
        users = dictionary;
        if (!HasUser(LatestAddition))
            LatestAddition = null;
        Save();
        foreach (var id in Ids.Except(before))
            OnUserAddedToBlacklist?.Invoke(id);
        foreach (var id in before.Except(dictionary.Keys))
            OnUserRemovedFromBlacklist?.Invoke(id);
    }

    public static void Save() => StoredDocument.Write(Key, DictionaryBlacklist);
}
