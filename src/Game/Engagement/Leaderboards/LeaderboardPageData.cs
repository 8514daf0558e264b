namespace Quarvel.Corvane;

/// <summary>
/// What a page shows of one family of boards, such as those of rated matches: which of them, from which place on, and its rows. The panel
/// that draws it is made anew when its window turns; this stays. Whoever asks for something else meanwhile sees what he has asked for last.
/// </summary>
public sealed class LeaderboardPageData
{
    const int EntriesOfPage = 25;
    const int EntriesOfDivision = 50;
    object? wanted;
    DateTimeOffset loadedAt;
    bool showsOnlyQualification;
    bool? isQualifying;

    /// <param name="isChampionship">Of quick matches and those against the computer: the boards that pay gold, not those of points.</param>
    public LeaderboardPageData(LeaderboardType type, bool isChampionship = false)
    {
        (Type, IsChampionship) = (type, isChampionship);
        Boards = MakeBoards(type, isChampionship);
        Current = Boards.FirstOrDefault(
            board => board.ChampionshipType == LeaderboardChampionshipType.Qualification && QuickMatchSettings.QualificationInProgress, Boards[0]);
    }

    /// <summary>Something else is to be seen: other rows, the wait for them, or a failure.</summary>
    public event Action? Changed;

    public LeaderboardType Type { get; }
    public bool IsChampionship { get; }

    /// <summary>One for each tab.</summary>
    public IReadOnlyList<LeaderboardData> Boards { get; }

    /// <summary>The open one; <see cref="Choose"/> loads another one.</summary>
    public LeaderboardData Current { get; set; }

    /// <summary>
    /// Those that mean something today, with the shortest period first. Who still qualifies sees where he stands among his like.
    /// </summary>
    public IEnumerable<LeaderboardData> Offered => (showsOnlyQualification ? [Current] : Boards.Where(IsOffered))
        .OrderBy(static board => (board.ChampionshipType, board.RotationType) switch
    {
        (LeaderboardChampionshipType.Qualification, _) => 0,
        (LeaderboardChampionshipType.Weekly, _) or (_, LeaderboardRotationType.Weekly) => 1,
        (LeaderboardChampionshipType.Championship, _) or (_, LeaderboardRotationType.Monthly) => 2,
        (_, LeaderboardRotationType.Season) => 3,
        (_, LeaderboardRotationType.PreviousSeason) => 4,
        _ => 5,
    });

    /// <summary>The index of the first row, from 0.</summary>
    public int StartIndex { get; private set; }
    public bool IsAroundMe { get; set; }

    /// <summary>Whether the weekly board of rated matches is that of the qualification. The results of the last such match still want it.</summary>
    public bool IsQualifying
    {
        get => isQualifying ?? (Type == LeaderboardType.BattleRatedMatch && BattleRatingMatchSettings.IsQualifying);
        set => isQualifying = value;
    }

    public bool IsLoading => wanted is not null;

    /// <summary>A page may stand open when its week ends.</summary>
    public bool IsOutdated => !IsLoading && (Leaderboard.HasEndedSince(loadedAt) || Current.IsReplaced(IsQualifying));

    /// <summary>Why there are no rows; <see cref="Load"/> tries again.</summary>
    public ErrorDetails? Failure { get; private set; }

    /// <summary>Empty while they are on their way, and for a board in which nobody stands.</summary>
    public IReadOnlyList<LeaderboardRow> Rows { get; private set; } = [];

    /// <summary>A division is shown whole.</summary>
    public bool OffersAroundMe => !IsDivision;
    public bool HasPrevious => !IsAroundMe && StartIndex > 0;
    public bool HasNext => !IsAroundMe && !IsDivision && StartIndex + Rows.Count < Current.LeaderboardSize && Rows.Count == MaxEntries;

    /// <summary>What a player should know of the weekly board of rated matches.</summary>
    public bool ShowsQualificationGames => IsRatedWeek && IsQualifying && !BattleRatingMatchSettings.HasOffEventLeaderboard;
    public bool ShowsQualificationWarning => IsRatedWeek && BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames > 0
        && BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames < BattleRatingMatchSettings.RequiredQualificationGames;
    public bool ShowsOffEvent => IsRatedWeek && BattleRatingMatchSettings.HasOffEventLeaderboard;
    public bool ShowsJoinDivision =>
        IsRatedWeek && BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames == BattleRatingMatchSettings.RequiredQualificationGames;

    int MaxEntries => IsDivision ? EntriesOfDivision : EntriesOfPage;
    bool IsRatedWeek => Type == LeaderboardType.BattleRatedMatch && Current.RotationType == LeaderboardRotationType.Weekly;
    bool IsDivision => IsRatedWeek && (!IsQualifying || BattleRatingMatchSettings.HasOffEventLeaderboard);

    /// <summary>As a player opens it: with his own place, on the board that ends first.</summary>
    public static LeaderboardPageData AroundMe(LeaderboardType type, bool isChampionship = false)
    {
        var page = new LeaderboardPageData(type, isChampionship) { IsAroundMe = true };
        page.Current = page.Offered.First();
        return page;
    }

    /// <summary>For the results of a match that counted for the qualification alone, also when it was the last one.</summary>
    public void ShowOnlyQualification()
    {
        showsOnlyQualification = true;
        Current = Boards.First(static board => board.ChampionshipType == LeaderboardChampionshipType.Qualification);
    }

    /// <summary>Another tab, from its top on.</summary>
    public void Choose(LeaderboardData board)
    {
        (Current, StartIndex) = (board, 0);
        Load();
    }

    public void SetAroundMe(bool isAroundMe)
    {
        IsAroundMe = isAroundMe;
        Load();
    }

    public void ShowPrevious() => ShowFrom(HasPrevious ? Math.Max(0, StartIndex - MaxEntries) : StartIndex);
    public void ShowNext() => ShowFrom(HasNext ? StartIndex + MaxEntries : StartIndex);

    /// <summary>Also when the page opens again: what came minutes ago is no longer true.</summary>
    public void Load()
    {
        var request = wanted = new object();
        (Rows, Failure, loadedAt) = ([], null, Host.Current.Clock.Now);
        Current.SetIsQualifying(IsQualifying);
        Current.SetIsOffEventLeaderboard();
        Current.IsAroundMe = IsAroundMe && OffersAroundMe;
        Changed?.Invoke();
        Current.LoadLeaderboardPages(StartIndex, MaxEntries, rows => End(request, rows ?? [], null), error => End(request, [], error));
    }

    /// <summary>Seasons have boards while one runs, and from the second one on there is a previous one.</summary>
    static bool IsOffered(LeaderboardData board) => board switch
    {
        { ChampionshipType: LeaderboardChampionshipType.Qualification } => QuickMatchSettings.QualificationInProgress,
        { RotationType: LeaderboardRotationType.Season } =>
            Leaderboard.IsBattleRatedMatchSeasonActive && Tournament.TournamentInfoBattleRatedMatchSeason.LeaderboardVersion > 0,
        { RotationType: LeaderboardRotationType.PreviousSeason } =>
            Leaderboard.IsBattleRatedMatchSeasonActive && Tournament.TournamentInfoBattleRatedMatchSeason.LeaderboardVersion > 2,
        _ => true,
    };

    void ShowFrom(int index)
    {
        if (index == StartIndex)
            return;
        StartIndex = index;
        Load();
    }

    void End(object request, IReadOnlyList<LeaderboardRow> rows, ErrorDetails? failure)
    {
        if (!ReferenceEquals(request, wanted))
            return;
        (wanted, Rows, Failure) = (null, rows, failure);
        Changed?.Invoke();
    }

    static LeaderboardData[] MakeBoards(LeaderboardType type, bool isChampionship) => (type, isChampionship) switch
    {
        (LeaderboardType.Banished or LeaderboardType.QuickmatchUnrated, _) => [new(type, LeaderboardRotationType.Alltime)],
        (LeaderboardType.BattleRatedMatch, _) =>
        [
            new(type, LeaderboardRotationType.Alltime), new(type, LeaderboardRotationType.Weekly), new(type, LeaderboardRotationType.Season),
            new(type, LeaderboardRotationType.PreviousSeason),
        ],
        (LeaderboardType.EliminationMatch, _) =>
        [
            new(type, LeaderboardEliminationMatchType.Alltime), new(type, LeaderboardEliminationMatchType.FourPlayersWinners),
            new(type, LeaderboardEliminationMatchType.EightPlayersWinners),
        ],
        (LeaderboardType.Quickmatch, true) =>
        [
            new(type, LeaderboardChampionshipType.Championship), new(type, LeaderboardChampionshipType.Weekly),
            new(type, LeaderboardChampionshipType.Qualification), new(type, LeaderboardRotationType.Alltime),
        ],
        (LeaderboardType.Singleplayer, true) =>
        [
            new(type, LeaderboardChampionshipType.Championship), new(type, LeaderboardChampionshipType.Weekly),
            new(type, LeaderboardRotationType.Alltime),
        ],
        _ =>
        [
            new(type, LeaderboardRotationType.Alltime), new(type, LeaderboardRotationType.Monthly), new(type, LeaderboardRotationType.Weekly),
        ],
    };
}
