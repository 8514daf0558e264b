namespace Quarvel.Corvane.Chat;

/// <summary>The chat beside a match.</summary>
// Waits for the chat: while it shows, it takes the back key before the screens do. It takes no words while an opponent is hidden, and
// shows itself anew when RadioSilenceManager.Lifted tells that he is not.
public static class ChatView
{
    /// <summary>Whether players can talk with each other at all. Without it the settings have nothing to say about it.</summary>
    // Waits for the chat, which says that it is there.
    public static bool IsOffered { get; set; }
    public static bool IsVisible => false;
    public static void OnGameOver() { }

    /// <summary>The player has spoken to somebody who is gone.</summary>
    public static void OnSendMessageToOpponentWhoDisconnected() { }
}
