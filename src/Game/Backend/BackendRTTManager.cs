using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>
/// The one door for what the server says unasked: each kind is an event, which brings it in its form. What is not readable costs only itself.
/// Who needs the line first waits for it here.
/// </summary>
public sealed class BackendRTTManager : Component
{
    static BackendRTTManager? instance;
    readonly List<Action> waiting = [];
    IServerLine? line;
    bool wasConnected;

    /// <summary>The line is open, for the first time or again.</summary>
    public static event Action? OnConnected;

    /// <summary>Somebody has said something in a channel that this player has entered. Each post comes once, and in order.</summary>
    public static event Action<ChannelPost>? OnChatReceived;
    public static event Action<PresenceNews>? OnPresenceReceived;

    /// <summary>Somebody has said something to this player alone.</summary>
    public static event Action<PrivateMessage>? OnMessageReceived;

    /// <summary>The same, said by the server itself.</summary>
    public static event Action<PrivateMessage>? OnServerMessageReceived;

    /// <summary>What waited for the player before he came, oldest first. It comes after each login, so he may know some of it.</summary>
    public static event Action<IReadOnlyList<PrivateMessage>>? OnInboxReceived;

    /// <summary>For whoever begins to listen after the login; none before it.</summary>
    public static IReadOnlyList<PrivateMessage>? LastInbox { get; private set; }

    /// <summary>Comes beside the message that asks the player, for platforms that can call him back to his game.</summary>
    public static event Action<Challenge>? OnChallengeReceived;
    public static event Action<PlayerEvent>? OnEventReceived;
    public static event Action<AsyncMatchState>? OnAsyncMatchReceived;

    /// <summary>Another device of the player has changed what the server keeps of him.</summary>
    public static event Action<DataStored>? OnDataChanged;

    /// <summary>The people behind the server have decided how far the player's words go. Comes with each opening of the line, too.</summary>
    public static event Action<Voice>? OnVoiceReceived;

    public static BackendRTTManager Instance =>
        instance.Alive() ?? (instance = new SceneObject(nameof(BackendRTTManager)).Add(new BackendRTTManager()));
    public static bool IsConnected => BAASManager.Existing?.Line is { IsOpen: true };

    /// <summary>Calls back in a later frame, as soon as the line is open. Each login opens it.</summary>
    public void Init(Action? onInitCompleted)
    {
        if (onInitCompleted is not null)
            waiting.Add(onInitCompleted);
        Listen();
    }

    protected override void Created() => Owner.KeepAcrossScenes();
    protected override void Destroyed() => Leave();

    protected override void Frame()
    {
        Listen();
        var isNew = IsConnected && !wasConnected;
        wasConnected = IsConnected;
        if (isNew)
            OnConnected?.Invoke();
        if (waiting.Count == 0 || !IsConnected)
            return;
        Action[] ready = [.. waiting];
        waiting.Clear();
        foreach (var callback in ready)
            callback();
    }

    /// <summary>After a restart the game may have another line.</summary>
    void Listen()
    {
        var current = BAASManager.Existing?.Line;
        if (ReferenceEquals(current, line))
            return;
        Leave();
        line = current;
        line?.Noticed += HandOn;
        line?.OpenChanged += NoteChange;
    }

    void Leave()
    {
        line?.Noticed -= HandOn;
        line?.OpenChanged -= NoteChange;
    }

    /// <summary>Between two frames it may have closed and opened again, for another account.</summary>
    void NoteChange(bool isOpen) => wasConnected &= isOpen;

    static void HandOn(Notice notice)
    {
        switch (notice.Kind)
        {
            case NoticeKind.ChannelPost:
                HandOn<News<ChannelPost>>(notice, static news => OnChatReceived?.Invoke(news.Data));
                break;
            case NoticeKind.Presence:
                HandOn<News<PresenceNews>>(notice, static news => OnPresenceReceived?.Invoke(news.Data));
                break;
            case NoticeKind.Message:
                HandOn<News<InboxEntry>>(notice, static news =>
                    (news.Data.Message.From.Id is null ? OnServerMessageReceived : OnMessageReceived)?.Invoke(news.Data.Message));
                break;
            case NoticeKind.Challenge:
                HandOn<Challenge>(notice, static challenge => OnChallengeReceived?.Invoke(challenge));
                break;
            case NoticeKind.Event:
                HandOn<News<PlayerEvent>>(notice, static news => OnEventReceived?.Invoke(news.Data));
                break;
            case NoticeKind.AsyncMatch:
                HandOn<News<AsyncMatchState>>(notice, static news => OnAsyncMatchReceived?.Invoke(news.Data));
                break;
            case NoticeKind.Data:
                HandOn<News<DataStored>>(notice, static news => OnDataChanged?.Invoke(news.Data));
                break;
            case NoticeKind.Voice:
                HandOn<News<Voice>>(notice, static news => OnVoiceReceived?.Invoke(news.Data));
                break;
        }
    }

    static void HandOn<T>(Notice notice, Action<T> raise)
    {
        if (Forms.TryRead<T>(notice.Text, out var said))
            raise(said);
        else
            Host.Current.Log.Warning($"A notice of the kind {notice.Kind} is not readable.");
    }

    /// <summary>For the next account.</summary>
    public static void Forget() => LastInbox = null;

    internal static void RaiseInbox(IReadOnlyList<PrivateMessage> messages)
    {
        LastInbox = messages;
        OnInboxReceived?.Invoke(messages);
    }
}
