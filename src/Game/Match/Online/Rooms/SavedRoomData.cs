namespace Quarvel.Corvane.Networking;

/// <summary>The room of the running online match. It is stored with each turn, so that whoever is lost finds back.</summary>
public sealed record SavedRoomData(string RoomName, DateTimeOffset LastTimeUpdated, GameType GameType)
{
    const string Key = "cPhtRoomDta";

    /// <summary>In which channel the two players talk. None does: their room carries their words. Older records may name one.</summary>
    public string? ChatChannelName { get; init; }

    /// <summary>Whoever comes back does not hear again whom he has muted.</summary>
    public bool IsOpponentMuted { get; init; }

    /// <summary>The stored one; setting none forgets it.</summary>
    public static SavedRoomData? Current
    {
        get => StoredDocument.Read<SavedRoomData?>(Key, static stored => Read(Json.AsRecord(stored)), static () => null);
        set
        {
            if (value is not null)
                StoredDocument.Write(Key, value.ToDict());
            else if (PlayerPrefsWrapper.HasKey(Key))
                PlayerPrefsWrapper.DeleteKey(Key);
        }
    }

    public Record ToDict() => new()
    {
        ["roomName"] = RoomName, ["channel"] = ChatChannelName, ["lastTimeUpdated"] = LastTimeUpdated.LocalDateTime.Ticks, ["gameType"] = (long)GameType,
        ["muted"] = IsOpponentMuted,
    };

    static SavedRoomData Read(Record stored) => new(
        stored["roomName"] as string ?? throw new FormatException("A room has a name."),
        new DateTimeOffset(new DateTime(Convert.ToInt64(stored["lastTimeUpdated"], System.Globalization.CultureInfo.InvariantCulture), DateTimeKind.Local)),
        (GameType)QVHelper.SafeIntCast(stored.GetValueOrDefault("gameType")))
    {
        ChatChannelName = stored.GetValueOrDefault("channel") as string,
        IsOpponentMuted = stored.GetValueOrDefault("muted") is true,
    };
}
