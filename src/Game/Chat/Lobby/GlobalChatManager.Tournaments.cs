/*
 * Sends and receives the messages of a knockout tournament. The Send methods build a ChatMessage
 * and hand it to SendPrivateChatMessage; the Handle methods take what has arrived, let
 * EliminationMatchSettings act where it has a part, and mostly raise an event for the screens. An
 * invitation is answered at once if that host has already prepared the player's match or
 * FindObstacle names a reason; otherwise it goes on to the listeners.
 */
namespace Quarvel.Corvane.Chat;

/// <summary>Invitations to a knockout tournament, and what its players tell each other of it.</summary>
public sealed partial class GlobalChatManager
{
    /// <summary>Whether it is on its way.</summary>
    public bool SendEliminationMatchInvitations(Record shortenedMatch, HumanPlayerData host, IReadOnlyList<string> userIds) =>
        SendPrivateChatMessage(userIds, ChatMessage.CreateEliminationMatchInvitation(shortenedMatch, host));

    public void SendEliminationMatchInvitationAcception(string userId) =>
        SendPrivateChatMessage(userId, ChatMessage.CreateEliminationMatchInvitationAcception(userId));

    public void SendEliminationMatchInvitationDecline(string userId) =>
        SendPrivateChatMessage(userId, ChatMessage.CreateEliminationMatchInvitationDecline(userId));

    public void SendEliminationMatchInvitationRejectionBySystem(string userId, string message) =>
        SendPrivateChatMessage(userId, ChatMessage.CreateEliminationMatchInvitationSystemRejection(userId, message));

    public void SendEliminationMatchUpdatedStateInfo(Record updatedState, HumanPlayerData host, IReadOnlyList<string> otherParticipants) =>
        SendPrivateChatMessage(otherParticipants, ChatMessage.CreateEliminationMatchUpdatedStateInformation(updatedState, host));

    /// <summary>
    /// Refuses by itself what the player need not be asked. The same host's second invitation is accepted like his first one, unless he has changed
    /// the rules, or the player looks for strangers by now.
    /// </summary>
    public static void HandleEliminationMatchInvitationReceived(ChatMessage message)
    {
        if (message.PlayerData?.Id is not { Length: > 0 } host)
            return;
        var current = EliminationMatchData.Current;
        // Stands before FindObstacle, so a repeated invitation gets its yes without those checks,
        // and no event is raised for it. With no current match the first test is false.
        if (current?.IsPreparedBy(host) == true && current.IsAsInvited(message.Message) && !EliminationMatchSettings.HasStoredMatchmakingId)
            Instance.SendEliminationMatchInvitationAcception(host);
        else if (FindObstacle(message, host, current) is { } obstacle)
            Instance.SendEliminationMatchInvitationRejectionBySystem(host, obstacle);
        else
        {
            // EliminationMatchSettings has taken the message by the time the listeners run. Unlike
            // a challenge, an invitation is not refused for want of a listener.
            EliminationMatchSettings.HandleEliminationMatchInvitation(message);
            OnEliminationMatchInvitationReceived?.Invoke(message);
        }
    }

    public static void HandleEliminationMatchInvitationAcceptionReceived(ChatMessage message)
    {
        EliminationMatchSettings.HandleEliminationMatchInvitationAcception(message);
        OnEliminationMatchInvitationAcceptionReceived?.Invoke(message);
    }

    public static void HandleEliminationMatchInvitationDeclineReceived(ChatMessage message)
    {
        EliminationMatchSettings.HandleEliminationMatchInvitationDecline(message);
        OnEliminationMatchInvitationDeclineReceived?.Invoke(message);
    }

    public static void HandleEliminationMatchInvitationSystemRejection(ChatMessage message) =>
        OnEliminationMatchInvitationSystemRejectionReceived?.Invoke(message);

    public static void HandleEliminationMatchUpdatedStateInfo(ChatMessage message) => EliminationMatchSettings.RaiseUpdatedMatchStateInfo(message);

    /// <summary>What the host reads when this player can't be asked.</summary>
    static string? FindObstacle(ChatMessage invitation, string host, EliminationMatchData? current)
    {
        // Without a match id the player counts as taken only if another host has prepared his
        // match: invited by A, he is free for A and taken for B, and a match he hosts himself does
        // not count. With an id, CanLeave decides. No current match at all gives false.
        var isInOne = string.IsNullOrEmpty(current?.MatchId)
            ? current is { HostPlayerData: not null, IsHost: false } && !current.IsPreparedBy(host) : !current.CanLeave;
        if (isInOne)
            return EliminationMatchTalk.InTournament;
        if (Blacklist.HasUser(host))
            return "rejection_blocked_by_user";
        // With the default UnlockChatRank, a player of rank 15 who has not bought the chat is
        // refused here, and one of rank 16 only while he is taken.
        if (!UserFlags.HasLobbyChatUnlocked || Instance.IsTaken)
            return "rejection_user_not_able";
        // Null means no obstacle, and lets the invitation through to the player.
        return VersionOf(invitation) < EliminationMatchSettings.MinAppVersion ? "rejection_incompatible_version" : null;
    }
}
