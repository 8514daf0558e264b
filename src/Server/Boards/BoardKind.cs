namespace Brinewake.Server.Boards;

/// <summary>What is the same for all periods of a board.</summary>
/// <param name="Name">Under which payouts.json says what it pays.</param>
/// <param name="Description">The number under which players describe themselves for it.</param>
sealed record BoardKind(string Name, BoardPeriod Period, int Description)
{
    /// <summary>Whatever constants.json calls the board of the season, its scores are stored under this name.</summary>
    public const string RatedSeason = "battleratedmatch_season";
    public const string RatedChampions = "battleratedmatch_champions";

    /// <summary>Under which members of the general parameters results stand.</summary>
    public const string Tournaments = "tournamentResults";
    public const string Championships = "championshipResults";
    public const string RatedWeeks = "battleRatedMatchResults";
    const int Computer = Descriptions.Computer;
    const int Strangers = Descriptions.Strangers;
    const int Friends = 3;
    const int Rated = Descriptions.Rated;
    const int Knockout = 7;

    /// <summary>Each division is a period of its own, by its <see cref="DivisionNumber"/>.</summary>
    public const string Division = "battleratedmatch_division";

    static readonly Dictionary<string, BoardKind> kinds = new BoardKind[]
    {
        new(LeaderboardId.SingleplayerAlltime, BoardPeriod.Always, Computer),
        new(LeaderboardId.SingleplayerMonthly, BoardPeriod.Month, Computer) { Result = (Tournaments, "monthlySp") },
        new(LeaderboardId.SingleplayerWeekly, BoardPeriod.Week, Computer) { Result = (Tournaments, "weeklySp") },
        new(LeaderboardId.QuickmatchAlltime, BoardPeriod.Always, Strangers),
        new(LeaderboardId.QuickmatchMonthly, BoardPeriod.Month, Strangers) { Result = (Tournaments, "monthlyQm") },
        new(LeaderboardId.QuickmatchWeekly, BoardPeriod.Week, Strangers) { Result = (Tournaments, "weeklyQm") },
        new(LeaderboardId.SocialAlltime, BoardPeriod.Always, Friends),
        new(LeaderboardId.SocialMonthly, BoardPeriod.Month, Friends),
        new(LeaderboardId.SocialWeekly, BoardPeriod.Week, Friends),
        new(LeaderboardId.ChampQuickmatchWeekly, BoardPeriod.Week, Strangers)
        {
            Result = (Championships, "weeklyQm"), Championship = LeaderboardId.ChampQuickmatchChampionship,
        },
        new(LeaderboardId.ChampQuickmatchChampionship, BoardPeriod.Month, Strangers)
        {
            Result = (Championships, "monthlyQm"), FirstTitle = 10_000,
        },
        new(LeaderboardId.ChampQuickmatchChampions, BoardPeriod.Always, Strangers),
        new(LeaderboardId.ChampQuickmatchQualification, BoardPeriod.Always, Strangers),
        new(LeaderboardId.ChampSingleplayerWeekly, BoardPeriod.Week, Computer)
        {
            Result = (Championships, "weeklySp"), Championship = LeaderboardId.ChampSingleplayerChampionship,
        },
        new(LeaderboardId.ChampSingleplayerChampionship, BoardPeriod.Month, Computer)
        {
            Result = (Championships, "monthlySp"), FirstTitle = 20_000,
        },
        new(LeaderboardId.ChampSingleplayerChampions, BoardPeriod.Always, Computer),
        new(LeaderboardId.BanishedQuickmatchAlltime, BoardPeriod.Always, Strangers),
        new(LeaderboardId.BattleRatedMatchAlltime, BoardPeriod.Always, Rated),
        new(LeaderboardId.BattleRatedMatchQualificationWeekly, BoardPeriod.Week, Rated),
        new(LeaderboardId.EliminationAlltime, BoardPeriod.Always, Knockout),
        new(LeaderboardId.EliminationWinners4Players, BoardPeriod.Always, Knockout) { CountsVictories = true },
        new(LeaderboardId.EliminationWinners8Players, BoardPeriod.Always, Knockout) { CountsVictories = true },
        new(RatedSeason, BoardPeriod.Season, Rated) { Result = (Championships, "seasonBr"), FirstTitle = 30_000 },
        new(RatedChampions, BoardPeriod.Always, Rated),
        new(Division, BoardPeriod.Division, Rated) { Result = (RatedWeeks, "weeklyBr") },
    }.ToDictionary(static kind => kind.Name);

    /// <summary>Where the general parameters tell a player's place in it; none for boards that pay nothing.</summary>
    public (string Group, string Key)? Result { get; private init; }

    /// <summary>The board of the month to which the points of a week go.</summary>
    public string? Championship { get; private init; }

    /// <summary>The number before that of the first title for its winners.</summary>
    public int? FirstTitle { get; private init; }

    /// <summary>Whether those of two accounts add up when one takes in the other, as the statistics of the same victories do.</summary>
    public bool CountsVictories { get; private init; }

    /// <summary>Each season takes two numbers.</summary>
    public int Step => Period == BoardPeriod.Season ? 2 : 1;

    /// <summary>Whether a rating stands there, which falls when its player stays away.</summary>
    public bool Falls => Period == BoardPeriod.Season;

    /// <summary>All that begin anew.</summary>
    public static IEnumerable<BoardKind> Passing => kinds.Values.Where(static kind => kind.Period != BoardPeriod.Always);

    public static BoardKind? Find(string board) => kinds.GetValueOrDefault(board);

    /// <summary>The number of the period that runs now; 0 for a board without an end.</summary>
    public int FindVersion(DateTimeOffset now) => Period switch
    {
        BoardPeriod.Week => Competition.OfWeek(now).VersionId,
        BoardPeriod.Month => Competition.OfMonth(now).VersionId,
        BoardPeriod.Season => Competition.OfSeason(now).VersionId,
        BoardPeriod.Division => DivisionNumber.Of(Competition.OfWeek(now).VersionId, 0),
        _ => 0,
    };

    /// <summary>When this period ends; none for a board without an end.</summary>
    public DateTimeOffset? FindEnd(int version) => Period switch
    {
        BoardPeriod.Week => Competition.OfWeek(version).End,
        BoardPeriod.Month => Competition.OfMonth(version).End,
        BoardPeriod.Season => Competition.OfSeason(version).End,
        BoardPeriod.Division => Competition.OfWeek(DivisionNumber.WeekOf(version)).End,
        _ => null,
    };
}
