namespace Quarvel.Corvane.Chat;

/// <summary>Tells the others what the player is doing.</summary>
// Waits for the chat: presence
public static class OwnOnlineStatus
{
    extension(UserOnlineStatus)
    {
        /// <summary>While an advertisement covers the game, it is told afterwards.</summary>
        public static void SetOnlineStatus(UserOnlineStatus status) { }
        public static void SetCachedOnlineStatusAfterWatchingAds() { }

        /// <summary>Hears from now on what these players do, as <see cref="GlobalChatManager.OnFriendOnlineStatusChanged"/> tells.</summary>
        public static void RegisterPresenceForUsers(IReadOnlyList<string> userIds) { }
    }
}
