/*
 * Adds up the separate sets of counters into overall figures and shares, looks up single values
 * for a screen and joins two records into one. Overall counts start from Total, which sums all
 * sets anew at each call. Shares go through Share, with GamesTotal as the whole unless a method
 * gives a narrower one. GetValue picks one set by category and choices, or hands the general
 * section to GetTotalValue. Sum fills a fresh record set by set, which rests on Sets giving the
 * same order for both records.
 */
namespace Quarvel.Corvane;

/// <summary>What all the counters come to. Matches at one screen for two are in none of it.</summary>
public sealed partial class Statistics
{
    public StatsSet MultiPlayerTotal => StatsSet.SumOf([QuickMatch, BattleRatedMatch, .. PlayWithFriends.Sets, .. LocalMultiplayer.Sets]);

    /// <summary>
    /// Imported wins are in no set, so they are added here as they are in GamesTotal; both must
    /// include them or WinRate goes wrong.
    /// </summary>
    public int GamesWon => Total.Wins + ImportedWins;
    public int GamesLost => Total.Losses + ImportedLosses;
    public int GamesDraw => Total.Draws;

    /// <summary>A draw between people is no match more.</summary>
    public int GamesTotal => Total.TotalGames - MultiPlayerTotal.Draws + ImportedWins + ImportedLosses;

    /// <summary>
    /// With nothing imported, 6 wins, 2 losses and 2 draws between people give 6 / 8 = 0.75, since
    /// GamesTotal leaves those draws out.
    /// </summary>
    public float WinRate => Share(GamesWon);
    public float HitRate => Total.HitRate;
    public float QuickMatchRate => Share(QuickMatch.TotalGames);
    public float PlayWithFriendsRate => Share(PlayWithFriends.Total.TotalGames);
    public float SinglePlayerRate => Share(SinglePlayer.Total.TotalGames);
    public float LocalMultiplayerRate => Share(LocalMultiplayer.Total.TotalGames);
    public float KeepDistanceRate => Share(ByComposition.Sum(static part => part.Total.KeepDistanceGames));

    StatsSet Total => StatsSet.SumOf(Sets);

    /// <summary>Where composition and rules are the players' choice.</summary>
    IEnumerable<FleetSetupTypeStatsSets> ByComposition => [.. SinglePlayer.Parts, PlayWithFriends, LocalMultiplayer];

    /// <summary>
    /// Takes the set of this rule type from every composition, a missing one counting 0. The whole
    /// is GamesTotal, so quick and rated matches lower the share though they are not in the part.
    /// </summary>
    public float GetRate(RuleType ruleType) =>
        Share(ByComposition.SelectMany(static part => part.Parts).Sum(part => part[ruleType]?.TotalGames ?? 0));

    /// <summary>
    /// The whole is only the matches with a chosen composition, draws included, so quick and rated
    /// matches do not lower this share.
    /// </summary>
    public float GetRate(FleetSetupType fleetSetupType) => Share(
        ByComposition.Sum(part => part[fleetSetupType]?.Total.TotalGames ?? 0), ByComposition.Sum(static part => part.Total.TotalGames));

    public float GetRate(Difficulty difficulty) => Share(SinglePlayer[difficulty]?.Total.TotalGames ?? 0, SinglePlayer.Total.TotalGames);

    /// <summary>One figure for a screen: an int, a long or a float.</summary>
    public object GetValue(
        StatisticsCategory category, StatisticsType statisticsType, FleetSetupType fleetSetupType, RuleType ruleType, Difficulty difficulty,
        DefeatType defeatType = DefeatType.None)
    {
        if (category == StatisticsCategory.General)
            return GetTotalValue(statisticsType);
        var set = category switch
        {
            StatisticsCategory.Quickmatch => QuickMatch,
            StatisticsCategory.BattleRatedMatch => BattleRatedMatch,
            StatisticsCategory.PlayWithFriends => PlayWithFriends[fleetSetupType]?[ruleType],
            StatisticsCategory.LocalMultiplayer => LocalMultiplayer[fleetSetupType]?[ruleType],
            StatisticsCategory.SinglePlayer => SinglePlayer[difficulty]?[fleetSetupType]?[ruleType],
            _ => null,
        };
        // A category without a set, such as EliminationMatch, and a choice of which nothing is
        // counted both end as StatisticDoesntExistError.
        return set?.GetValue(statisticsType, defeatType) ?? StatisticDoesntExistError;
    }

    /// <summary>
    /// Counts and the win rate come from the properties above, because Total alone lacks the
    /// imported matches and counts draws between people. Streaks, best score and game lengths are
    /// not offered here and give StatisticDoesntExistError.
    /// </summary>
    public object GetTotalValue(StatisticsType statisticsType) => statisticsType switch
    {
        StatisticsType.TotalGames => (object)GamesTotal,
        StatisticsType.Wins => GamesWon,
        StatisticsType.Losses => GamesLost,
        StatisticsType.WinRate => WinRate,
        StatisticsType.TotalFirstShotHits => Total.FirstShotHits,
        StatisticsType.TotalFirstTurnSunk => Total.ShipsSunkInRoundOne,
        StatisticsType.TotalBlueprintsFound => TotalBlueprintsFound,
        StatisticsType.FinishedGames or StatisticsType.UnfinishedGames or StatisticsType.SurrenderedGames or StatisticsType.Draw
            or StatisticsType.HitRate or StatisticsType.TotalShots or StatisticsType.Hits or StatisticsType.Misses
            or StatisticsType.DominationVictories or StatisticsType.GreaterDominationVictories or StatisticsType.VictoryMedals
            or StatisticsType.MedalsOfHonor or StatisticsType.GreaterMedalsOfHonor => Total.GetValue(statisticsType),
        _ => StatisticDoesntExistError,
    };

    /// <summary>This record together with that of the game's generation before. What is running now is only in this one.</summary>
    public Statistics Sum(Statistics before)
    {
        var sum = new Statistics
        {
            IsLoaded = true,
            HotseatGamesTotal = HotseatGamesTotal + before.HotseatGamesTotal,
            AdsClicked = AdsClicked + before.AdsClicked,
            VideosWatched = VideosWatched + before.VideosWatched,
            TotalBlueprintsFound = TotalBlueprintsFound + before.TotalBlueprintsFound,
            ImportedWins = ImportedWins + before.ImportedWins,
            ImportedLosses = ImportedLosses + before.ImportedLosses,
            ImportedGames = ImportedGames + before.ImportedGames,
            Tournament = before.Tournament,
            Championship = Championship,
            PlayWithFriendsEliminationMatches = PlayWithFriendsEliminationMatches,
            PublicEliminationMatches = PublicEliminationMatches,
            Graphs = Graphs,
            MedalCounters = MedalCounters,
        };
        // Zip pairs the sets by position, so a different order would add one mode's counters to
        // another's. Sets hands out the sum's own objects, which is why adding to them fills the
        // new record.
        foreach (var (set, (own, earlier)) in sum.Sets.Zip(Sets.Zip(before.Sets)))
        {
            set.Add(own);
            set.Add(earlier);
            // Add leaves running streaks alone, so they are copied from this record; a streak of
            // the earlier one is dropped.
            set.GetRunningStats(own);
        }
        sum.AchievementProgress.Merge(AchievementProgress);
        sum.AchievementProgress.Merge(before.AchievementProgress);
        return sum;
    }

    float Share(int games) => Share(games, GamesTotal);

    /// <summary>-1 where there is nothing to share.</summary>
    static float Share(int part, int whole) => whole < 1 ? -1 : Math.Min(1, part / (float)whole); // draws can make a part larger than the whole
}
