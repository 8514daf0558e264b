namespace Quarvel.Corvane.Chat;

public static class EnterLobbyCover
{
    /// <summary>The rank from which the lobby chat is open.</summary>
    public static int UnlockChatRank { get; set; } = 16;

    extension(UserFlags)
    {
        /// <summary>By rank, or bought.</summary>
        public static bool HasLobbyChatUnlocked =>
            Profile.GetRank() >= UnlockChatRank || UserFlags.GetLobbyChatUnlocked() != DurableOwnType.Undefined;
    }
}
