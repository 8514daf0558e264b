namespace Brinewake.Wire;

/// <summary>
/// One thing that is said, as it travels: beside a match, to one player alone, and in a channel. The game knows more of it
/// (<c>ChatMessage</c>); the server reads and writes it by this class.
/// </summary>
public class ChatRecord
{
    public ChatMessageType ChatMessageType { get; set; }
    public string? Message { get; set; }

    /// <summary>To whom it is said. Whoever gets it finds here who has said it.</summary>
    public string? ReceiverId { get; set; }
    public string? ReceiverName { get; set; }
    public string? MessageId { get; set; }
    public string? IDPreviousMessage { get; set; }

    /// <summary>By the clock on the speaker's wall, or by that of whoever has received it from the server.</summary>
    public DateTime Timestamp { get; set; }

    /// <summary>Whom the speaker does not want to hear, and who therefore should not hear him.</summary>
    public List<string>? BlackListIds { get; set; }

    /// <summary>Who says it: the record of a player, with his "id", his name "n" and his role "usrrl".</summary>
    public virtual Record? Speaker { get; set; }

    /// <summary>Whether it is somebody's own words that others read, and no sign between games.</summary>
    public bool IsWords => ChatMessageType is ChatMessageType.TextMessage or ChatMessageType.WhisperMessage;

    /// <summary>How many blocked players a message names, the latest ones.</summary>
    protected virtual int MostBlackListIds => int.MaxValue;

    /// <summary>Text that is no record changes nothing.</summary>
    public void FromJSON(string? text) => FromDictionary(Json.TryReadRecord(text, out var record) ? record : null);

    public void FromDictionary(Record? dict)
    {
        if (dict is not null)
            StoredFields.Read(new RecordReader(dict), Visit);
    }

    public Record ToDictionary() => StoredFields.Write(Visit);
    public string ToJSON() => Json.Write(ToDictionary());

    void Visit(StoredFields fields)
    {
        ChatMessageType = fields.Choice("mt", ChatMessageType);
        Message = Text("msg", Message);
        ReceiverId = Text("rcvId", ReceiverId);
        ReceiverName = Text("rcvName", ReceiverName);
        MessageId = Text("msgId", MessageId);
        IDPreviousMessage = Text("prevMsgId", IDPreviousMessage);
        Timestamp = new DateTime(Math.Clamp(fields.RareNumber("tmstmp", Timestamp.Ticks), 0, DateTime.MaxValue.Ticks));
        var speaker = fields.RareValue("pd", fields.IsReading ? null : Speaker, static player => player as Record, static player => player);
        if (fields.IsReading)
            Speaker = speaker;
        BlackListIds = fields.RareValue(
            "blIds", BlackListIds, static ids => (ids as List<object?>)?.ConvertAll(static id => QVHelper.SafeStringCast(id) ?? ""),
            ids => ids.TakeLast(MostBlackListIds).ToList<object?>());

        string? Text(string key, string? value) => fields.RareValue(
            key, value, static text => text is Record or List<object?> ? null : QVHelper.SafeStringCast(text), static text => text);
    }
}
