namespace Quarvel.Corvane.Chat;

/// <summary>What this player does, for the others, and what they do.</summary>
// Waits for the chat: presence
public sealed partial class BackendChatManager
{
    /// <summary>Told only when it has changed, unless it is forced.</summary>
    public void SetOnlineStatus(UserOnlineStatus status, bool force) { }
    public void SetCachedUserOnlineStatus() { }
    public UserOnlineStatus GetUserOnlineStatus(string? userId) => UserOnlineStatus.Offline;
    public void SetFriendOnlineStatus(string friendId, UserOnlineStatus status) { }
    public void UpdateFriendslist(string[] friendsIds) { }

    void TakePresence(PresenceNews news) { }
    void ForgetPresence() { }
}
