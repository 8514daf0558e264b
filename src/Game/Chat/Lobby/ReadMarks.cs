namespace Quarvel.Corvane.Chat;

/// <summary>
/// Until when the player has read his whispers, and where more was said since. Stored, since the server brings the last ones again at each start.
/// </summary>
static class ReadMarks
{
    const string Key = "readWhispers";
    const string NewsKey = "newWhispers";
    static Record? marks;
    static Record? news;

    static Record Marks => marks ??= StoredDocument.ReadRecord(Key);
    static Record News => news ??= StoredDocument.ReadRecord(NewsKey);

    /// <summary>In UTC.</summary>
    public static DateTime Get(string channelId) => Marks.GetValueOrDefault(channelId) is long time ? QVHelper.UtcDateTime(time) : default;

    public static void Set(string channelId, DateTime time)
    {
        Marks[channelId] = new DateTimeOffset(time).ToUnixTimeMilliseconds();
        StoredDocument.Write(Key, Marks);
        if (News.Remove(channelId))
            StoredDocument.Write(NewsKey, News);
    }

    /// <summary>Something there may be unread.</summary>
    public static bool HasNews(string channelId) => News.ContainsKey(channelId) || !Marks.ContainsKey(channelId);

    public static void NoteNews(string channelId)
    {
        if (News.TryAdd(channelId, true))
            StoredDocument.Write(NewsKey, News);
    }

    /// <summary>For the next account.</summary>
    public static void Forget()
    {
        StoredDocument.Write(Key, marks = []);
        StoredDocument.Write(NewsKey, news = []);
    }
}
