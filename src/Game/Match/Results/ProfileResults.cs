namespace Quarvel.Corvane;

/// <summary>Books matches for the player.</summary>
public static class ProfileResults
{
    extension(Profile)
    {
        /// <summary>Books what was found and granted, before medals add to the score.</summary>
        public static void ProcessFinalResults(FinalResultData results)
        {
            var setup = GameSetup.Instance;
            if (setup.MyPlayerData is null)
            {
                Host.Current.Log.Info("My Player data doesn't exist, get data ...");
                (setup.Player1Data, setup.Player2Data) =
                    (Player.Player1?.PlayerData ?? setup.Player1Data, Player.Player2?.PlayerData ?? setup.Player2Data);
            }
            if (setup.MyPlayerData?.FleetSetup is { } fleet)
                Profile.IncrementFleetSetupStats(fleet, results.IsWin ? 1 : 0, results.IsWin ? 0 : 1);
            else
                Host.Current.Log.Warning("MyPlayerData still doesn't exist!");
            results.SetResultBlueprints(results.Loot);
            results.CompletedBlueprints = Profile.UpdateBlueprints(results.Loot);
            FreeBlueprintCurrency.UpdateUnprocessed(results.Loot);
            MedalManager.ProcessFinalResults(results);
            OpponentMatchHistoryData.ProcessOpponentMatchHistoryData(results);
            RememberOpponent(results);
            if (setup.GameType == GameType.MultiPlayerQuickmatch)
                RunningWeeklyQuickMatchSettings.Instance.OnProcessFinalResults(results);
            setup.ResultData = results;
            if (!UserFlags.HasRated)
                UserEventRatingFlow.OnProcessFinalResult(results);
        }

        /// <summary>Books score and experience, which are final now.</summary>
        public static void PostProcessFinalResults(FinalResultData results)
        {
            var profile = Profile.Instance;
            if (results.Player?.PlayerData.FleetSetup is { } fleet)
                BlueprintExperience.ProcessScore(results.Score, fleet, results);
            profile.Blueprints.Save();
            PaintJobManager.Save();
            profile.Statistics.ProcessFinalResults(results);
            var rank = Profile.GetRank();
            profile.ExperiencePoints += results.Experience;
            Profile.Data.ExperiencePoints += results.Experience;
            FoundBlueprints.AddExperience(results.Experience);
            if (Profile.GetRank() > rank)
                UserEventPendingRewards.NotePromotion(Profile.GetRank());
            SGNManager.Instance.PostScore(profile.ExperiencePoints);
            profile.Statistics.Save();
            Tell(results);
        }

        /// <summary>Follows what the server makes of matches, also of one whose answer comes at a later start.</summary>
        public static void WatchMatches() => BAASManager.On_MatchCounted += static (match, answer) =>
        {
            if (match.Script == StartQuickmatch.Name || match.Script == FinishQuickmatch.Name || match.Script == SurrenderQuickmatch.Name)
                Honor.IsCheckForUnfinishedGame = match.Script == StartQuickmatch.Name;
            if (match.Script == FinishQuickmatch.Name && match.Request.ContainsKey(Forms.KeyOf(nameof(FinishedMatch.Ranked))))
                Tracker.Instance.OnRatedGamesPlayed(QuickMatchSettings.CurrentRankedQMGames);
            if (match.Script == FinishRatedMatch.Name)
                TakeVerdict(match, new(answer));
        };

        public static void ProcessAbortedResults(FinalResultData results)
        {
            RememberOpponent(results);
            Profile.Instance.Statistics.ProcessAbortedResults(results);
            Profile.Instance.Statistics.Save();
        }

        /// <param name="results">As the first player sees them.</param>
        public static void CountHotseatGame(FinalResultData results)
        {
            Profile.Instance.Statistics.CountHotseatGame();
            Profile.Instance.Statistics.Save();
            Tell(results);
        }
    }

    /// <summary>
    /// When a line has broken, the two games may have gone on alone, each to an end of its own. What the server has made of it counts. Whoever has
    /// read his results before it could answer hears it in the menu.
    /// </summary>
    static void TakeVerdict(MatchCall match, RecordReader answer)
    {
        var played = Enum.Parse<GameOverResult>((string)match.Request[Forms.KeyOf(nameof(FinishedMatch.GameResult))]!);
        var result = Forms.KeyOf(nameof(MatchAnswer.Result));
        var judged = answer.Has(result) ? FinalResultData.ReadFactor(answer.Double(result, 0)) : played;
        Profile.Instance.Statistics.ProcessFinalResultsAfterSubmittingScoreAndDataToServer(played, judged);
        if (judged == played)
            return;
        if (GameSetup.IsAvailable && GameSetup.Instance.ResultData is { IsTold: false } results && results.Report?.Id == match.Id)
        {
            results.TakeVerdict(judged);
            UnseenEnd.Note(judged);
        }
        else
            BattleRatingMatchSettings.NoteVerdict(judged);
    }

    static void Tell(FinalResultData results)
    {
        Tracker.Instance.OnGameFinished(GameSetup.Instance, results);
        AttributionManager.OnGameFinished(results);
        LiveLogger.Log($"GameFinished: {GameSetup.Instance.GameType}");
    }

    /// <summary>However a quick match ends, the player can find again whom he has met there.</summary>
    static void RememberOpponent(FinalResultData results)
    {
        if (GameSetup.IsAvailable && GameSetup.Instance.GameType == GameType.MultiPlayerQuickmatch && results.Player?.Opponent is { } opponent)
            LastMatchedOpponents.AddUser(opponent);
    }
}
