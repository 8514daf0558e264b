namespace Quarvel.Corvane.Chat;

/// <summary>What the others do. What the player does himself, he tells by <c>UserOnlineStatus.SetOnlineStatus</c>.</summary>
public sealed partial class GlobalChatManager
{
    public UserOnlineStatus GetUserOnlineStatus(string? userId) => subManager?.GetUserOnlineStatus(userId) ?? UserOnlineStatus.Offline;
    public void SetFriendOnlineStatus(string friendId, UserOnlineStatus status) => subManager?.SetFriendOnlineStatus(friendId, status);
    public void SetUserOnlineStatus(UserOnlineStatus status) => subManager?.SetOnlineStatus(status, force: false);

    /// <summary>Says it once more, after the line was away.</summary>
    public void SetCachedUserOnlineStatus() => subManager?.SetCachedUserOnlineStatus();

    /// <summary>Hears from now on what these players do.</summary>
    public void ListenTo(IReadOnlyList<string> players) => subManager?.ListenTo(players);

    /// <summary>Takes friends as the server lists them.</summary>
    public void UpdateFriendslist(IReadOnlyList<Record> friends) => UpdateFriendslist(
        [.. friends.Select(static friend => new RecordReader(friend)).Select(static friend => friend.Text("profileId") ?? friend.Text("playerId"))
            .OfType<string>().Where(static id => id.Length > 0)]);
    public void UpdateFriendslist(string[] ids) => subManager?.UpdateFriendslist(ids);
}
