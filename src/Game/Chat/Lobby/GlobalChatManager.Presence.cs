namespace Quarvel.Corvane.Chat;

/// <summary>What the others do. What the player does himself, he tells by <c>UserOnlineStatus.SetOnlineStatus</c>.</summary>
public sealed partial class GlobalChatManager
{
    public UserOnlineStatus GetUserOnlineStatus(string? userId) => subManager?.GetUserOnlineStatus(userId) ?? UserOnlineStatus.Offline;

    /// <summary>False until somebody has told what this player does: he need not be away.</summary>
    public bool KnowsOnlineStatus(string userId) => subManager?.KnowsOnlineStatus(userId) == true;

    /// <summary>How many friends could be challenged now. <see cref="OnFriendOnlineStatusChanged"/> tells of each change.</summary>
    public int CountFreeFriends() =>
        FriendsList.FriendIds.Count(id => !Blacklist.HasUser(id) && GetUserOnlineStatus(id) == UserOnlineStatus.Online);
    public void SetFriendOnlineStatus(string friendId, UserOnlineStatus status) => subManager?.SetFriendOnlineStatus(friendId, status);
    public void SetUserOnlineStatus(UserOnlineStatus status) => subManager?.SetOnlineStatus(status, force: false);

    /// <summary>Says it once more, after the line was away.</summary>
    public void SetCachedUserOnlineStatus() => subManager?.SetCachedUserOnlineStatus();

    /// <summary>Hears from now on what these players do.</summary>
    public void ListenTo(IReadOnlyList<string> players) => subManager?.ListenTo(players);

    /// <summary>Takes friends, or others, as the server lists them: it has told what each does now.</summary>
    public void UpdateFriendslist(IReadOnlyList<Record> players)
    {
        foreach (var player in players.Select(static player => new RecordReader(player)))
        {
            var (id, status) = (player.Text("playerId") ?? player.Text("profileId"), ListedPlayers.ReadStatus(player));
            if (string.IsNullOrEmpty(id) || GetUserOnlineStatus(id) == status)
                continue;
            SetFriendOnlineStatus(id, status);
            RaiseEventFriendOnlineStatusChanged(id, status);
        }
    }
}
