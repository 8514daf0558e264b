namespace Quarvel.Corvane;

/// <summary>One board as a page of it is shown: which one, the parts that have been loaded, and what its places pay.</summary>
public sealed class LeaderboardData
{
    /// <summary>A program runs for days, and others go on playing: an older part is loaded anew.</summary>
    static readonly TimeSpan freshFor = TimeSpan.FromMinutes(1);

    /// <summary>Under this version the server keeps what it has made for one event alone.</summary>
    const int VersionOfEvent = 1;
    readonly Dictionary<string, (LeaderboardRows Rows, DateTimeOffset At)> pages = [];
    TournamentPayoutData? payout;
    DateTimeOffset ownFoundAt;

    public LeaderboardData(LeaderboardType type, LeaderboardChampionshipType championshipType) =>
        (LeaderboardType, ChampionshipType, LeaderboardId) = (type, championshipType, Leaderboard.GetLeaderboardId(type, championshipType));

    public LeaderboardData(LeaderboardType type, LeaderboardRotationType rotationType) =>
        (LeaderboardType, RotationType, LeaderboardId) = (type, rotationType, Leaderboard.GetLeaderboardId(type, rotationType));

    public LeaderboardData(LeaderboardType type, LeaderboardEliminationMatchType eliminationType) =>
        (LeaderboardType, EliminationMatchType, LeaderboardId) = (type, eliminationType, Leaderboard.GetLeaderboardId(type, eliminationType));

    /// <summary>None when there is no such board.</summary>
    public string? LeaderboardId { get; private set; }
    public LeaderboardType LeaderboardType { get; }
    public LeaderboardChampionshipType ChampionshipType { get; }
    public LeaderboardRotationType RotationType { get; }
    public LeaderboardEliminationMatchType EliminationMatchType { get; }

    /// <summary>Whether the own place is loaded with its neighbours, instead of a part from the top on.</summary>
    public bool IsAroundMe { get; set; }
    public bool IsOffEvent { get; private set; }

    /// <summary>None before the first answer, after a failure, and for a board that there is not.</summary>
    public IReadOnlyList<LeaderboardRow>? CurrentLoadedPage { get; private set; }

    /// <summary>How many stand in the whole board; -1 while nobody has said so.</summary>
    public int LeaderboardSize { get; private set; } = -1;

    /// <summary>Where the player stands; none while no part with him has come.</summary>
    public LeaderboardRow? OwnRow { get; private set; }

    /// <summary>Whether the last part tells that he stands nowhere: it was that around him, or the whole board.</summary>
    public bool LacksPlayer => OwnRow is null && (IsAroundMe || (CurrentLoadedPage?.Count ?? 0) >= LeaderboardSize);

    /// <summary>Whether no match moves anybody there any more.</summary>
    public bool HasEnded => IsOffEvent || RotationType == LeaderboardRotationType.PreviousSeason;

    /// <summary>Each week, month or season.</summary>
    bool BeginsAnew => RotationType != LeaderboardRotationType.Alltime
        || ChampionshipType is LeaderboardChampionshipType.Weekly or LeaderboardChampionshipType.Championship;

    /// <summary>What he lacks to pass the one above him; none for the first, while that one is not known, and when it is too late.</summary>
    public long? PointsToGoUp { get; private set; }

    /// <summary>From the best place on; empty where the board pays nothing.</summary>
    public IReadOnlyList<TournamentPayoutRewardData> PayoutRules => payout?.Rules ?? [];

    /// <summary>Whether its ratings belong to the tiers of a season.</summary>
    public bool UseBattleRatedSeasonRanks => LeaderboardType == LeaderboardType.BattleRatedMatch
        && (RotationType == LeaderboardRotationType.Season
            || (RotationType != LeaderboardRotationType.Alltime && Leaderboard.IsBattleRatedMatchSeasonActive));

    bool IsRatedWeek => LeaderboardType == LeaderboardType.BattleRatedMatch && RotationType == LeaderboardRotationType.Weekly;

    public void SetIsQualifying(bool isQualifying)
    {
        if (IsRatedWeek)
            (LeaderboardId, IsOffEvent) = (Leaderboard.GetWeeklyBattleRatedId(isQualifying), false);
    }

    /// <summary>Between the days of rated matches the board of the last ones takes the place of this week's.</summary>
    public void SetIsOffEventLeaderboard()
    {
        if (IsRatedWeek && BattleRatingMatchSettings.HasOffEventLeaderboard)
            (LeaderboardId, IsOffEvent) = (Leaderboard.BattleRatedMatchWeeklyOffEventLeaderboardId, true);
    }

    /// <summary>Whether another board has taken its place, since a week or the days of rated matches have begun.</summary>
    public bool IsReplaced(bool isQualifying) => IsRatedWeek && (LeaderboardId, IsOffEvent) != (BattleRatingMatchSettings.HasOffEventLeaderboard
        ? (Leaderboard.BattleRatedMatchWeeklyOffEventLeaderboardId, true) : (Leaderboard.GetWeeklyBattleRatedId(isQualifying), false));

    public LeaderboardListEntryType GetListEntryType() => (LeaderboardType, ChampionshipType) switch
    {
        (LeaderboardType.BattleRatedMatch, _) => LeaderboardListEntryType.BattleRatedSalvo,
        (LeaderboardType.EliminationMatch, _) or (_, LeaderboardChampionshipType.None) => LeaderboardListEntryType.Default,
        (_, LeaderboardChampionshipType.Weekly) => LeaderboardListEntryType.ChampionshipWeekly,
        (_, LeaderboardChampionshipType.Championship) => LeaderboardListEntryType.ChampionshipMonthly,
        (_, LeaderboardChampionshipType.Qualification) => LeaderboardListEntryType.ChampionshipQualification,
        _ => LeaderboardListEntryType.Undefined,
    };

    /// <summary>A part that came a moment ago is answered at once; a board that there is not, with none.</summary>
    public void LoadLeaderboardPages(
        int startIndex, int maxEntries, Action<IReadOnlyList<LeaderboardRow>?> onLoadLeaderboard, Action<ErrorDetails> onError)
    {
        if (string.IsNullOrEmpty(LeaderboardId))
        {
            (CurrentLoadedPage, LeaderboardSize) = (null, 0);
            onLoadLeaderboard(null);
            return;
        }
        var (id, version, askedAt) = (LeaderboardId, FindVersion(), Host.Current.Clock.Now);
        var part = FormattableString.Invariant($"{startIndex}_{startIndex + maxEntries}");
        var key = FormattableString.Invariant($"{Profile.UniqueId} {id} {version} {(IsAroundMe ? "aroundMe" : part)}");
        if (pages.TryGetValue(key, out var known) && IsFresh(known.At))
        {
            Show(id, known.Rows, onLoadLeaderboard);
            return;
        }
        var query = new LeaderboardQuery(id, startIndex, startIndex + maxEntries - 1, IsAroundMe, version)
        {
            IsAmongFriends = LeaderboardType == LeaderboardType.Social,
        };
        BAASManager.Instance.GetLeaderboard(query, told =>
        {
            pages[key] = (told, askedAt); // a match may have been counted since
            Leaderboard.ProcessTournamentPayoutData(id, told);
            Show(id, told, onLoadLeaderboard);
        }, error =>
        {
            CurrentLoadedPage = null;
            onError(error);
        });
    }

    /// <summary>What this place brings; empty where the board pays nothing.</summary>
    public TournamentPayoutRewardData GetTournamentPayoutRewardData(int rank) => payout?.GetPayoutReward(rank, LeaderboardSize) ?? default;

    /// <summary>Until its period ends; "-" for boards that never end, and nothing for most rated ones.</summary>
    public string GetRemainingTime() => (LeaderboardType, ChampionshipType, RotationType) switch
    {
        (LeaderboardType.Quickmatch, LeaderboardChampionshipType.Weekly, _) => Tournament.TournamentInfoQuickmatchWeekly.GetRemainingTime(),
        (LeaderboardType.Quickmatch, LeaderboardChampionshipType.Championship, _) => Tournament.TournamentInfoQuickmatchMonthly.GetRemainingTime(),
        (LeaderboardType.Singleplayer, LeaderboardChampionshipType.Weekly, _) => Tournament.TournamentInfoSinglePlayerWeekly.GetRemainingTime(),
        (LeaderboardType.Singleplayer, LeaderboardChampionshipType.Championship, _) =>
            Tournament.TournamentInfoSinglePlayerMonthly.GetRemainingTime(),
        (LeaderboardType.BattleRatedMatch, _, LeaderboardRotationType.Season) => Tournament.TournamentInfoBattleRatedMatchSeason.GetRemainingTime(),
        (LeaderboardType.BattleRatedMatch or LeaderboardType.EliminationMatch, _, _) => "",
        (_, LeaderboardChampionshipType.None, LeaderboardRotationType.Weekly) => Tournament.TournamentInfoSinglePlayerWeekly.GetRemainingTime(),
        (_, LeaderboardChampionshipType.None, LeaderboardRotationType.Monthly) => Tournament.TournamentInfoSinglePlayerMonthly.GetRemainingTime(),
        _ => "-",
    };

    void Show(string id, LeaderboardRows told, Action<IReadOnlyList<LeaderboardRow>?> onLoadLeaderboard)
    {
        (CurrentLoadedPage, LeaderboardSize, payout) = (told.Leaderboard, told.LeaderboardSize, Leaderboard.GetTournamentPayoutData(id));
        FindOwn(told.Leaderboard);
        onLoadLeaderboard(told.Leaderboard);
    }

    static bool IsFresh(DateTimeOffset loaded) =>
        Host.Current.Clock.Now - loaded < freshFor && loaded > Leaderboard.MatchCountedAt && !Leaderboard.HasEndedSince(loaded);

    /// <summary>
    /// Who looks at another part still stands where he stood, until the board begins anew. Only the part around him tells that he stands nowhere.
    /// </summary>
    void FindOwn(LeaderboardRow[] rows)
    {
        var index = Array.FindIndex(rows, static row => row.PlayerId == Profile.UniqueId);
        if (index >= 0)
        {
            (OwnRow, PointsToGoUp) = (rows[index], index > 0 && !HasEnded ? rows[index - 1].Score - rows[index].Score + 1 : null);
            ownFoundAt = Host.Current.Clock.Now;
        }
        else if (IsAroundMe || (OwnRow is { } own && (own.PlayerId != Profile.UniqueId || (BeginsAnew && Leaderboard.HasEndedSince(ownFoundAt)))))
            (OwnRow, PointsToGoUp) = (null, null);
    }

    /// <summary>Each season takes two numbers.</summary>
    int FindVersion() => IsOffEvent ? VersionOfEvent
        : LeaderboardType == LeaderboardType.BattleRatedMatch && RotationType == LeaderboardRotationType.PreviousSeason
            ? Tournament.TournamentInfoBattleRatedMatchSeason.LeaderboardVersion - 2 : ReadLeaderboard.Running;
}
