namespace Quarvel.Corvane.Chat;

/// <summary>
/// Two players talk alone, in a channel of their own (<see cref="WhisperChannelRegistry"/>). A private message opens it for the other one, and
/// waits in his inbox while he is away.
/// </summary>
public sealed partial class GlobalChatManager
{
    const int MostRestored = 20;
    const int MostUnread = 100;

    public void SendWhisperMessage(string targetUserId, HumanPlayerData targetData, ChatMessage chatMessage)
    {
        if (subManager is null)
        {
            Host.Current.Log.Error("A whisper needs the chat, which is not connected.");
            return;
        }
        var channel = WhisperChannelRegistry.BuildChannelId(Profile.UniqueId ?? "", targetUserId);
        WhisperChannelRegistry.StorePartnerData(channel, targetData);
        SendPrivateChatMessage(targetUserId, chatMessage);
        EnterWhisperChannel(channel, targetUserId);
        SendPublicChatMessage(channel, chatMessage);
    }

    /// <summary>
    /// Raises <see cref="OnWhisperPartnerRestored"/> with each player with whom this one has whispered, and hears again what the latest of them
    /// say, and those of whom he may not have read all. The others are heard as soon as one of the two goes on.
    /// </summary>
    public void RestoreWhisperChannels()
    {
        if (GlobalChatIsDisabled)
            return;
        (string Channel, HumanPlayerData Partner)[] known =
            [.. WhisperChannelRegistry.GetAllPartnerChannelIds().Select(static id => (id, WhisperChannelRegistry.GetPartnerData(id)!))];
        ListenTo([.. known.Select(static whisper => whisper.Partner.Id!)]);
        foreach (var (_, partner) in known)
            OnWhisperPartnerRestored?.Invoke(partner);
        var unread = known.Where(static whisper => ReadMarks.HasNews(whisper.Channel)).TakeLast(MostUnread);
        foreach (var (channel, _) in known.TakeLast(MostRestored).Union(unread))
            TryEnter(channel);
    }

    /// <summary>The partners stay known.</summary>
    public void UnsubscribeFromWhisperChannels()
    {
        if (subManager is null)
            return;
        foreach (var channel in WhisperChannelRegistry.GetAllSubscribedChannelIds())
            subManager.UnsubscribeChannel(channel);
    }

    /// <summary>A whisper, or the answer that the other one can't take it. What is said there comes by the channel.</summary>
    public static void HandleEventWhisperChatMessageReceived(string senderId, ChatMessage message)
    {
        var isAboutChallenge = message.ChatMessageType == ChatMessageType.SystemNotificationUserIsBusy
            && Instance.End(senderId, "Social/Your opponent seems to be busy.", isBusy: true);
        if (isAboutChallenge || Blacklist.HasUser(senderId))
            return;
        // Only to whom the player has whispered can't take it.
        if (message.ChatMessageType == ChatMessageType.WhisperMessage ? Instance.TakeWhisper(senderId, message) : IsPartner(senderId))
            OnWhisperChatMessageReceived?.Invoke(senderId, message);
    }

    static bool IsPartner(string player) =>
        WhisperChannelRegistry.GetPartnerData(WhisperChannelRegistry.BuildChannelId(Profile.UniqueId ?? "", player)) is not null;

    /// <summary>Whether it begins a conversation.</summary>
    bool TakeWhisper(string sender, ChatMessage message)
    {
        var refusal = ChatClient.ChatIsDisabled ? ChatMessageType.SystemNotificationUserNotAllowedToChat
            : !Options.GameOptions.EnableLobbyChat ? ChatMessageType.SystemNotificationUserHasChatDisabled
            : GameStateManager.IsAvailable ? ChatMessageType.SystemNotificationUserIsBusy
            : ChatMessageType.Undefined;
        if (refusal != ChatMessageType.Undefined)
        {
            if (!WhisperChannelRegistry.IsProcessingInbox)
                Refuse(sender, refusal);
            return false;
        }
        WhisperChannelRegistry.MarkProcessed(message.MessageId);
        var channel = WhisperChannelRegistry.BuildChannelId(Profile.UniqueId ?? "", sender);
        WhisperChannelRegistry.StorePartnerData(channel, message.PlayerData ?? new HumanPlayerData { Id = sender });
        return EnterWhisperChannel(channel, sender);
    }

    /// <summary>Hears from now on what both say, and whether the other one is there. False when the player does so already.</summary>
    public bool EnterWhisperChannel(string channel, string partner)
    {
        if (!TryEnter(channel))
            return false;
        ListenTo([partner]);
        return true;
    }

    bool TryEnter(string channel)
    {
        if (WhisperChannelRegistry.IsSubscribed(channel))
            return false;
        SubscribeToChannel(channel);
        WhisperChannelRegistry.MarkSubscribed(channel);
        return true;
    }
}
