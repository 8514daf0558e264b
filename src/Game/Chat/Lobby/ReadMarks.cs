namespace Quarvel.Corvane.Chat;

/// <summary>Until when the player has read his whispers. Stored, since the server brings the last ones again at each start.</summary>
static class ReadMarks
{
    const string Key = "readWhispers";
    static Record? marks;

    static Record Marks => marks ??= StoredDocument.ReadRecord(Key);

    /// <summary>In UTC.</summary>
    public static DateTime Get(string channelId) => Marks.GetValueOrDefault(channelId) is long time ? QVHelper.UtcDateTime(time) : default;

    public static void Set(string channelId, DateTime time)
    {
        Marks[channelId] = new DateTimeOffset(time).ToUnixTimeMilliseconds();
        StoredDocument.Write(Key, Marks);
    }

    /// <summary>For the next account.</summary>
    public static void Forget() => StoredDocument.Write(Key, marks = []);
}
