namespace Quarvel.Corvane.Chat;

/// <summary>All that is said outside of matches, kept beside <see cref="GlobalChatManager"/> whether a lobby is open or not.</summary>
public static class Conversations
{
    static IReadOnlyList<Conversation> all = [];

    /// <summary>A conversation between two has begun or ended.</summary>
    public static event Action? WhispersChanged;

    /// <summary>Those between two, in the order in which they have begun. Whom the player has blocked is not among them.</summary>
    public static IReadOnlyList<Conversation> Whispers =>
        [.. all.Where(static conversation => conversation.Partner is { } partner && !Blacklist.HasUser(partner.Id))];

    public static Conversation Of(string channelId)
    {
        if (Find(channelId) is { } known)
            return known;
        var conversation = new Conversation(channelId);
        all = [.. all, conversation];
        return conversation;
    }

    /// <summary>Opens the conversation with a player, or finds it. None with himself, and none with somebody who has no id.</summary>
    public static Conversation? With(HumanPlayerData partner)
    {
        if (partner.Id is not { Length: > 0 } id || partner.IsThisAccountsPlayer)
            return null;
        var conversation = Of(WhisperChannelRegistry.BuildChannelId(Profile.UniqueId ?? "", id));
        var isNew = conversation.Partner is null;
        conversation.Partner = partner;
        WhisperChannelRegistry.StorePartnerData(conversation.ChannelId, partner);
        if (isNew)
            WhispersChanged?.Invoke();
        return conversation;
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
        WhisperChannelRegistry.RemovePartnerData(conversation.ChannelId);
        ReadMarks.Remove(conversation.ChannelId);
        WhispersChanged?.Invoke();
    }

    /// <summary>Something was said in a channel, now or before the player came.</summary>
    public static void OnPublicMessageReceived(string channelId, ChatMessage message)
    {
        var isWhisper = ChannelName.MembersOf(channelId).Length > 0;
        var conversation = isWhisper ? FindWhisper(channelId, message) : Of(channelId);
        if (conversation?.Add(message) == true && !isWhisper && GlobalChatManager.IsReceivingGlobalChatHistory)
            conversation.SetAsRead();
    }

    /// <summary>
    /// What came for this player alone. The text of a whisper comes once more in the channel of the two; here it only says that somebody has begun.
    /// </summary>
    public static void OnPrivateMessageReceived(string senderId, ChatMessage message)
    {
        if (message.PlayerData is not { } sender || Blacklist.HasUser(senderId))
            return;
        var conversation = FindWith(senderId) ?? With(sender);
        if (message.ChatMessageType != ChatMessageType.WhisperMessage)
            conversation?.Add(message);
    }

    /// <summary>For the next account.</summary>
    public static void Forget()
    {
        all = [];
        ReadMarks.Forget();
        WhispersChanged?.Invoke();
    }

    internal static void Listen(bool isListening)
    {
        GlobalChatManager.OnPublicChatMessageReceived -= OnPublicMessageReceived;
        GlobalChatManager.OnWhisperChatMessageReceived -= OnPrivateMessageReceived;
        GlobalChatManager.OnWhisperPartnerRestored -= Restore;
        if (!isListening)
            return;
        GlobalChatManager.OnPublicChatMessageReceived += OnPublicMessageReceived;
        GlobalChatManager.OnWhisperChatMessageReceived += OnPrivateMessageReceived;
        GlobalChatManager.OnWhisperPartnerRestored += Restore;
    }

    static Conversation? Find(string channelId) => all.FirstOrDefault(conversation => conversation.ChannelId == channelId);

    static void Restore(HumanPlayerData partner) => With(partner);

    static Conversation? FindWhisper(string channelId, ChatMessage message)
    {
        if (Find(channelId) is { } known)
            return known;
        var partner = WhisperChannelRegistry.GetPartnerData(channelId) ?? message.PlayerData;
        return partner is null ? null : With(partner);
    }
}
