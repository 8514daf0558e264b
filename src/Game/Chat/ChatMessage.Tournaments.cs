namespace Quarvel.Corvane.Chat;

/// <summary>What a knockout tournament says. Its records come as they are stored.</summary>
public sealed partial class ChatMessage
{
    const string NotificationTable = "System";
    const string NotificationStart = "channelInfo_";

    /// <summary>A notice to a channel in this player's language; none for what is no such notice.</summary>
    public string? GetNotification() => Json.TryReadRecord(Message, out var told) && new LocalizeMessageData(told) is
    { Category: NotificationTable, RawMessage: { } term } notice && term.StartsWith(NotificationStart, StringComparison.Ordinal)
        ? notice.GetLocalizedMessage() : null;

    /// <summary>The match in short: its rules, and how many may take part.</summary>
    public static ChatMessage CreateEliminationMatchInvitation(Record shortenedMatch, HumanPlayerData host) =>
        Create(ChatMessageType.EliminationMatchInvitation, null, Json.Write(shortenedMatch), host);

    public static ChatMessage CreateEliminationMatchInvitationSystemRejection(string userId, string message) =>
        CreateOwn(ChatMessageType.EliminationMatchInvitationSystemRejection, userId, message);

    public static ChatMessage CreateEliminationMatchInvitationAcception(string userId) =>
        CreateOwn(ChatMessageType.EliminationMatchInvitationAcception, userId);

    public static ChatMessage CreateEliminationMatchInvitationDecline(string userId) =>
        CreateOwn(ChatMessageType.EliminationMatchInvitationDecline, userId);

    /// <summary>By its "matchId" and "ownerId" the others find what has changed.</summary>
    public static ChatMessage CreateEliminationMatchUpdatedStateInformation(Record updatedState, HumanPlayerData host) =>
        Create(ChatMessageType.EliminationMatchUpdatedStateInformation, null, Json.Write(updatedState), host);

    public static ChatMessage CreateEliminationMatchPromotion(Record publicSetup) =>
        CreateOwn(ChatMessageType.ChannelInfoEliminationMatchPromotion, null, Json.Write(publicSetup));

    /// <summary>Nobody says it: each reads it in his own language.</summary>
    public static ChatMessage CreateChannelNotification(Record localizeMessage) =>
        Create(ChatMessageType.ChannelNotification, null, Json.Write(localizeMessage), null);
}
