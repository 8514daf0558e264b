namespace Quarvel.Corvane.Chat;

/// <summary>
/// Hands on what others say, each kind to the operation of <see cref="GlobalChatManager"/> that knows it. Nothing of it reaches the chat of a
/// match: there only the opponent speaks.
/// </summary>
public sealed partial class BackendChatManager
{
    readonly List<PrivateMessage> whisperedInMatch = [];

    /// <summary>For posts that were said before the player came, too.</summary>
    public static void ProcessPublicMessages(IReadOnlyList<ChannelPost> posts)
    {
        foreach (var post in posts)
            ProcessPublicMessage(post);
    }

    /// <summary>Whoever has blocked this player is not heard by him. The server itself speaks only of what it does.</summary>
    static void ProcessPublicMessage(ChannelPost post)
    {
        var sender = post.From.Id ?? "";
        if (Read(post.Content.Text, post.MsgId, post.Date, sender) is not { } message
            || sender.Length == 0 != (message.ChatMessageType == ChatMessageType.ChannelInfoEliminationMatchBegun))
            return;
        if (message.BlackListIds?.Contains(Profile.UniqueId ?? "") != true)
            ProcessPublicMessage(post.ChId, sender, message);
    }

    static void ProcessPublicMessage(string channelId, string sender, ChatMessage message)
    {
        message.ReceiverId = sender;
        if (message.ChatMessageType == ChatMessageType.ChannelNotification)
            GlobalChatManager.RaiseChannelNotificationReceived(channelId, message);
        else if (message.IsChannelInfo)
            GlobalChatManager.RaiseEventChannelInfoReceived(channelId, message);
        else
            GlobalChatManager.RaiseEventPublicChatMessageReceived(channelId, message);
    }

    /// <summary>What has waited for the player. A challenge of yesterday is none, so only whispers count. In a match all goes on waiting.</summary>
    void ProcessPrivateMessages(IReadOnlyList<PrivateMessage> messages)
    {
        if (GameStateManager.IsAvailable)
            return;
        HasReceivedStoredWhisperMessagesFromServer = true;
        var unknown = WhisperChannelRegistry.SyncInboxMessageIds([.. messages.Select(static message => message.MsgId)]);
        WhisperChannelRegistry.IsProcessingInbox = true;
        try
        {
            foreach (var told in messages.Where(told => unknown.Contains(told.MsgId)))
            {
                if (Read(told) is { ChatMessageType: ChatMessageType.WhisperMessage } message)
                    HandOn(told.From.Id!, message);
            }
        }
        finally
        {
            WhisperChannelRegistry.IsProcessingInbox = false;
        }
    }

    void ProcessPrivateMessage(PrivateMessage told)
    {
        if (Read(told) is not { } message || told.From.Id == Profile.UniqueId)
            return;
        if (message.ChatMessageType == ChatMessageType.WhisperMessage && GameStateManager.IsAvailable)
            whisperedInMatch.Add(told);
        HandOn(told.From.Id!, message);
    }

    /// <summary>Whoever has whispered to a player in a match has read that he is busy. Now the player learns of it.</summary>
    void TellOfWhispers()
    {
        PrivateMessage[] missed = [.. whisperedInMatch];
        whisperedInMatch.Clear();
        WhisperChannelRegistry.IsProcessingInbox = true;
        foreach (var told in missed.Where(static told => !WhisperChannelRegistry.IsInboxMessageProcessed(told.MsgId)))
            HandOn(told.From.Id!, Read(told)!);
        WhisperChannelRegistry.IsProcessingInbox = false;
    }

    /// <summary>That a tournament has changed comes in the same words from its players and from the server.</summary>
    static void ProcessServerMessage(PrivateMessage told)
    {
        if (Read(told.Content.Text, told.MsgId, told.SentAt, "") is { ChatMessageType: ChatMessageType.EliminationMatchUpdatedStateInformation } news)
            GlobalChatManager.HandleEliminationMatchUpdatedStateInfo(news);
        else
            ServerSystemMessage.RaiseEvent_ReceivedServerSystemMessage(
                new ServerSystemMessage(told.Content.Text, QVHelper.UnixTimestampToDateTime(told.SentAt), told.MsgId));
    }

    static void HandOn(string sender, ChatMessage message)
    {
        message.ReceiverId = sender;
        switch (message.ChatMessageType)
        {
            case ChatMessageType.ChallengeInvitation:
                GlobalChatManager.HandleChallengeInvitationReceived(message);
                break;
            case ChatMessageType.ChallengeAcception:
                GlobalChatManager.RaiseChallengeInvitationAcceptionReceived(message);
                break;
            case ChatMessageType.ChallengeInvitationDecline or ChatMessageType.ChallengeInvitationDeclinedByBlock or
                ChatMessageType.ChallengeInvitationDeclinedByIncompatibleVersions:
                GlobalChatManager.RaiseChallengeInvitationDeclineReceived(message);
                break;
            case ChatMessageType.ChallengeAcceptionDecline:
                GlobalChatManager.RaiseChallengeInvitationAcceptionDeclineReceived(message);
                break;
            case ChatMessageType.ChallengeConnectToGamePermission:
                GlobalChatManager.RaiseChallengeGameStartPermissionReceived(message);
                break;
            case ChatMessageType.WhisperMessage or ChatMessageType.SystemNotificationUserNotAllowedToChat or
                ChatMessageType.SystemNotificationUserHasChatDisabled or ChatMessageType.SystemNotificationUserIsBusy:
                GlobalChatManager.HandleEventWhisperChatMessageReceived(sender, message);
                break;
            case ChatMessageType.EliminationMatchInvitation:
                GlobalChatManager.HandleEliminationMatchInvitationReceived(message);
                break;
            case ChatMessageType.EliminationMatchInvitationAcception:
                GlobalChatManager.HandleEliminationMatchInvitationAcceptionReceived(message);
                break;
            case ChatMessageType.EliminationMatchInvitationDecline:
                GlobalChatManager.HandleEliminationMatchInvitationDeclineReceived(message);
                break;
            case ChatMessageType.EliminationMatchInvitationSystemRejection:
                GlobalChatManager.HandleEliminationMatchInvitationSystemRejection(message);
                break;
            case ChatMessageType.EliminationMatchUpdatedStateInformation:
                GlobalChatManager.HandleEliminationMatchUpdatedStateInfo(message);
                break;
        }
    }

    static ChatMessage? Read(PrivateMessage told) =>
        told.From.Id is { } sender ? Read(told.Content.Text, told.MsgId, told.SentAt, sender) : null;

    /// <summary>None for what is no message of a kind that this game knows. Who has sent it, and when, the server knows best.</summary>
    static ChatMessage? Read(string text, string id, long date, string sender)
    {
        var message = new ChatMessage(text);
        if (message.ChatMessageType == ChatMessageType.Undefined || !Enum.IsDefined(message.ChatMessageType))
            return null;
        (message.MessageId, message.Timestamp) = (id, QVHelper.UnixTimestampToDateTime(date));
        message.PlayerData?.Id = sender;
        if (message is { ChatMessageType: ChatMessageType.TextMessage or ChatMessageType.WhisperMessage, Message: { } said })
            message.Message = ChatText.Tidy(said);
        return message;
    }
}
