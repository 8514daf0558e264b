namespace Quarvel.Corvane.Chat;

/// <summary>
/// What is said in one channel, and what of it is new. It outlives the views that show it, since screens are made anew when their window turns.
/// </summary>
public sealed class Conversation
{
    public const int MaxEntries = 1000;
    readonly List<ChatMessage> entries = [];

    internal Conversation(string channelId) => ChannelId = channelId;

    public event Action<ChatMessage>? Added;
    public event Action<ChatMessage>? Removed;
    public event Action? UnreadChanged;

    public string ChannelId { get; }

    /// <summary>With whom the player whispers here; none where many talk.</summary>
    public HumanPlayerData? Partner { get; internal set; }
    public IReadOnlyList<ChatMessage> Entries => entries;

    /// <summary>What the player has typed and not sent yet.</summary>
    public string Draft { get; set; } = "";

    /// <summary>How much others have said since the player last looked.</summary>
    public int Unread => entries.Count(entry =>
        TimeOf(entry) > ReadUntil && entry.PlayerData is { IsThisAccountsPlayer: false } speaker && !Blacklist.HasUser(speaker.Id));

    public LiveValue<int> Counted => new(() => Unread, told => UnreadChanged += told, told => UnreadChanged -= told);

    /// <summary>In UTC, as all that is compared with it.</summary>
    DateTime ReadUntil { get => field == default ? field = ReadMarks.Get(ChannelId) : field; set; }

    /// <summary>False for whom the player does not hear, and for what came before: a line that was away brings the last words once more.</summary>
    public bool Add(ChatMessage message)
    {
        if (Blacklist.HasUser(message.PlayerData?.Id)
            || (message.MessageId is { Length: > 0 } id && entries.Exists(entry => entry.MessageId == id)))
            return false;
        message.ChannelId = ChannelId;
        if (entries.Count == MaxEntries)
            Remove(entries[0]);
        entries.Add(message);
        Added?.Invoke(message);
        if (message.PlayerData is { IsThisAccountsPlayer: true })
            ReadTo(message);
        else
        {
            if (Partner is not null && TimeOf(message) > ReadUntil)
                ReadMarks.NoteNews(ChannelId);
            UnreadChanged?.Invoke();
        }
        return true;
    }

    public void Remove(ChatMessage message)
    {
        if (!entries.Remove(message))
            return;
        Removed?.Invoke(message);
        UnreadChanged?.Invoke();
    }

    public void Clear()
    {
        while (entries.Count > 0)
            Remove(entries[^1]);
    }

    /// <summary>What reached nobody is there to be sent again, before what was typed meanwhile.</summary>
    public void GiveBack(string unsent) => Draft = Draft.Length == 0 ? unsent : $"{unsent} {Draft}";

    public void SetAsRead()
    {
        if (Unread > 0)
            ReadTo(entries.MaxBy(TimeOf)!);
    }

    /// <summary>Whoever answers has read what came before.</summary>
    void ReadTo(ChatMessage message)
    {
        if (TimeOf(message) <= ReadUntil)
            return;
        ReadUntil = TimeOf(message);
        if (Partner is not null)
            ReadMarks.Set(ChannelId, ReadUntil);
        UnreadChanged?.Invoke();
    }

    /// <summary>Messages show the player's own time, which has one hour twice when summer ends.</summary>
    static DateTime TimeOf(ChatMessage message) => message.Timestamp.ToUniversalTime();
}
