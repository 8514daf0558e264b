/*
 * Carries one event between players as a record with short keys. The constructor and ToDictionary
 * mirror each other, so a key changed in one has to change in the other, and records already
 * written keep the old one.
 */
namespace Quarvel.Corvane.Networking;

/// <summary>One word of a match that is played by events.</summary>
public sealed class AsyncMultiPlayerEvent
{
    public AsyncMultiPlayerEvent() { }

    public AsyncMultiPlayerEvent(Record dict)
    {
        // The number is cast without a check against the enum, so a value without a name can get
        // through.
        dict.Read("et", value => MultiPlayerEventType = (RoomServiceEvent)QVHelper.SafeIntCast(value));
        dict.Read("data", value => Data = Json.AsRecord(value));
        dict.Read("rcvId", value => ReceiverId = value as string);
        dict.Read("tmstmp", value => Timestamp = QVHelper.SafeLongCast(value));
        dict.Read("pd", value => PlayerData = new HumanPlayerData(Json.AsRecord(value)));
    }

    public RoomServiceEvent MultiPlayerEventType { get; set; }
    public Record? Data { get; set; }
    public string? ReceiverId { get; set; }

    /// <summary>When it was made, in the sender's local ticks.</summary>
    public long Timestamp { get; set; }
    public HumanPlayerData? PlayerData { get; set; }

    public Record ToDictionary()
    {
        var record = new Record { ["et"] = (long)MultiPlayerEventType };
        if (Data is not null)
            record["data"] = Data;
        if (ReceiverId is not null)
            record["rcvId"] = ReceiverId;
        // Zero is left out; a reader without this key keeps the default 0.
        record.AddIfNotZero("tmstmp", Timestamp);
        if (PlayerData is not null)
            record["pd"] = PlayerData.ToDictionary();
        return record;
    }
}
