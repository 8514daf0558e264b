namespace Quarvel.Corvane.Chat;

/// <summary>What this player does, for the others, and what they do.</summary>
public sealed partial class BackendChatManager
{
    const int MostPlayersAtOnce = 200;
    const string StatusKey = "onlineStatus";
    readonly Dictionary<string, UserOnlineStatus> others = [];
    UserOnlineStatus own = UserOnlineStatus.Unavailable;
    UserOnlineStatus told = UserOnlineStatus.Unavailable;

    /// <summary>
    /// What the others may know. Who has left his desk while his opponent waits counts as away until he touches the game again, though it still
    /// shows his bracket, or how his last game has ended. While he reads that, his next opponent must not take it for their own game.
    /// </summary>
    UserOnlineStatus Seen => own switch
    {
        UserOnlineStatus.EliminationMatchInLobby or UserOnlineStatus.EliminationMatchPlaying when EliminationMatchSettings.IsPlayerAbsent =>
            UserOnlineStatus.Online,
        UserOnlineStatus.EliminationMatchPlaying when !EliminationMatchSettings.IsPlaying => UserOnlineStatus.EliminationMatchInLobby,
        _ => own,
    };

    /// <summary>Told only when it has changed, unless it is forced. While the line is away it waits for that.</summary>
    public void SetOnlineStatus(UserOnlineStatus status, bool force)
    {
        own = status;
        if (Seen == told && !force)
            return;
        told = Seen;
        if (IsConnected)
            BAASManager.Instance.UpdateActivity(new Record { [StatusKey] = (int)told }, static () => { }, static _ => { });
    }

    /// <summary>The server forgets it when the line is away for long.</summary>
    public void SetCachedUserOnlineStatus()
    {
        if (own is not (UserOnlineStatus.Unavailable or UserOnlineStatus.Offline))
            SetOnlineStatus(own, force: true);
    }

    public UserOnlineStatus GetUserOnlineStatus(string? userId) => others.GetValueOrDefault(userId ?? "", UserOnlineStatus.Offline);
    public bool KnowsOnlineStatus(string userId) => others.ContainsKey(userId);
    public void SetFriendOnlineStatus(string friendId, UserOnlineStatus status) => others[friendId] = status;

    /// <summary>Hears from now on what these players do, and lets them hear what this one does.</summary>
    public void ListenTo(IReadOnlyList<string> players)
    {
        foreach (var some in players.Chunk(MostPlayersAtOnce))
            AskFor(some);
    }

    /// <summary>The same for all friends, whom the server knows. It sees to those who become friends later.</summary>
    void ListenToFriends() => AskFor([]);

    void AskFor(IReadOnlyList<string> players) => BAASManager.Instance.ListenToPresence(players, isMutual: true, told =>
    {
        foreach (var news in told)
            TakePresence(news);
    }, static error => Host.Current.Log.Warning($"What others do stays unknown: {ErrorWindow.GetRawErrorMessage(error)}"));

    void TakePresence(PresenceNews news)
    {
        if (news.From.Id is not { Length: > 0 } player)
            return;
        others[player] = ReadStatus(news);
        GlobalChatManager.RaiseEventFriendOnlineStatusChanged(player, others[player]);
    }

    /// <summary>What he says of himself goes before what the server sees.</summary>
    static UserOnlineStatus ReadStatus(PresenceNews news)
    {
        var status = Json.TryReadRecord(news.Activity?.Text, out var activity)
            ? (UserOnlineStatus)new RecordReader(activity).Int(StatusKey, 0) : UserOnlineStatus.Offline;
        return status != UserOnlineStatus.Offline && Enum.IsDefined(status) ? status
            : news.Online ? UserOnlineStatus.Online : UserOnlineStatus.Offline;
    }

    void ForgetPresence()
    {
        others.Clear();
        own = told = UserOnlineStatus.Unavailable;
    }
}
