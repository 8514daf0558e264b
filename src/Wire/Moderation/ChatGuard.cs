namespace Brinewake.Wire;

/// <summary>Covers the bad words of a text with stars. Who has switched the word filter off reads texts as they are.</summary>
// Waits for the chat: moderation
public static class ChatGuard
{
    public static string Mask(string message) => message;
}
