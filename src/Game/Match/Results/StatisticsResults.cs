/*
 * Books finished, aborted and rated matches in the StatsSet that fits the match, and in weekly
 * graphs. ProcessFinalResults counts a match as it ended here and leaves saving to its caller. For
 * a rated match the server's answer comes later, and
 * ProcessFinalResultsAfterSubmittingScoreAndDataToServer then moves the outcome to where it
 * belongs, so it relies on the match having been counted before. ProcessAbortedResults takes the
 * matches that were left early. CountOutcome and GoOnWinning keep the running streaks, on which
 * the streak medals depend.
 */
namespace Quarvel.Corvane;

/// <summary>Enters matches into the player's record.</summary>
public static class StatisticsResults
{
    extension(Statistics)
    {
        /// <summary>Two friends could win rematch after rematch in quick matches, so those do not count.</summary>
        public static bool IsCountWinStreak(GameSetup setup) => setup.GameType != GameType.MultiPlayerQuickmatch || !setup.IsRematch;
    }

    extension(Statistics statistics)
    {
        /// <summary>Where matches like this one count.</summary>
        public StatsSet? GetStatsSet(GameSetup setup) =>
            statistics.GetStatsSet(setup.GameType, setup.FleetSetupType, setup.RuleType, setup.Difficulty);

        /// <summary>Counts a finished match.</summary>
        public void ProcessFinalResults(FinalResultData results)
        {
            var setup = GameSetup.Instance;
            // Found blueprints add to the overall total even when no set fits the match and the
            // rest is skipped.
            statistics.TotalBlueprintsFound += results.Loot.Sum(static loot => loot.Amount);
            if (results.Player is not { } player || statistics.GetStatsSet(setup) is not { } set)
                return;
            if (setup.RuleSetExtensionKeepDistance)
                set.KeepDistanceGames++;
            // The player's shots are the markers on the opponent's grid, not on his own, so the
            // opponent must still exist here.
            var shots = player.Opponent!.Grid.GetGridMarkerCount();
            set.Hits += shots.Hits;
            set.Misses += shots.Misses;
            // A negative FastestGame means that none is recorded yet, so any number of turns
            // replaces it.
            if (set.FastestGame < 0 || results.Turn < set.FastestGame)
                set.FastestGame = results.Turn;
            else
                set.LongestGame = Math.Max(set.LongestGame, results.Turn);
            CountOutcome(set, results, player, setup);
            set.TotalScore += results.Score;
            set.BestScore = Math.Max(set.BestScore, results.Score);
            CountWeek(statistics.Graphs, setup.GameType, results);
            // Without running stats just the two first-round figures are missed; all the rest has
            // been counted by now.
            if (GameStateManager.Instance.RunningStats is not { } running)
                return;
            if (running.FirstShotHit)
                set.FirstShotHits++;
            set.ShipsSunkInRoundOne += running.ShipsSunkFirstRound;
        }

        /// <summary>Who leaves a match that has begun ends his streak. One against a stranger has begun with him, and is lost.</summary>
        public void ProcessAbortedResults(FinalResultData results)
        {
            var setup = GameSetup.Instance;
            var isAgainstStranger = setup.GameType.IsAgainstStranger;
            // With no GameStateManager to ask, the match is taken as begun. Otherwise it begins
            // with the preparation of player 1's turn, so leaving during an earlier state costs
            // nothing.
            var hasBegun = isAgainstStranger || !GameStateManager.IsAvailable
                || GameStateManager.Instance.CurrentGameState >= GameState.PreparePlayer1Turn;
            if (!hasBegun || setup.GameType == GameType.MultiPlayerHotSeated
                || results.AbortReason is AbortReason.SystemError or AbortReason.OpponentSurrendered)
                return;
            if (statistics.GetStatsSet(setup) is not { } set)
                return;
            set.RunningWinsInARow = 0;
            // Leaving a match against the computer ends the winning streak but adds no loss.
            if (isAgainstStranger)
                set.Losses++;
        }

        /// <summary>The rating and its curve, which go by what the server has made of a rated match.</summary>
        /// <param name="played">How the match has ended here, which has been counted.</param>
        public void ProcessFinalResultsAfterSubmittingScoreAndDataToServer(GameOverResult played, GameOverResult outcome)
        {
            var (set, rating) = (statistics.BattleRatedMatch, BattleRatingMatchSettings.BattleRating);
            // When the server agrees, the tallies are right already, and counting again would
            // enter the match twice.
            if (outcome != played)
                Recount(set, played, outcome);
            (set.BattleRating, set.BestBattleRating) = (rating, Math.Max(set.BestBattleRating, rating));
            // Rated weeks follow the ISO calendar in the device's local time, unlike the other
            // graphs, whose weeks come from the running tournaments.
            var today = Host.Current.Clock.Now.LocalDateTime;
            statistics.Graphs.BattleRatedMatchGraph.GetWeek(today.GetIso8601WeekOfYear(), today.FirstDayOfIsoWeek())
                .CountRated(outcome, rating);
            // Saved here because the answer may arrive long after the match was booked and saved,
            // even at a later start.
            statistics.Save();
        }
    }

    /// <summary>
    /// Takes the match out of one tally and puts it into another. Played as a win and judged a
    /// loss, Wins falls by 1, Losses rises by 1 and the running wins return to 0. Scores, medals
    /// and best streaks stay as they were counted.
    /// </summary>
    static void Recount(StatsSet set, GameOverResult played, GameOverResult outcome)
    {
        Count(played, -1);
        Count(outcome, 1);
        if (outcome == GameOverResult.Loss)
            set.RunningWinsInARow = 0;

        void Count(GameOverResult result, int change)
        {
            set.Wins += result == GameOverResult.Win ? change : 0;
            set.Losses += result == GameOverResult.Loss ? change : 0;
            set.Draws += result == GameOverResult.Draw ? change : 0;
        }
    }

    /// <summary>
    /// The curves of the scores. They need no answer of the server, so a game that ends before it comes has counted there, too. Without a
    /// running week there is no curve.
    /// </summary>
    static void CountWeek(StatsGraphs graphs, GameType type, FinalResultData results)
    {
        // Other types of match yield a null graph and are left out below.
        var (graph, week) = type switch
        {
            GameType.SinglePlayer => (graphs.SinglePlayerGraph, Tournament.TournamentInfoSinglePlayerWeekly),
            GameType.MultiPlayerQuickmatch => (graphs.MultiPlayerQuickMatchGraph, Tournament.TournamentInfoQuickmatchWeekly),
            _ => (null, null),
        };
        if (graph is not null && week is not null)
            graph.GetWeek(week.LeaderboardVersion, week.StartTime).Count(results.GameOverResult, results.Score);
    }

    /// <summary>
    /// Whatever is neither a draw nor a loss counts as a win. A draw leaves both running streaks
    /// untouched.
    /// </summary>
    static void CountOutcome(StatsSet set, FinalResultData results, Player player, GameSetup setup)
    {
        if (results.GameOverResult == GameOverResult.Draw)
            set.Draws++;
        else if (results.GameOverResult == GameOverResult.Loss)
        {
            set.AddDefeatSuffered(results.ScoreResult.DefeatSuffered);
            set.Losses++;
            set.RunningWinsInARow = 0;
            // The running count rises before the comparison, so this loss is included: 2 running
            // and a record of 2 become 3 and 3.
            set.MostLossesInARow = Math.Max(set.MostLossesInARow, ++set.RunningLossesInARow);
        }
        else
        {
            set.AddDefeatCaused(results.ScoreResult.DefeatCaused);
            set.Wins++;
            set.RunningLossesInARow = 0;
            // The new streak is held apart until the medals are settled, because EarnedByStreak
            // needs the count before and after, such as 4 and 5. Storing it first would make the
            // two equal.
            var wins = GoOnWinning(set.RunningWinsInARow, setup);
            CountStreakMedals(set, MedalManager.EarnedByStreak(setup, set.RunningWinsInARow, wins));
            set.RunningWinsInARow = wins;
            set.MostWinsInARow = Math.Max(set.MostWinsInARow, wins);
            // A win without a lost ship counts as the greater kind alone, not as both.
            if (player.RemainingShips == player.TotalShips)
                set.GreaterDominationVictories++;
            else if (IsDomination(player, setup))
                set.DominationVictories++;
        }
    }

    /// <summary>Whether a victory with so many ships left is one. The Russian fleet has ten.</summary>
    internal static bool IsDomination(Player player, GameSetup setup) =>
        player.RemainingShips >= (setup.FleetSetupType == FleetSetupType.Russian ? 5 : 3);

    /// <summary>
    /// Gives the streak after a win. From 4 it goes to 5, stays at 4 after a quick rematch, and
    /// drops to 0 in a quick match while Honor has disabled streaks. That check comes first, so it
    /// holds for rematches too.
    /// </summary>
    internal static int GoOnWinning(int winsInARow, GameSetup setup)
    {
        if (setup.GameType == GameType.MultiPlayerQuickmatch && Honor.IsStreaksCountDisabled)
            return 0;
        return Statistics.IsCountWinStreak(setup) ? winsInARow + 1 : winsInARow;
    }

    static void CountStreakMedals(StatsSet set, IEnumerable<MedalType> medals)
    {
        // Any medal other than the first two falls to the greater Medal of Honor, so a new streak
        // medal needs a branch of its own.
        foreach (var medal in medals)
        {
            if (medal == MedalType.VictoryMedal)
                set.CountVictoryMedals++;
            else if (medal == MedalType.MedalOfHonor)
                set.CountMedalOfHonor++;
            else
                set.CountGreaterMedalOfHonor++;
        }
    }
}
