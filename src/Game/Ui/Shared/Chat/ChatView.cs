namespace Quarvel.Corvane.Interface;

/// <summary>
/// The chat beside a match, from the rules to the results. It opens with what was said already (<see cref="ChatClient.StreamChat"/>), and then
/// follows <see cref="ChatClient.On_ReceivedChatMessage"/>.
/// </summary>
// Waits for the chat beside a match: while it shows, it takes the back key before the screens do. It takes no words while an opponent is
// hidden, and shows itself anew when RadioSilenceManager.Lifted tells that he is not.
public static class ChatView
{
    /// <summary>Whether players can talk with each other at all. Without it the settings have nothing to say about it.</summary>
    // Waits for the chat beside a match, which says that it is there.
    public static bool IsOffered { get; set; }
    public static bool IsVisible => false;
    public static void OnGameOver() { }

    // In a match against the computer a challenge stands between the words, and so does its end.
    public static void OnReceivedForwardedChallengeInvitation(ChatMessage invitation) { }
    public static void OnReceivedForwardedChallengeAcceptionDecline(ChatMessage decline) { }
}
