namespace Quarvel.Corvane.Chat;

/// <summary>
/// One player challenges another, who says yes or no; then <see cref="FriendMatch"/> brings both to the rules. Whoever waits hears it when the
/// other one is gone.
/// </summary>
// Waits for the chat: challenges. Until then nobody is asked, and nobody waits.
public sealed partial class GlobalChatManager
{
    /// <summary>Seconds until the same player can be challenged again.</summary>
    public const int PWF_RECHALLENGE_LOCK = 60;

    /// <summary>Whose challenge the player has accepted, while he waits for the room.</summary>
    public string? ChallengeAcceptedOpponentId { get; private set; }

    public void SendChallengeInvitation(string userName, string userId, string languageCode, UserOnlineStatus userOnlineState) { }
    public void SendChallengeInvitationAcception(string userId) { }
    public void SendChallengeInvitationDecline(string userId) { }
    public void SendChallengeInvitationDeclineByBlock(string userId) { }
    public void SendChallengeInvitationDeclineByIncompatibleVersions(string userId) { }
    public void SendChallengeInvitationDeclineByUserIsBusy(string userId) { }
    public void SendChallengeAcceptionDecline(string userId) { }
    public void SendStartGamePermission(string userId, string roomName) { }

    /// <summary>The challenge that was sent to this player, while he can't be challenged again.</summary>
    public ChatMessage? GetSentInvitation(string userId) => null;

    // Of the challenges that were received, the menu asks once for each player.
    public void AddReceivedChallenge(ChatMessage message) { }
    public bool HasReceivedChallenge(string? playerId) => false;
    public void RemoveReceivedMessage(string playerId) { }

    /// <summary>Refuses by itself what the player need not be asked, and raises <see cref="OnChallengeInvitationReceived"/> with the rest.</summary>
    public static void HandleChallengeInvitationReceived(ChatMessage message) => OnChallengeInvitationReceived?.Invoke(message);

    void ListenToChallenges(bool isListening) { }
    void ForgetChallenges() { }
}
