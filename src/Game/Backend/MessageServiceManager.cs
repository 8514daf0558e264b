namespace Quarvel.Corvane;

/// <summary>
/// The inbox: what others have written to the player, the newest of each sender. Whoever receives messages hands them in here.
/// </summary>
public static class MessageServiceManager
{
    static List<Record> messages = [];

    public static event Action<List<Record>>? On_NewMessagesReceived;

    public static LiveValue<List<Record>> Messages { get; } =
        new(GetMessages, static told => On_NewMessagesReceived += told, static told => On_NewMessagesReceived -= told);

    public static List<Record> GetMessages() => messages;

    public static void OnMessagesReceived(List<Record> received)
    {
        foreach (var message in received)
            messages = [.. messages.Where(known => !IsOfSameSender(known, message)), message];
        On_NewMessagesReceived?.Invoke(messages);
    }

    /// <summary>For the next account.</summary>
    public static void Forget() => messages = [];

    static bool IsOfSameSender(Record known, Record message) =>
        known.TryGetValue("pid", out var sender) && message.TryGetValue("pid", out var other) && Equals(sender, other);
}
