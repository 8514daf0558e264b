/*
 * Carries news from the chat to whoever has subscribed, through static events and the Raise
 * methods by which other classes fire them, as C# lets only the declaring class invoke an event.
 * Without a subscriber a raise does nothing. Being static, an event holds its subscribers until
 * they unsubscribe, so a screen that goes must take its handlers off. The manager listens to some
 * of these itself, from ListenToChallenges.
 */
namespace Quarvel.Corvane.Chat;

/// <summary>What screens can hear of. On messages that have arrived, <see cref="ChatRecord.ReceiverId"/> is who has sent them.</summary>
public sealed partial class GlobalChatManager
{
    /// <summary>
    /// Raised by HandleChallengeInvitationReceived with what it has not refused. Whether anybody
    /// listens matters: without a subscriber the challenger is told that the player is busy.
    /// </summary>
    public static event Action<ChatMessage>? OnChallengeInvitationReceived;
    /// <summary>
    /// Raised at the end of SendChallengeInvitation, so not for an opponent whom it found busy.
    /// </summary>
    public static event Action<ChatMessage>? OnChallengeInvitationSend;
    public static event Action<ChatMessage>? OnChallengeInvitationAcceptionReceived;
    public static event Action<ChatMessage>? OnChallengeInvitationDeclineReceived;
    public static event Action<ChatMessage>? OnChallengeInvitationAcceptionDeclineSent;
    public static event Action<ChatMessage>? OnChallengeInvitationAcceptionDeclineReceived;

    /// <summary>The challenger's room stands.</summary>
    public static event Action<ChatMessage>? OnChallengeGameStartPermissionReceived;

    /// <summary>
    /// Comes after EliminationMatchSettings has handled the message, as do the next two; the one
    /// after them goes straight to the listeners.
    /// </summary>
    public static event Action<ChatMessage>? OnEliminationMatchInvitationReceived;
    public static event Action<ChatMessage>? OnEliminationMatchInvitationAcceptionReceived;
    public static event Action<ChatMessage>? OnEliminationMatchInvitationDeclineReceived;
    public static event Action<ChatMessage>? OnEliminationMatchInvitationSystemRejectionReceived;

    /// <summary>Raised with the player's id and what he is doing now.</summary>
    public static event Action<string, UserOnlineStatus>? OnFriendOnlineStatusChanged;

    /// <summary>The game itself has something to say, between the words of the players.</summary>
    public static event Action<ChatMessage>? OnSystemNotificationReceived;

    /// <summary>Raised with the channel's name; so are the next two.</summary>
    public static event Action<string, ChatMessage>? OnPublicChatMessageReceived;
    public static event Action<string, ChatMessage>? OnChannelInfoMessageReceived;
    public static event Action<string, ChatMessage>? OnChannelNotificationReceived;

    /// <summary>Raised with the sender's id, when somebody begins to whisper or can't answer.</summary>
    public static event Action<string, ChatMessage>? OnWhisperChatMessageReceived;
    public static event Action<HumanPlayerData>? OnWhisperPartnerRestored;

    public static void RaiseChallengeInvitationSend(ChatMessage message) => OnChallengeInvitationSend?.Invoke(message);
    public static void RaiseChallengeInvitationAcceptionReceived(ChatMessage message) => OnChallengeInvitationAcceptionReceived?.Invoke(message);
    public static void RaiseChallengeInvitationDeclineReceived(ChatMessage message) => OnChallengeInvitationDeclineReceived?.Invoke(message);
    public static void RaiseChallengeInvitationAcceptionDeclineSent(ChatMessage message) =>
        OnChallengeInvitationAcceptionDeclineSent?.Invoke(message);
    public static void RaiseChallengeInvitationAcceptionDeclineReceived(ChatMessage message) =>
        OnChallengeInvitationAcceptionDeclineReceived?.Invoke(message);
    public static void RaiseChallengeGameStartPermissionReceived(ChatMessage message) => OnChallengeGameStartPermissionReceived?.Invoke(message);
    /// <summary>
    /// Does nothing without a subscriber, which is why Tell checks for one first and falls back on
    /// Notices.
    /// </summary>
    public static void RaiseSystemNotificationReceived(ChatMessage message) => OnSystemNotificationReceived?.Invoke(message);
    public static void RaiseEventPublicChatMessageReceived(string channel, ChatMessage message) =>
        OnPublicChatMessageReceived?.Invoke(channel, message);
    public static void RaiseEventChannelInfoReceived(string channel, ChatMessage message) => OnChannelInfoMessageReceived?.Invoke(channel, message);
    public static void RaiseChannelNotificationReceived(string channel, ChatMessage message) =>
        OnChannelNotificationReceived?.Invoke(channel, message);

    /// <summary>
    /// Drops a null or empty id, so handlers get one they can look up. UpdateFriendslist calls
    /// SetFriendOnlineStatus before this, and raises only for a status that differs: Online after
    /// Away, but not Online after Online.
    /// </summary>
    public static void RaiseEventFriendOnlineStatusChanged(string? userId, UserOnlineStatus status)
    {
        if (!string.IsNullOrEmpty(userId))
            OnFriendOnlineStatusChanged?.Invoke(userId, status);
    }
}
