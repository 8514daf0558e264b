namespace Quarvel.Corvane;

/// <summary>
/// The inbox: what others have written to the player and he may answer there, such as invitations. It holds the newest of each sender.
/// </summary>
public static class MessageServiceManager
{
    static List<Record> messages = [];

    public static event Action<List<Record>>? On_NewMessagesReceived;

    public static LiveValue<List<Record>> Messages { get; } =
        new(GetMessages, static told => On_NewMessagesReceived += told, static told => On_NewMessagesReceived -= told);

    public static List<Record> GetMessages() => messages;

    /// <summary>Takes what belongs here: its text is a record that names its kind under "key". All else is talk.</summary>
    public static void Take(IReadOnlyList<PrivateMessage> received)
    {
        List<Record> entries = [.. received.Select(ReadEntry).OfType<Record>()];
        if (entries.Count > 0)
            OnMessagesReceived(entries);
    }

    public static void Take(PrivateMessage received) => Take([received]);

    public static void OnMessagesReceived(List<Record> received)
    {
        foreach (var message in received)
            messages = [.. messages.Where(known => !IsOfSameSender(known, message)), message];
        On_NewMessagesReceived?.Invoke(messages);
    }

    /// <summary>For the next account.</summary>
    public static void Forget() => messages = [];

    /// <summary>Who has sent it, and when, is what the server says.</summary>
    static Record? ReadEntry(PrivateMessage message) =>
        message.From.Id is { } sender && Json.TryReadRecord(message.Content.Text, out var entry) && entry.GetValueOrDefault("key") is string
            ? new Record(entry) { ["pid"] = sender, ["tstmp"] = message.SentAt } : null;

    static bool IsOfSameSender(Record known, Record message) =>
        known.TryGetValue("pid", out var sender) && message.TryGetValue("pid", out var other) && Equals(sender, other);
}
