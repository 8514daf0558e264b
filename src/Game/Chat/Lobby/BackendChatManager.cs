namespace Quarvel.Corvane.Chat;

/// <summary>
/// Brings all talk outside of matches to the server. What comes back is handed on in <c>BackendChatManager.Hearing.cs</c>. Only
/// <see cref="GlobalChatManager"/> has one, and asks it.
/// </summary>
public sealed partial class BackendChatManager : Component
{
    const int MostReceiversAtOnce = 5;

    public bool IsConnected => BackendRTTManager.IsConnected;

    /// <summary>Calls back in a later frame, as soon as the line is open.</summary>
    public void Connect(Action? onConnected) => BackendRTTManager.Instance.Init(onConnected);

    public void ReconnectIfNecessary(Action? onContinue)
    {
        if (IsConnected)
            onContinue?.Invoke();
        else
            Connect(onContinue);
    }

    /// <summary>The player sees his own words when they come back, like everybody else.</summary>
    public void SendPublicChatMessage(string? channelId, ChatMessage chatMessage)
    {
        if (string.IsNullOrEmpty(channelId))
            Host.Current.Log.Error($"A {chatMessage.ChatMessageType} has no channel.");
        else if (ChatClient.ChatIsFakeChat && ChatClient.IsChatMessageTypeValidForFakeChat(chatMessage.ChatMessageType))
            ProcessPublicMessage(channelId, Profile.UniqueId ?? "", chatMessage);
        else
            BAASManager.Instance.PostToChannel(channelId, chatMessage.ToJSON(), static () => { }, error => OnUnsent(chatMessage, error, channelId));
    }

    public void SendPrivateChatMessage(string? targetUserId, ChatMessage chatMessage)
    {
        if (string.IsNullOrEmpty(targetUserId))
            Host.Current.Log.Error($"A {chatMessage.ChatMessageType} has no receiver.");
        else if (!ChatClient.ChatIsFakeChat || chatMessage.ChatMessageType != ChatMessageType.WhisperMessage)
            SendPrivateChatMessage([targetUserId], chatMessage);
    }

    /// <summary>Whether it is on its way. After an outage the line signs the player in again by itself, and then sends it.</summary>
    public bool SendPrivateChatMessage(IReadOnlyList<string> receiverIds, ChatMessage chatMessage)
    {
        if (receiverIds.Count == 0)
            return false;
        if (!BAASManager.IsAvailable && BAASManager.Instance.Account.BaasId is null)
        {
            ErrorWindow.ShowOfflineWindow();
            return false;
        }
        var text = chatMessage.ToJSON();
        foreach (var some in receiverIds.Chunk(MostReceiversAtOnce))
            BAASManager.Instance.SendMessage(some, text, OnSent, error => OnUnsent(chatMessage, error));
        return true;

        void OnSent()
        {
            if (chatMessage.ChatMessageType == ChatMessageType.WhisperMessage)
                Tracker.Instance.OnWhisperChatMessageSent();
        }
    }

    /// <summary>For the next account.</summary>
    public void ResetManager()
    {
        ForgetChannels();
        ForgetPresence();
        whisperedInMatch.Clear();
    }

    protected override void Frame()
    {
        SetOnlineStatus(own, force: false);
        if (whisperedInMatch.Count > 0 && !GameStateManager.IsAvailable)
            TellOfWhispers();
    }

    protected override void Created()
    {
        BackendRTTManager.OnMessageReceived += ProcessPrivateMessage;
        BackendRTTManager.OnServerMessageReceived += ProcessServerMessage;
        BackendRTTManager.OnChatReceived += ProcessPublicMessage;
        BackendRTTManager.OnPresenceReceived += TakePresence;
        BackendRTTManager.OnInboxReceived += ProcessPrivateMessages;
        BackendRTTManager.OnConnected += SetCachedUserOnlineStatus;
        BackendRTTManager.OnConnected += Arrive;
    }

    /// <summary>The login has brought the inbox, and the line may have opened, before there was a chat.</summary>
    protected override void Started()
    {
        if (IsConnected)
            Arrive();
        if (!HasReceivedStoredWhisperMessagesFromServer && BackendRTTManager.LastInbox is { } waiting)
            ProcessPrivateMessages(waiting);
    }

    protected override void Destroyed()
    {
        BackendRTTManager.OnMessageReceived -= ProcessPrivateMessage;
        BackendRTTManager.OnServerMessageReceived -= ProcessServerMessage;
        BackendRTTManager.OnChatReceived -= ProcessPublicMessage;
        BackendRTTManager.OnPresenceReceived -= TakePresence;
        BackendRTTManager.OnInboxReceived -= ProcessPrivateMessages;
        BackendRTTManager.OnConnected -= SetCachedUserOnlineStatus;
        BackendRTTManager.OnConnected -= Arrive;
    }

    void Arrive()
    {
        ListenToFriends();
        GlobalChatManager.Instance.RestoreWhisperChannels();
    }

    /// <summary>
    /// The line has tried for as long as it makes sense. The player gets his words back, and reads why among those of the others. A whisper also
    /// goes through its channel, which tells him.
    /// </summary>
    static void OnUnsent(ChatMessage message, ErrorDetails error, string? channelId = null)
    {
        var why = ErrorWindow.GetRawErrorMessage(error);
        Host.Current.Log.Warning($"What the player has said reaches nobody: {why}");
        var isRefused = BackendErrors.ReasonOf(error) is Reason.TooMuchSaid or Reason.ChatClosed;
        if (message.IsWords && channelId is not null)
            Conversations.Of(channelId).GiveBack(message.Message ?? "");
        if (isRefused && message is { ChatMessageType: ChatMessageType.ChallengeInvitation, ReceiverId: { } challenged })
            GlobalChatManager.Instance.EndUnsent(challenged, why);
        else if (isRefused || (message.IsWords && channelId is not null))
            GlobalChatManager.RaiseSystemNotificationReceived(ChatMessage.CreateChatMessage(
                ChatMessageType.SystemNotification, isRefused ? why : Texts.Of("Chat/Nobody can hear you right now."), null));
        else if (!message.IsWords && BackendErrors.ReasonOf(error) == Reason.NoAnswer)
            ErrorWindow.ShowOfflineWindow();
    }
}
