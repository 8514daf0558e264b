using Brinewake.Line;

namespace Brinewake.Gallery;

/// <summary>A server that lists these friends, and on which nobody says anything by himself.</summary>
public sealed class MadeUpServer(List<Record> friends) : BAASManager
{
    readonly OpenLine line = new();

    public override IServerLine Line => line;

    /// <summary>Whether the line is open; the server itself goes on answering.</summary>
    public bool IsLineOpen { get => line.IsOpen; set => line.IsOpen = value; }

    /// <summary>Who is found, whatever is searched.</summary>
    public List<Record> Found { get; set; } = [];

    /// <summary>Whether it leaves the question for the friends without an answer.</summary>
    public bool IsSilent { get; set; }

    /// <summary>What boards look like; without it they do not come.</summary>
    public Func<LeaderboardQuery, LeaderboardRows>? Boards { get; set; }
    public GetHallOfFameContent.Answer? HallOfFame { get; set; }

    /// <summary>The player's rated matches; without them they do not come.</summary>
    public List<Record>? RatedMatches { get; set; }
    public GetRankedGames.Answer? RatedGames { get; set; }

    /// <summary>The tournaments that anybody may join; without them the question has no good answer.</summary>
    public List<PublicEliminationMatchSetupData>? PublicTournaments { get; set; }

    /// <summary>Who waits in each of them.</summary>
    public List<HumanPlayerData> Waiting { get; set; } = [];

    /// <summary>How long the lobby takes to let somebody in, in seconds.</summary>
    public double LobbyDelay { get; set; }

    /// <summary>The channels that the player no longer hears.</summary>
    public List<string> LeftChannels { get; } = [];

    /// <summary>How often the friends were asked for.</summary>
    public int TimesAsked { get; private set; }

    protected override bool HasSession => true;
    protected override bool HasServer => true;

    public static MadeUpServer Start(List<Record> friends)
    {
        Existing?.Kill();
        return new SceneObject(nameof(MadeUpServer)).Add(new MadeUpServer(friends));
    }

    public override void GetFriendslist(Action<List<Record>> onSuccess, Action<ErrorDetails> onError)
    {
        TimesAsked++;
        if (IsSilent)
            return;
        FriendsList.SetList(friends);
        onSuccess(friends);
    }

    public override void SearchFriend(string substringName, Action<List<Record>> onSuccess, Action<ErrorDetails> onError) => onSuccess(Found);

    public override void GetLeaderboard(LeaderboardQuery query, Action<LeaderboardRows> onSuccess, Action<ErrorDetails> onError)
    {
        if (Boards is null)
            base.GetLeaderboard(query, onSuccess, onError);
        else
            onSuccess(Boards(query));
    }

    public override void GetHallOfFameContent(string contentType, Action<GetHallOfFameContent.Answer> onSuccess, Action<ErrorDetails> onError)
    {
        if (HallOfFame is null)
            base.GetHallOfFameContent(contentType, onSuccess, onError);
        else
            onSuccess(HallOfFame);
    }

    public override void GetPublicEliminationMatches(Action<GetPublicEliminationMatches.Answer> onSuccess, Action<ErrorDetails> onError)
    {
        if (PublicTournaments is null)
            base.GetPublicEliminationMatches(onSuccess, onError);
        else
            onSuccess(new(new([.. PublicTournaments.Select(static setup => setup.ToDictionary())], [])));
    }

    public override void ParticipateInMatchmaking(
        string matchmakingId, Record profileSummary, Action<ParticipateInMatchmaking.Answer> onSuccess, Action<ErrorDetails> onError)
    {
        if (PublicTournaments?.Find(setup => setup.Id == matchmakingId) is { } setup)
            onSuccess(new() { Matchmaking = new(setup.ToDictionary(), [.. Waiting.Select(static player => player.ToDictionary())]) });
        else
            base.ParticipateInMatchmaking(matchmakingId, profileSummary, onSuccess, onError);
    }

    public override void GetUserDetails(string userId, Action<Record?> onSuccess, Action<ErrorDetails> onError) => onSuccess(MadeUp.Details());

    public override void GetBattleRatedMatchHistory(Action<List<Record>> onSuccess, Action<ErrorDetails> onError)
    {
        if (RatedMatches is null)
            base.GetBattleRatedMatchHistory(onSuccess, onError);
        else
            onSuccess(RatedMatches);
    }

    public override void GetRankedGames(string userId, Action<GetRankedGames.Answer> onSuccess, Action<ErrorDetails> onError)
    {
        if (RatedGames is null)
            base.GetRankedGames(userId, onSuccess, onError);
        else
            onSuccess(RatedGames);
    }

    public override void EnterGlobalChannels(
        string languageCode, bool onlyInbox, Action<GlobalChannels> onSuccess, Action<ErrorDetails> onError) =>
        After(LobbyDelay, () => onSuccess(onlyInbox ? new(null, null, [], [])
            : new(ChannelName.Global, ChannelName.OfLanguage(languageCode), [], [])));

    public override void LeaveChannels(IReadOnlyList<string> channels, Action onSuccess, Action<ErrorDetails> onError)
    {
        LeftChannels.AddRange(channels);
        onSuccess();
    }

    public override void EnterChannel(
        string channel, int history, Action<IReadOnlyList<ChannelPost>> onSuccess, Action<ErrorDetails> onError) => onSuccess([]);

    public override void SendMessage(IReadOnlyList<string> receivers, string text, Action onSuccess, Action<ErrorDetails> onError) => onSuccess();

    public override void ListenToPresence(
        IReadOnlyList<string> players, bool isMutual, Action<IReadOnlyList<PresenceNews>> onSuccess, Action<ErrorDetails> onError) => onSuccess([]);

    protected override void Created()
    {
        base.Created();
        (IsConnected, Account.BaasId) = (true, RegisteredBAASId);
    }

    sealed class OpenLine : IServerLine
    {
        public string? ProfileId => null;
        public Uri? Server => null;
        public bool AwaitsAnswer => false;
        public IReadOnlyList<TimeSpan> Patience { get; set; } = [];
        public bool IsOpen { get; set; } = true;
        public event Action? Beat { add { } remove { } }
        public event Action<bool>? OpenChanged { add { } remove { } }
        public event Action<Answer>? Renewed { add { } remove { } }
        public event Action? Lost { add { } remove { } }
        public event Action<Notice>? Noticed { add { } remove { } }

        public void SignIn(SignIn request, Action<Answer> onAnswer) { }
        public void SignOut() { }
        public void Call(string name, string request, Action<Answer> onAnswer, string? id = null, bool isWatched = false) { }
        public void Open(Action<Answer> onAnswer) { }
        public void Close() { }
        public void Send(NoticeKind kind, string text) { }
        public ValueTask DisposeAsync() => default;
    }
}
