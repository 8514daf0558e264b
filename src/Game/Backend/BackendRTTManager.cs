using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>Hands on what the server tells unasked, as the text that came. Who needs the line first waits for it here.</summary>
public sealed class BackendRTTManager : Component
{
    static BackendRTTManager? instance;
    readonly List<Action> waiting = [];
    IServerLine? line;

    public static event Action<string>? OnChatReceived;
    public static event Action<string>? OnPresenceReceived;
    public static event Action<string>? OnMessageReceived;
    public static event Action<string>? OnEventReceived;
    public static event Action<string>? OnAsyncMatchReceived;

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
    protected override void Destroyed() => line?.Noticed -= HandOn;

    protected override void Frame()
    {
        Listen();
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
        line?.Noticed -= HandOn;
        line = current;
        line?.Noticed += HandOn;
    }

    static void HandOn(Notice notice) => (notice.Kind switch
    {
        NoticeKind.ChannelPost => OnChatReceived,
        NoticeKind.Presence => OnPresenceReceived,
        NoticeKind.Message => OnMessageReceived,
        NoticeKind.Event => OnEventReceived,
        NoticeKind.AsyncMatch => OnAsyncMatchReceived,
        _ => null,
    })?.Invoke(notice.Text);
}
