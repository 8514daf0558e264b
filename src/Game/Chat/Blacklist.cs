namespace Quarvel.Corvane.Chat;

/// <summary>
/// Whom the player does not want to hear, by their ids. It is kept on the server, too: whoever changes it calls
/// <see cref="BAASManager.UploadBlacklist"/>.
/// </summary>
// Waits for the chat: its menus block players. Waits for friends: so do those of the lobby, which lists them, too.
public static class Blacklist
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

    /// <summary>Takes the server's list in place of the own one.</summary>
    public static void SetBlacklist(Record dictionary)
    {
        users = dictionary;
        Save();
    }

    public static void Save() => StoredDocument.Write(Key, DictionaryBlacklist);
}
