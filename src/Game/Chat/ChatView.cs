namespace Quarvel.Corvane.Chat;

/// <summary>The chat beside a match.</summary>
public static class ChatView
{
    public static bool IsVisible => false;
    public static void OnGameOver() { }
}
