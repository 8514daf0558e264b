namespace Quarvel.Corvane.Interface;

/// <summary>A channel with the line into which one talks there, for many or for two. Each conversation keeps what was typed for it.</summary>
public sealed class ChatChannelController : Component
{
    const double SecondsBetweenPosts = 3;
    readonly ChatInput input;
    bool callbacksRegistered;
    bool wantsKeyboard;
    TimeSpan lockedUntil;

    ChatChannelController(SceneObject place)
    {
        ChannelView = ChatChannelView.Make(place);
        input = ChatInput.Make(place);
        input.Sending = OnInputFieldSubmit;
        input.Changed += text => Conversation?.Draft = text;
    }

    public ChatChannelView ChannelView { get; }

    /// <summary>Hears of words that are on their way, with the id of their channel.</summary>
    public Action<string>? Sent { get; set; }

    public Conversation? Conversation
    {
        get => ChannelView.Conversation;
        set
        {
            if (Conversation == value)
                return; // or the player, who may be typing, loses his place
            ChannelView.Conversation = value;
            input.Text = value?.Draft ?? "";
        }
    }

    public static ChatChannelController Make(SceneObject parent, string name = "Chat")
    {
        var place = Kit.Column(parent, name).Sized(share: 1);
        return place.Add(new ChatChannelController(place));
    }

    /// <summary>Shows a channel that the player has entered, with what was said there before.</summary>
    public void Init(string channelId, IReadOnlyList<ChannelPost> channelData)
    {
        Conversation = Conversations.Of(channelId);
        ChannelView.Clear();
        BackendChatManager.ProcessPublicMessages(channelData);
    }

    public void SendChatMessage(ChatMessage message) => ChannelView.AddChatMessage(message);

    public void EnableChatInput(bool enabled) => input.Enable(enabled);

    /// <summary>The next words that are typed go here, as soon as it shows.</summary>
    public void TakeKeyboard() => wantsKeyboard = true;

    /// <summary>Only the view that the player sees takes the game's own notices.</summary>
    public void RegisterCallbacks()
    {
        if (!callbacksRegistered)
            GlobalChatManager.OnSystemNotificationReceived += ChannelView.AddSystemNotification;
        callbacksRegistered = true;
    }

    public void DeregisterCallbacks()
    {
        GlobalChatManager.OnSystemNotificationReceived -= ChannelView.AddSystemNotification;
        callbacksRegistered = false;
    }

    protected override void Enabled() => RegisterCallbacks();
    protected override void Disabled() => DeregisterCallbacks();

    protected override void Frame()
    {
        if (wantsKeyboard)
            input.TakeKeyboard();
        wantsKeyboard = false;
        if (!input.IsInteractable && Host.Current.Clock.RealTime >= lockedUntil)
            EnableChatInput(true);
        if (Conversation is { Draft: var draft } && draft != input.Text)
            input.Text = draft; // words that reached nobody have come back
    }

    /// <summary>The player sees his words when they come back. Without a way to the others he keeps them.</summary>
    bool OnInputFieldSubmit(string text)
    {
        var isHeard = Conversation is not null && GlobalChatManager.IsAvailable && GlobalChatManager.Instance.IsConnected;
        if (isHeard)
        {
            Send(Conversation!, ChatClient.Filter(text));
            Sent?.Invoke(Conversation!.ChannelId);
        }
        else
            ChannelView.AddSystemNotification(
                ChatMessage.CreateChatMessage(ChatMessageType.SystemNotification, Texts.Of("Chat/Nobody can hear you right now."), null));
        lockedUntil = Host.Current.Clock.RealTime + TimeSpan.FromSeconds(SecondsBetweenPosts);
        EnableChatInput(false);
        return isHeard;
    }

    static void Send(Conversation conversation, string text)
    {
        var speaker = Profile.GetPlayerData(overrideData: BAASManager.OverrideProfileData, forceTotalWinAndLosses: true);
        if (conversation.Partner is { Id: { } id } partner)
        {
            var whisper = ChatMessage.CreateChatMessage(ChatMessageType.WhisperMessage, text, speaker);
            whisper.ReceiverName = partner.Name;
            GlobalChatManager.Instance.SendWhisperMessage(id, partner, whisper);
        }
        else
            GlobalChatManager.Instance.SendPublicChatMessage(
                conversation.ChannelId, ChatMessage.CreateChatMessage(ChatMessageType.TextMessage, text, speaker));
    }
}
