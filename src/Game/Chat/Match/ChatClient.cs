using System.Text;

namespace Quarvel.Corvane.Chat;

/// <summary>
/// The talk with the opponent. It goes along with the match's transport, from the choice of a mode until the match is left, and keeps what was
/// said: a view that opens shows <see cref="StreamChat"/>, and then follows <see cref="On_ReceivedChatMessage"/>. Nothing else feeds them, so
/// nobody but the opponent speaks as the opponent.
/// </summary>
public abstract class ChatClient(Networker transport) : Component
{
    /// <summary>Whoever says more than this in a match only wants our memory.</summary>
    const int LongestHistory = 500;
    const string Opponent = "opponent";

    static ChatClient? instance;
    readonly ChatPace ownPace = new(ChatPace.MostPrivateMessages);
    readonly ChatPace opponentsPace = new(ChatPace.MostPrivateMessages);

    /// <summary>Raised with the kind, the text and the speaker's id of all that the player should see, his own words too.</summary>
    public static event Action<ChatMessageType, string, string>? On_ReceivedChatMessage;

    /// <summary>Raised with all that comes into <see cref="StreamChat"/>, notices too.</summary>
    public static event Action<ChatMessage>? HistoryGrew;

    public static ChatClient? Instance => instance.Alive();

    /// <summary>The player's own id in this match; any other one is the opponent's.</summary>
    public static string? ClientId => Instance?.Transport.LocalId;

    /// <summary>Set when the moderation has closed the chat for this player.</summary>
    public static bool ChatIsDisabled { get => ChatModeration.IsChatClosed; set => ChatModeration.IsChatClosed = value; }

    /// <summary>Set when the moderation lets this player talk to himself: he sees his words, and nobody else does.</summary>
    public static bool ChatIsFakeChat { get => ChatModeration.IsChatFake; set => ChatModeration.IsChatFake = value; }

    /// <summary>Whether strangers can be reported.</summary>
    public static bool EnableUserReporting { get; set; } = true;
    public static bool UsesWordFilter => Options.GameOptions.EnableChatWordFilter;

    /// <summary>Covers bad words, unless the player wants to read them: those of his own language, and of that in which the speaker plays.</summary>
    public static string Filter(string text, string? speakersLanguage = null) =>
        UsesWordFilter ? ChatGuard.Mask(text, Localization.Current.LanguageCode, speakersLanguage) : text;

    /// <summary>What was said in this match, oldest first.</summary>
    public List<ChatMessage> StreamChat { get; } = [];

    /// <summary>What the player has typed and not sent. It goes along from screen to screen.</summary>
    public string Draft { get; set; } = "";

    /// <summary>Whom the player has muted he does not hear, whatever the other game sends.</summary>
    public bool HasMutedOpponent { get; private set; }
    public bool IsMutedByOpponent { get; private set; }

    /// <summary>Whether anybody would hear the player.</summary>
    public virtual bool ShouldShowChatMessage => true;

    protected Networker Transport { get; } = transport;

    /// <summary>Gives each transport its chat.</summary>
    public static void Watch()
    {
        CorvaneNetworkManager.TransportChosen += static transport => transport.Owner.Add<ChatClient>(transport.NetworkerType switch
        {
            NetworkerType.Wifi => new WifiChat(transport),
            NetworkerType.Bluetooth => new BluetoothChat(transport),
            _ => new OnlineChat(transport),
        });
        BackendRTTManager.OnVoiceReceived += OwnVoice.Take;
    }

    public static bool IsGameTypeValidForFakeChat(GameType gameType) => ChatOption.CanBeFakeIn(gameType);

    /// <summary>What a tournament needs to go on always reaches the others.</summary>
    public static bool IsChatMessageTypeValidForFakeChat(ChatMessageType chatMessageType) => chatMessageType is not
        (ChatMessageType.EliminationMatchUpdatedStateInformation or ChatMessageType.ChannelNotification);

    /// <summary>Whether it is on its way. So with the next ones.</summary>
    public static bool SendChatMessageToOpponent(string message) => Send(ChatMessageType.TextMessage, message);
    public static bool SendPredefinedChatMessageToOpponent(string message) => Send(ChatMessageType.PredefinedMessage, message);
    public static bool SendEmojiToOpponent(string message) => Send(ChatMessageType.Emoji, message);
    public static bool SendAnimatedEmojiToOpponent(string message) => Send(ChatMessageType.AnimatedEmoji, message);

    /// <summary>For notices that stand between the words. What the two say is kept by itself.</summary>
    public static void AddMessageToHistory(ChatMessage message)
    {
        if (Instance is not { StreamChat: var history })
            return;
        if (history.Count == LongestHistory)
            history.RemoveAt(0);
        history.Add(message);
        HistoryGrew?.Invoke(message);
    }

    /// <summary>A line for each message, in the words that the player has read, for those who judge a report.</summary>
    public static string? GetReadableHistory() => Instance?.StreamChat.Aggregate(new StringBuilder(), static (text, said) =>
        text.Append(said.PlayerData?.Name ?? "*").Append(": ").Append(said.Words).Append('\n')).ToString();

    /// <summary>The other game tells its player, who can say nothing until he is heard again.</summary>
    public void Mute(bool mutes)
    {
        if (HasMutedOpponent == mutes)
            return;
        HasMutedOpponent = RoomServiceManager.IsOpponentMuted = mutes;
        TellMute();
        AddNotice(Texts.Of(mutes ? "Chat/opponent muted" : "Chat/opponent unmuted"));
    }

    /// <summary>Also the player's mute is told this way; he himself need not hear of it. False for whoever says too much at once.</summary>
    public bool SendMessageToOpponent(ChatMessageType chatMessageType, string data)
    {
        if (!IsAboutMute(chatMessageType) && !ownPace.Take(Host.Current.Clock.Time))
        {
            Observer.RaiseEvent_SystemReceivedMessage(Texts.Of("System/Too much said at once."));
            return false;
        }
        var own = Profile.GetPlayerData(overrideData: BAASManager.OverrideProfileData);
        own.Id = ClientId; // without an account he has no other
        var message = ChatMessage.CreateChatMessage(chatMessageType, data, own);
        message.BlackListIds = null; // whom the player has blocked is nobody's business here
        if (Reaches(message))
            Transport.RPC_SendChatMessage(Write(message));
        if (!IsAboutMute(chatMessageType))
            Show(message, ClientId ?? "");
        return true;
    }

    protected override void Created()
    {
        instance = this;
        Transport.ChatReceived += Hear;
        Observer.On_System_ReceivedMessage += AddNotices;
        Observer.On_Network_Disconnected += AddOwnLoss;
    }

    protected override void Destroyed()
    {
        Transport.ChatReceived -= Hear;
        Observer.On_System_ReceivedMessage -= AddNotices;
        Observer.On_Network_Disconnected -= AddOwnLoss;
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    /// <summary>Who takes the place of a stranger has neither heard him nor muted anybody.</summary>
    protected void BeginAnew()
    {
        StreamChat.Clear();
        HasMutedOpponent = IsMutedByOpponent = RoomServiceManager.IsOpponentMuted = false;
    }

    /// <summary>One of the two is back, perhaps with a program that has started anew and knows nothing of a mute.</summary>
    protected void RestoreMute()
    {
        HasMutedOpponent = RoomServiceManager.IsOpponentMuted;
        if (HasMutedOpponent)
            TellMute();
    }

    protected virtual bool Reaches(ChatMessage message) => true;
    protected virtual Record Write(ChatMessage message) => message.ToDictionary();
    protected virtual ChatMessage Read(Record content) => new(content);

    static bool Send(ChatMessageType type, string data)
    {
        if (Instance is not { } chat)
            Host.Current.Log.Warning($"There is no opponent who could hear a {type}.");
        else if (chat.ShouldShowChatMessage)
            return chat.SendMessageToOpponent(type, data);
        else
            AddNotice(Texts.Of("System/Your opponent quit the game."));
        return false;
    }

    /// <summary>Between the words stands what has happened meanwhile.</summary>
    internal static void AddNotice(string text)
    {
        // Who is told the same again and again shall not lose the words for it.
        if (Instance?.StreamChat is [.., { ChatMessageType: ChatMessageType.SystemNotification } last] && last.Message == text)
            return;
        AddMessageToHistory(new ChatMessage
        {
            ChatMessageType = ChatMessageType.SystemNotification, Message = text, Timestamp = Host.Current.Clock.Now.LocalDateTime,
        });
    }

    static void AddNotices(string text, string? addition)
    {
        AddNotice(text);
        if (addition is not null)
            AddNotice(addition);
    }

    static void AddOwnLoss() => AddNotice(Texts.Of("System/You got disconnected"));

    static bool IsAboutMute(ChatMessageType type) =>
        type is ChatMessageType.SystemNotificationMutedByOpponent or ChatMessageType.SystemNotificationUnmutedByOpponent;

    void TellMute()
    {
        if (HasMutedOpponent)
            SendMessageToOpponent(ChatMessageType.SystemNotificationMutedByOpponent, "Chat disabled by opponent");
        else
            SendMessageToOpponent(ChatMessageType.SystemNotificationUnmutedByOpponent, "unmuted by opponent");
    }

    /// <summary>Whatever he says of himself, it is the opponent who speaks.</summary>
    void Hear(Record content)
    {
        var message = Read(content);
        var type = message.ChatMessageType;
        if (IsAboutMute(type))
        {
            var isMuted = type == ChatMessageType.SystemNotificationMutedByOpponent;
            if (IsMutedByOpponent == isMuted)
                return;
            IsMutedByOpponent = isMuted;
        }
        else if (HasMutedOpponent || !PredefinedChatMessages.CanBeSaid(type, message.Message))
            return;
        if (!opponentsPace.Take(Host.Current.Clock.Time))
            return;
        var opponent = GameSetup.IsAvailable ? GameSetup.Instance.OpponentPlayerData as HumanPlayerData : null;
        var id = opponent?.Id is { Length: > 0 } known && known != ClientId ? known : Opponent;
        message.PlayerData = new HumanPlayerData { Id = id, Name = opponent?.Name, LanguageCode = opponent?.LanguageCode };
        (message.Message, message.Timestamp) = (ChatText.Tidy(message.Message ?? ""), Host.Current.Clock.Now.LocalDateTime);
        Show(message, id);
    }

    static void Show(ChatMessage message, string speaker)
    {
        AddMessageToHistory(message);
        On_ReceivedChatMessage?.Invoke(message.ChatMessageType, message.Message ?? "", speaker);
    }
}
