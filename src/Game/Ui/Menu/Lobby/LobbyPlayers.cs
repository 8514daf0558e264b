namespace Quarvel.Corvane.Interface;

/// <summary>
/// Whom the lobby lists: the player's friends, and those whom his last search has found. It outlives the lobby's screen, which is made anew when
/// the window turns.
/// </summary>
public static class LobbyPlayers
{
    const double SecondsUntilOld = 60;

    /// <summary>The question whose answer is on its way. What comes for an earlier account is not taken.</summary>
    static object? asked;
    static TimeSpan? askedAt;

    /// <summary>The search whose answer counts: the last one, and none for an earlier account.</summary>
    static object? search;
    static IReadOnlyList<string> refusals = [];
    static string? chosen;

    /// <summary>Somebody has come or gone, or the list is on its way.</summary>
    public static event Action? Changed;

    public static IReadOnlyList<HumanPlayerData> Friends { get; private set; } = [];

    /// <summary>Friends are no finds, and neither is the player himself.</summary>
    public static IReadOnlyList<HumanPlayerData> Found { get; private set; } = [];

    /// <summary>For whom the last search has looked.</summary>
    public static string? Searched { get; private set; }

    public static bool IsLoadingFriendsList => asked is not null;

    /// <summary>Whether the friends have been listed, so that an empty list means that there are none.</summary>
    public static bool AreFriendsKnown { get; private set; }

    /// <summary>Whose menu the player has opened last. Who is not listed any more is not chosen either.</summary>
    public static string? Chosen
    {
        get => Friends.Concat(Found).Any(static player => player.Id == chosen) ? chosen : null;
        set => chosen = value;
    }

    /// <summary>Shows what is known, and asks for the friends when that is old or somebody has become one since.</summary>
    public static void Refresh()
    {
        var isOld = askedAt is not { } before || (Host.Current.Clock.RealTime - before).TotalSeconds > SecondsUntilOld;
        if (isOld || !FriendsList.FriendIds.ToHashSet().SetEquals(Friends.Select(static friend => friend.Id!)))
            Load();
    }

    /// <summary>Asks for the friends, however young the list is.</summary>
    public static void Load()
    {
        if (IsLoadingFriendsList)
            return;
        var question = asked = new object();
        askedAt = Host.Current.Clock.RealTime;
        Changed?.Invoke();
        BAASManager.Instance.GetFriendslist(friends => End(() =>
        {
            Friends = Read(friends);
            Found = [.. Found.Where(static player => !FriendsList.HasFriend(player.Id))];
            AreFriendsKnown = true;
        }), error => End(() =>
        {
            askedAt = null;
            // Without a line the lobby says so itself, and asks again when it is back. Who has left it does not care.
            if (BackendRTTManager.IsConnected && PWFParentPanel.IsOpen)
                ErrorWindow.ShowWindow(error, null);
        }));

        void End(Action take)
        {
            if (asked != question)
                return;
            asked = null;
            take();
            Changed?.Invoke();
        }
    }

    /// <summary>Looks for others with such a part in their names. What is found takes the place of what the last search has brought.</summary>
    public static void Search(string text, Action<List<Record>> found, Action<ErrorDetails> failed)
    {
        var question = search = new object();
        BAASManager.Instance.SearchFriend(text, players =>
        {
            if (search == question)
                TakeFound(text, players);
            found(players);
        }, failed);
    }

    static void TakeFound(string searched, List<Record> players)
    {
        Searched = searched;
        Found = Read(players).FindAll(static player => !player.IsThisAccountsPlayer && !FriendsList.HasFriend(player.Id));
        Changed?.Invoke();
    }

    public static void Remove(string friend)
    {
        Friends = [.. Friends.Where(player => player.Id != friend)];
        Changed?.Invoke();
    }

    /// <summary>Who has said no stays marked until he is challenged again or goes, also while the player is in a match.</summary>
    public static void NoteRefusal(string id, bool hasRefused)
    {
        refusals = [.. refusals.Where(other => other != id)];
        if (hasRefused)
            refusals = [.. refusals, id];
        GlobalChatManager.OnFriendOnlineStatusChanged -= ForgetRefusal;
        if (refusals.Count > 0)
            GlobalChatManager.OnFriendOnlineStatusChanged += ForgetRefusal;
    }

    public static ChallengeMark MarkOf(string id) => GlobalChatManager.Instance.IsChallenged(id) ? ChallengeMark.Sent
        : refusals.Contains(id) ? ChallengeMark.Refused
        : ChallengeMark.None;

    /// <summary>For the next account, and for a game that starts over: what was asked then has no answer.</summary>
    public static void Forget()
    {
        (asked, askedAt, AreFriendsKnown, chosen) = (null, null, false, null);
        (search, Searched) = (null, null);
        (Friends, Found, refusals) = ([], [], []);
        Changed?.Invoke();
    }

    static void ForgetRefusal(string id, UserOnlineStatus status)
    {
        if (status == UserOnlineStatus.Offline)
            NoteRefusal(id, false);
    }

    /// <summary>What each of them does is known from now on to whoever asks.</summary>
    static List<HumanPlayerData> Read(List<Record> listed)
    {
        GlobalChatManager.Instance.UpdateFriendslist(listed);
        return FriendsList.ConvertToHumanPlayerData(listed).FindAll(static player => !string.IsNullOrEmpty(player.Id));
    }
}
