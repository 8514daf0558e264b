namespace Brinewake.Wire;

/// <summary>What is said, and what its text holds. Stored and sent as its number.</summary>
public enum ChatMessageType
{
    Undefined = 0,

    /// <summary>A phrase's key: each reads it in his own language.</summary>
    PredefinedMessage = 1,
    TextMessage = 2,

    /// <summary>Both kinds of emojis travel by their names.</summary>
    Emoji = 3,
    AnimatedEmoji = 4,

    ChallengeInvitation = 10,
    ChallengeAcception = 11,
    ChallengeInvitationDecline = 12,

    /// <summary>The challenger takes his challenge back after it was accepted.</summary>
    ChallengeAcceptionDecline = 13,

    /// <summary>The challenger's room stands. The text is its name.</summary>
    ChallengeConnectToGamePermission = 14,
    ChallengeInvitationDeclinedByBlock = 15,

    /// <summary>The text is the lowest version that would do.</summary>
    ChallengeInvitationDeclinedByIncompatibleVersions = 16,

    WhisperMessage = 20,

    /// <summary>A notice of this game's own, between what people say.</summary>
    SystemNotification = 100,
    SystemNotificationMutedByOpponent = 101,
    SystemNotificationUnmutedByOpponent = 102,
    SystemNotificationUserNotAllowedToChat = 103,
    SystemNotificationUserHasChatDisabled = 104,
    SystemNotificationUserIsBusy = 105,

    EliminationMatchInvitation = 200,
    EliminationMatchInvitationAcception = 201,
    EliminationMatchInvitationDecline = 202,

    /// <summary>The invited player's game has refused by itself. The text is the reason's key.</summary>
    EliminationMatchInvitationSystemRejection = 203,
    EliminationMatchUpdatedStateInformation = 204,

    /// <summary>A notice to a whole channel, which each reads in his own language.</summary>
    ChannelNotification = 300,

    /// <summary>The first of those from 400 to 499, which tell of something beside the talk.</summary>
    ChannelInfoEliminationMatchPromotion = 400,

    /// <summary>The server says for whom a public tournament has begun: what they have called there holds no longer.</summary>
    ChannelInfoEliminationMatchBegun = 401,
}
