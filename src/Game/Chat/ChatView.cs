namespace Quarvel.Corvane.Chat;

/// <summary>The chat beside a match.</summary>
public static class ChatView
{
    public static bool isVisible => false;
    public static void OnGameOver() { }
}
