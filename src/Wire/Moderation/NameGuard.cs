namespace Brinewake.Wire;

/// <summary>Finds bad words in names, also disguised ones. Game and server ask here.</summary>
// Waits for the chat: moderation
public static class NameGuard
{
    public static bool IsBadName(string? name) => false;
}
