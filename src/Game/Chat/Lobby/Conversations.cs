namespace Quarvel.Corvane.Chat;

/// <summary>All that is said outside of matches, kept beside <see cref="GlobalChatManager"/> whether a lobby is open or not.</summary>
public static class Conversations
{
    static IReadOnlyList<Conversation> all = [];

    /// <summary>A conversation between two has begun or ended. Whom the player blocks takes his along, and brings it back with him.</summary>
    public static event Action? WhispersChanged;

    static event Action? UnreadWhispersChanged;

    /// <summary>How much was whispered to the player that he has not read.</summary>
    public static LiveValue<int> UnreadWhispers { get; } = new(
        static () => Whispers.Sum(static whisper => whisper.Unread),
        static told => UnreadWhispersChanged += told, static told => UnreadWhispersChanged -= told);

    /// <summary>Those between two, in the order in which they have begun. Whom the player has blocked is not among them.</summary>
    public static IReadOnlyList<Conversation> Whispers =>
        [.. all.Where(static conversation => conversation.Partner is { } partner && !Blacklist.HasUser(partner.Id))];

    public static Conversation Of(string channelId)
    {
        if (Find(channelId) is { } known)
            return known;
        var conversation = new Conversation(channelId);
        conversation.UnreadChanged += RaiseUnread;
        all = [.. all, conversation];
        return conversation;
    }

    /// <summary>Opens the conversation with a player, or finds it. None with himself, and none with somebody who has no id.</summary>
    public static Conversation? With(HumanPlayerData partner)
    {
        if (partner.Id is not { Length: > 0 } id || partner.IsThisAccountsPlayer)
            return null;
        var channel = WhisperChannelRegistry.BuildChannelId(Profile.UniqueId ?? "", id);
        WhisperChannelRegistry.StorePartnerData(channel, partner);
        return Open(channel, partner);
    }

    public static Conversation? FindWith(string? partnerId) =>
        all.FirstOrDefault(conversation => conversation.Partner is { Id: { } id } && id == partnerId);

    /// <summary>Ends the conversation with a player, until one of the two whispers again.</summary>
    public static void Delete(Conversation conversation)
    {
        if (!all.Contains(conversation))
            return;
        all = [.. all.Where(other => other != conversation)];
        if (GlobalChatManager.IsAvailable)
            GlobalChatManager.Instance.UnsubscribeChannel(conversation.ChannelId);
        WhisperChannelRegistry.MarkUnsubscribed(conversation.ChannelId);
        WhisperChannelRegistry.RemovePartnerData(conversation.ChannelId);
        conversation.SetAsRead(); // its words come again with the next one
        RaiseWhispersChanged();
    }

    /// <summary>Something was said in a channel, now or before the player came.</summary>
    public static void OnPublicChatMessageReceived(string channelId, ChatMessage message)
    {
        if (ChannelName.MembersOf(channelId).Length > 0)
            OnPublicWhisperMessageReceived(channelId, message);
        else if (Of(channelId) is var conversation && conversation.Add(message) && GlobalChatManager.IsReceivingGlobalChatHistory)
            conversation.SetAsRead();
    }

    /// <summary>The channel of two brings their words to both. It opens by itself when the other one speaks there.</summary>
    public static void OnPublicWhisperMessageReceived(string channelId, ChatMessage message)
    {
        var partner = WhisperChannelRegistry.GetPartnerData(channelId) ?? message.PlayerData;
        (Find(channelId) ?? (partner is null ? null : With(partner)))?.Add(message);
    }

    /// <summary>
    /// What came for this player alone. The text of a whisper comes once more in the channel of the two; here it only says that somebody has begun.
    /// </summary>
    public static void OnReceivedWhisperMessage(string senderId, ChatMessage message)
    {
        if (Blacklist.HasUser(senderId))
            return;
        if (message.ChatMessageType != ChatMessageType.WhisperMessage)
            ProcessWhisperMessage(message);
        else if (message.PlayerData is { } sender && FindWith(senderId) is null)
            With(sender);
    }

    public static void ProcessWhisperMessage(ChatMessage message)
    {
        if (message.PlayerData is { } sender)
            (FindWith(sender.Id) ?? With(sender))?.Add(message);
    }

    /// <summary>For the next account.</summary>
    public static void Forget()
    {
        all = [];
        ReadMarks.Forget();
        RaiseWhispersChanged();
    }

    /// <summary>Whoever comes to the tournaments' lobby again has not heard which of them have begun.</summary>
    internal static void ForgetCalls(string lobby) => EndCalls(Of(lobby), static _ => true);

    internal static void Listen(bool isListening)
    {
        GlobalChatManager.OnPublicChatMessageReceived -= OnPublicChatMessageReceived;
        GlobalChatManager.OnChannelNotificationReceived -= OnChannelNotificationReceived;
        GlobalChatManager.OnChannelInfoMessageReceived -= OnChannelInfoMessageReceived;
        GlobalChatManager.OnWhisperChatMessageReceived -= OnReceivedWhisperMessage;
        GlobalChatManager.OnWhisperPartnerRestored -= Restore;
        GlobalChatManager.OnReceivedChallengeOver -= RemoveChallenge;
        Blacklist.OnUserAddedToBlacklist -= OnBlacklistChanged;
        Blacklist.OnUserRemovedFromBlacklist -= OnBlacklistChanged;
        if (!isListening)
            return;
        GlobalChatManager.OnPublicChatMessageReceived += OnPublicChatMessageReceived;
        GlobalChatManager.OnChannelNotificationReceived += OnChannelNotificationReceived;
        GlobalChatManager.OnChannelInfoMessageReceived += OnChannelInfoMessageReceived;
        GlobalChatManager.OnWhisperChatMessageReceived += OnReceivedWhisperMessage;
        GlobalChatManager.OnWhisperPartnerRestored += Restore;
        GlobalChatManager.OnReceivedChallengeOver += RemoveChallenge;
        Blacklist.OnUserAddedToBlacklist += OnBlacklistChanged;
        Blacklist.OnUserRemovedFromBlacklist += OnBlacklistChanged;
    }

    /// <summary>Words that no game sends show nowhere.</summary>
    static void OnChannelNotificationReceived(string channelId, ChatMessage message)
    {
        if (message.GetNotification() is not null)
            Of(channelId).Add(message);
    }

    /// <summary>Who waits in a public tournament calls others beside the talk, where they read it until it begins.</summary>
    static void OnChannelInfoMessageReceived(string channelId, ChatMessage message)
    {
        if (!channelId.EndsWith(ChannelName.InfoEnding, StringComparison.Ordinal))
            return;
        var conversation = Of(channelId[..^ChannelName.InfoEnding.Length]);
        if (message.ChatMessageType == ChatMessageType.ChannelInfoEliminationMatchPromotion)
            conversation.Add(message);
        else if (message.ChatMessageType == ChatMessageType.ChannelInfoEliminationMatchBegun && Json.TryReadRecord(message.Message, out var told)
            && told.GetValueOrDefault("players") is List<object?> players)
            EndCalls(conversation, call => players.Contains(call.PlayerData?.Id));
    }

    static void EndCalls(Conversation conversation, Func<ChatMessage, bool> isOver)
    {
        foreach (var call in conversation.Entries.Where(entry =>
            entry.ChatMessageType == ChatMessageType.ChannelInfoEliminationMatchPromotion && isOver(entry)).ToList())
            conversation.Remove(call);
    }

    static void RaiseUnread() => UnreadWhispersChanged?.Invoke();
    static void OnBlacklistChanged(string player) => RaiseWhispersChanged();

    static void RaiseWhispersChanged()
    {
        WhispersChanged?.Invoke();
        RaiseUnread();
    }

    static Conversation? Find(string channelId) => all.FirstOrDefault(conversation => conversation.ChannelId == channelId);

    static Conversation Open(string channelId, HumanPlayerData partner)
    {
        var conversation = Of(channelId);
        var isNew = conversation.Partner is null;
        conversation.Partner = partner;
        if (isNew)
            RaiseWhispersChanged();
        return conversation;
    }

    static void Restore(HumanPlayerData partner) =>
        Open(WhisperChannelRegistry.BuildChannelId(Profile.UniqueId ?? "", partner.Id!), partner);

    /// <summary>It has its answer, or came to nothing.</summary>
    static void RemoveChallenge(string challenger)
    {
        if (FindWith(challenger) is { } conversation
            && conversation.Entries.FirstOrDefault(static entry => entry.ChatMessageType == ChatMessageType.ChallengeInvitation) is { } challenge)
            conversation.Remove(challenge);
    }
}
