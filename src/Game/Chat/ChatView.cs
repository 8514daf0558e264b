namespace Quarvel.Corvane.Chat;

/// <summary>The chat beside a match.</summary>
// Waits for the chat: while it shows, it takes the back key before the screens do.
public static class ChatView
{
    public static bool IsVisible => false;
    public static void OnGameOver() { }
}
