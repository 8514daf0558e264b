namespace Quarvel.Corvane.Chat;

/// <summary>The chat beside a match.</summary>
// Waits for the chat: while it shows, it takes the back key before the screens do. It takes no words while an opponent is hidden, and
// shows itself anew when RadioSilenceManager.Lifted tells that he is not.
public static class ChatView
{
    public static bool IsVisible => false;
    public static void OnGameOver() { }
}
