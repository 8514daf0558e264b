namespace Quarvel.Corvane;

/// <summary>The running competitions; none until the server has told of them.</summary>
// Waits for leaderboards: the points for adornments, and the names of the places
public static class Tournament
{
    public static TournamentInfo? TournamentInfoQuickmatchWeekly { get; private set; }
    public static TournamentInfo? TournamentInfoQuickmatchMonthly { get; private set; }
    public static TournamentInfo? TournamentInfoSinglePlayerWeekly { get; private set; }
    public static TournamentInfo? TournamentInfoSinglePlayerMonthly { get; private set; }
    public static TournamentInfo? TournamentInfoBattleRatedMatchSeason { get; private set; }

    /// <summary>Takes what the server tells, at the login and after a match; what it leaves out stays.</summary>
    public static void ProcessTournamentInfo(Record told)
    {
        TournamentInfoQuickmatchWeekly = Find("weeklyQm") ?? TournamentInfoQuickmatchWeekly;
        TournamentInfoQuickmatchMonthly = Find("monthlyQm") ?? TournamentInfoQuickmatchMonthly;
        TournamentInfoSinglePlayerWeekly = Find("weeklySp") ?? TournamentInfoSinglePlayerWeekly;
        TournamentInfoSinglePlayerMonthly = Find("monthlySp") ?? TournamentInfoSinglePlayerMonthly;
        TournamentInfoBattleRatedMatchSeason = Find("seasonBr") ?? TournamentInfoBattleRatedMatchSeason;
        if (TournamentInfoQuickmatchWeekly is { Enrolled: true } week)
            Profile.Instance.WeeklyQuickMatchRank = week.Rank;
        // Waits for reminders: of the ends of the first four

        TournamentInfo? Find(string key) => told.GetValueOrDefault(key) is Record info ? new TournamentInfo(info) : null;
    }
}
