namespace Quarvel.Corvane.Chat;

/// <summary>What opens the lobby's chat.</summary>
public static class EnterLobbyCover
{
    const string SeenKey = "hasSeenLobbyCover";

    /// <summary>Whether the player has read what he must know before he talks with everybody.</summary>
    public static bool HasCoverUnlocked { get => PlayerPrefsWrapper.GetBool(SeenKey); set => PlayerPrefsWrapper.SetBool(SeenKey, value); }

    /// <summary>The rank from which the lobby chat is open.</summary>
    public static int UnlockChatRank { get; set; } = 16;

    extension(UserFlags)
    {
        /// <summary>By rank, or bought.</summary>
        public static bool HasLobbyChatUnlocked =>
            Profile.GetRank() >= UnlockChatRank || UserFlags.GetLobbyChatUnlocked() != DurableOwnType.Undefined;
    }
}
