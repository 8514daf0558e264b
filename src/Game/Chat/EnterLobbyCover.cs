namespace Quarvel.Corvane.Chat;

public static class EnterLobbyCover
{
    /// <summary>The rank from which the lobby chat is open.</summary>
    public static int UnlockChatRank { get; set; } = 16;
}
