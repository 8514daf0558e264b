namespace Quarvel.Corvane;

/// <summary>What the server itself tells this player, such as who else waits for a public tournament.</summary>
public sealed class ServerSystemMessage
{
    /// <summary>Text that is no record gives a message of no known type.</summary>
    public ServerSystemMessage(string? json, DateTime timeStamp, string? messageId)
    {
        (TimeStamp, MessageId) = (timeStamp, messageId);
        if (!Json.TryReadRecord(json, out var record))
            return;
        var type = record.GetValueOrDefault("type") as string;
        Type = Enum.GetValues<ServerSystemMessageType>().FirstOrDefault(known => known.ToString() == type);
        Data = record.GetValueOrDefault("data") as Record;
    }

    public static event Action<ServerSystemMessage>? OnReceivedServerSystemMessage;

    public ServerSystemMessageType Type { get; }
    public Record? Data { get; }
    public DateTime TimeStamp { get; }
    public string? MessageId { get; }

    public static void RaiseEvent_ReceivedServerSystemMessage(ServerSystemMessage message) => OnReceivedServerSystemMessage?.Invoke(message);
}
