namespace Quarvel.Corvane.Chat;

/// <summary>Invitations to a knockout tournament, and what its players tell each other of it.</summary>
// Waits for tournaments, which know whether an invitation fits.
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

    public static void HandleEliminationMatchInvitationReceived(ChatMessage message) => OnEliminationMatchInvitationReceived?.Invoke(message);

    public static void HandleEliminationMatchInvitationAcceptionReceived(ChatMessage message) =>
        OnEliminationMatchInvitationAcceptionReceived?.Invoke(message);

    public static void HandleEliminationMatchInvitationDeclineReceived(ChatMessage message) =>
        OnEliminationMatchInvitationDeclineReceived?.Invoke(message);

    public static void HandleEliminationMatchInvitationSystemRejection(ChatMessage message) =>
        OnEliminationMatchInvitationSystemRejectionReceived?.Invoke(message);

    public static void HandleEliminationMatchUpdatedStateInfo(ChatMessage message) { }
}
