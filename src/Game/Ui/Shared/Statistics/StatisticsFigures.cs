namespace Quarvel.Corvane.Interface;

/// <summary>What a record tells of the matches that are chosen, in groups and in words.</summary>
sealed class StatisticsFigures(Statistics statistics, StatisticFilter filter)
{
    static readonly StatisticsType[][] all =
    [
        [StatisticsType.TotalShots, StatisticsType.Hits, StatisticsType.HitRate],
        [StatisticsType.TotalFirstShotHits, StatisticsType.TotalFirstTurnSunk],
        [StatisticsType.DominationVictories, StatisticsType.GreaterDominationVictories],
        [StatisticsType.VictoryMedals, StatisticsType.MedalsOfHonor, StatisticsType.GreaterMedalsOfHonor],
        [StatisticsType.TotalBlueprintsFound],
    ];
    static readonly StatisticsType[][] one =
    [
        [StatisticsType.TotalScore, StatisticsType.BestScore, StatisticsType.AverageScore],
        [StatisticsType.TotalGames, StatisticsType.Wins, StatisticsType.Losses, StatisticsType.Draw, StatisticsType.WinRate],
        [StatisticsType.LongestWinStreak, StatisticsType.LongestLossStreak],
        [StatisticsType.TotalShots, StatisticsType.Hits, StatisticsType.HitRate],
        [StatisticsType.FirstShotHits, StatisticsType.FirstTurnSunk],
        [StatisticsType.DominationVictories, StatisticsType.GreaterDominationVictories],
        [StatisticsType.ShortestGame, StatisticsType.LongestGame],
    ];

    /// <summary>Of tournaments no shots are counted.</summary>
    public IEnumerable<IEnumerable<(string Name, string Title, string Value)>> Groups =>
        (filter.Category switch { StatisticsCategory.General => all, StatisticsCategory.EliminationMatch => [], _ => one })
        .Select(group => group.Where(IsTold).Select(type => Tell(type, GetValue(type))));

    /// <summary>All matches of this way to play, whatever their rules.</summary>
    public (int Games, int Wins, float WinRate) Total => filter.Category switch
    {
        StatisticsCategory.Quickmatch => TotalOf(statistics.QuickMatch),
        StatisticsCategory.BattleRatedMatch => TotalOf(statistics.BattleRatedMatch),
        StatisticsCategory.PlayWithFriends => TotalOf(statistics.PlayWithFriends.Total),
        StatisticsCategory.LocalMultiplayer => TotalOf(statistics.LocalMultiplayer.Total),
        StatisticsCategory.SinglePlayer => TotalOf(statistics.SinglePlayer.Total),
        StatisticsCategory.EliminationMatch => TotalOf(
            statistics.PlayWithFriendsEliminationMatches.FourPlayerEliminationMatch,
            statistics.PlayWithFriendsEliminationMatches.EightPlayerEliminationMatch,
            statistics.PublicEliminationMatches.FourPlayerEliminationMatch, statistics.PublicEliminationMatches.EightPlayerEliminationMatch),
        _ => (statistics.GamesTotal, statistics.GamesWon, statistics.WinRate),
    };

    /// <summary>Victories and defeats of each way to play.</summary>
    public IEnumerable<(string Name, string Title, string Value)> Modes
    {
        get
        {
            yield return Line("QUICKMATCH", statistics.QuickMatch);
            yield return Line("BATTLE RATED MATCH", statistics.BattleRatedMatch);
            yield return Line("PLAY WITH FRIENDS", statistics.PlayWithFriends.Total);
            yield return Line("LOCAL NETWORK", statistics.LocalMultiplayer.Total);
            yield return Line("SINGLE PLAYER", statistics.SinglePlayer.Total);

            static (string, string, string) Line(string term, StatsSet set) =>
                (term, Texts.Of(term), $"{Figures.Write(set.Wins)} : {Figures.Write(set.Losses)}");
        }
    }

    /// <summary>How clearly he has won, or lost. What never happened is left out.</summary>
    public List<(string Name, string Title, string Value)> GetDefeats(StatisticsType side) =>
    [
        .. from defeat in Enum.GetValues<DefeatType>()
           where defeat != DefeatType.None
           let count = QVHelper.SafeIntCast(GetValue(side, defeat))
           where count > 0
           select ($"{side}{defeat}", StatisticsHelper.GetLocalizedTitle(side, defeat), Figures.Write(count)),
    ];

    public static (string Name, string Title, string Value) Tell(StatisticsType type, object value) =>
        (type.ToString(), StatisticsHelper.GetLocalizedTitle(type), (type, value) switch
        {
            (StatisticsType.ShortestGame or StatisticsType.LongestGame, < 1) => "-",
            // Nobody compares hundredths of a point.
            (StatisticsType.AverageScore, float and >= 0) => Figures.Write((float)value, "N0"),
            _ => StatisticsHelper.GetFormattedValue(type, value),
        });

    /// <summary>Only salvos can sink both fleets in one turn.</summary>
    bool IsTold(StatisticsType type) => type != StatisticsType.Draw || filter.Category == StatisticsCategory.BattleRatedMatch
        || (filter.IsOffered && filter.RuleType == RuleType.Salvo);

    object GetValue(StatisticsType type, DefeatType defeat = DefeatType.None) =>
        statistics.GetValue(filter.Category, type, filter.FleetSetupType, filter.RuleType, filter.Difficulty, defeat);

    static (int, int, float) TotalOf(StatsSet set) => (set.TotalGames, set.Wins, set.WinRate);

    static (int, int, float) TotalOf(params EliminationMatchStatsSet[] tournaments)
    {
        var (played, won) = (tournaments.Sum(static set => set.MatchesPlayed), tournaments.Sum(static set => set.MatchesWon));
        return (played, won, played == 0 ? -1 : (float)won / played);
    }
}
