namespace Quarvel.Corvane;

/// <summary>
/// The ids of the player's friends, so that screens know them without asking. The server keeps the list: each login brings it, and whoever
/// changes it goes through <see cref="SocialManager.AddFriend"/> and <see cref="SocialManager.RemoveFriend"/>.
/// </summary>
public static class FriendsList
{
    const string Key = "friendIds";
    static List<string>? ids;

    public static IReadOnlyList<string> FriendIds => Known;
    public static int Count => Known.Count;
    public static bool HasAnyFriend => Count > 0;

    /// <summary>Counts what was added and removed here, so that a list which was on its way meanwhile is known to be an old one.</summary>
    internal static int Changes { get; private set; }

    static List<string> Known => ids ??= StoredDocument.Read(
        Key, static list => Json.AsList(list).Select(QVHelper.SafeStringCast).OfType<string>().ToList(), static () => []);

    public static bool HasFriend(string? id) => id is not null && Known.Contains(id);

    /// <summary>Takes friends as the server lists them.</summary>
    public static void SetList(IEnumerable<Record> friends) =>
        SetIds(friends.Select(static friend => QVHelper.SafeStringCast(friend.GetValueOrDefault("playerId"))).OfType<string>());

    public static void SetIds(IEnumerable<string> friends)
    {
        ids = [.. friends];
        Save();
    }

    public static void AddFriend(string id)
    {
        Changes++;
        if (Known.Contains(id))
            return;
        Known.Add(id);
        Save();
    }

    public static void DeleteFriend(string id)
    {
        Changes++;
        if (Known.Remove(id))
            Save();
    }

    /// <summary>For the next account.</summary>
    public static void Forget()
    {
        Changes++;
        ids = null;
        PlayerPrefsWrapper.DeleteKey(Key);
    }

    static void Save() => StoredDocument.Write(Key, Known.ConvertAll<object?>(static id => id));
}
