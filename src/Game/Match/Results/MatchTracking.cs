namespace Quarvel.Corvane.UserEvents;

/// <summary>What analytics hear of matches.</summary>
public static class MatchTracking
{
    extension(Tracker tracker)
    {
        public void OnGameStarted(GameSetup setup)
        {
            tracker.Log("GameStart_Total", TypeOf(setup));
            if (FindMode(setup) is { } mode)
                tracker.Log("GameStart_" + mode, DescribeRules(setup));
        }

        /// <summary>The match has been booked, with all that it brought.</summary>
        public void OnGameFinished(GameSetup setup, FinalResultData results)
        {
            (string, object)[] end = [("Turns", results.Turn), ("Result", results.GameOverResult.ToString())];
            tracker.Log("GameEnd_Total", [TypeOf(setup), .. end]);
            if (Tracker.IsFirstSession)
            {
                tracker.Log("FirstSes_GamePlayed", [TypeOf(setup), .. end]);
                if (FindRanks(results) is { Before: <= 3, Now: 4 })
                    tracker.Log("FirstSes_R4_achieved");
            }
            if (FindMode(setup) is { } mode)
                tracker.Log("GameEnd_" + mode, [.. DescribeRules(setup), .. end]);
            if (setup.GameType == GameType.MultiPlayerBattleRatingMatch)
                tracker.CountRatedMatch();
            tracker.Log("OrientationInGame", ("Orientation", BaseRotationHandler.IsLandscape ? "Landscape" : "Portrait"));
        }

        public void OnTutorialGameFinished(int turn) =>
            tracker.Log("TutorialGameFinished", ("Turn", turn.ToString(System.Globalization.CultureInfo.InvariantCulture)));

        /// <param name="countRatedGames">How many of this week's quick matches count.</param>
        public void OnRatedGamesPlayed(int countRatedGames)
        {
            if (countRatedGames == QuickMatchSettings.MAXRankedQMGames && countRatedGames != 0)
                tracker.LogAlways("WeeklyRatedGamesCompleted");
        }

        public void OnInvalidSetupDuringGameDetected(bool invalidSetup, bool doubleUsedTiles) => tracker.Log(
            "InvalidSetupOnRunningGame",
            ("Type", string.Join(" & ", new[] { invalidSetup ? "InvalidSetup" : null, doubleUsedTiles ? "DoubleUsedTiles" : null }.OfType<string>())));

        /// <summary>What is needed to find out how such a fleet could come to be.</summary>
        public void ReportInvalidFleets(bool isInvalid, bool isDoubleUsed, Grid board1, Grid board2) => tracker.LogAlways(
            "InvalidFleetSetup", ("invalidSetup", isInvalid.ToString()), ("doubleUsedTile", isDoubleUsed.ToString()),
            ("fleetSetupType", GameSetup.Instance.FleetSetupType.ToString()), ("ruleType", GameSetup.Instance.RuleType.ToString()),
            ("ruleSetExtensionKeepDistance", GameSetup.Instance.RuleSetExtensionKeepDistance.ToString()),
            ("player1Grid", board1.GetFleetSetup().JsonData), ("player2Grid", board2.GetFleetSetup().JsonData));

        public void OnInvalidOccupationDuringGameDetected() => tracker.LogAlways("InvalidSetupOnRunningGame", ("Type", "UnOccupiedTile"));

        public void OnGameOverExtraCheck() => tracker.Log("GameOverExtraCheckTriggered");

        public void OnNetworkClientTimerTimedOut(GameSetup setup) => tracker.Log("NetworkClientTimerTimedOut", ("GameType", setup.GameType switch
        {
            { IsBetweenFriends: true } => "Play With Friends",
            GameType.MultiPlayerBattleRatingMatch => "WeekendMatch",
            _ => "Quickmatch",
        }));

        public void OnMatchmakingTimeTilMatch(int seconds, GameSetup setup) => tracker.Log("Matchmaking_" + setup.GameType switch
        {
            GameType.MultiPlayerQuickmatch => "QM",
            GameType.MultiPlayerBattleRatingMatch => "BRM",
            _ => "NONE",
        }, ("seconds", seconds));

        /// <summary>The rules were changed outside of a match.</summary>
        public void OnOptionsWindowSettingsChanged()
        {
            if (!GameStateManager.IsAvailable)
                tracker.Log("YourFleet_RulesChanged");
        }

        void CountRatedMatch()
        {
            tracker.Log("EventMatch_Count");
            if (PushNotifications.ClickedNotificationType == PushNotificationClickedType.EventMatch)
                tracker.Log("EventMatch_PlayedOnNotification");
            var played = BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames + 1; // the server counts this one when it hears of it
            var required = BattleRatingMatchSettings.RequiredQualificationGames;
            if (played == 1)
                tracker.Log("EventMatch_JoinedQualification");
            else if (played == required)
                tracker.Log("EventMatch_Qualified");
            else if (played == required + 1)
                tracker.Log("EventMatch_JoinedDivision");
        }
    }

    /// <summary>The player's rank before a match that has been booked, and now.</summary>
    internal static (int Before, int Now) FindRanks(FinalResultData results)
    {
        var (ranks, experience) = (RuleSetSettings.Instance, Profile.Instance.ExperiencePoints);
        return (ranks.GetRankForExperience(experience - results.Experience), ranks.GetRankForExperience(experience));
    }

    static (string, object) TypeOf(GameSetup setup) => ("GameType", setup.GameType.ToString());

    static string? FindMode(GameSetup setup) => setup.GameType switch
    {
        GameType.SinglePlayer => "SP",
        GameType.MultiPlayerHotSeated or GameType.MultiPlayerWifi or GameType.MultiPlayerBluetooth => "Local",
        GameType.MultiPlayerQuickmatch => "QM",
        GameType.MultiPlayerPlayWithFriends => "PWF",
        GameType.MultiPlayerBattleRatingMatch => "EventMatch",
        GameType.MultiPlayerPlayWithFriendsEliminationMatch => "PWF_ELIM_" + EliminationMatchData.Current switch
        {
            null => "NULL",
            { IsPublicMatch: true } => "PUBLIC",
            _ => "PRIVATE",
        },
        _ => null,
    };

    /// <summary>Nothing where the rules are the same for everybody.</summary>
    static (string, object)[] DescribeRules(GameSetup setup)
    {
        if (setup.GameType is GameType.MultiPlayerQuickmatch or GameType.MultiPlayerBattleRatingMatch)
            return [];
        (string, object)[] rules =
        [
            ("FleetSetupType", setup.FleetSetupType.ToString()), ("Difficulty", setup.Difficulty.ToString()),
            ("ShipsDontTouch", setup.RuleSetExtensionKeepDistance ? "ON" : "OFF"), ("RuleType", setup.RuleType.ToString()),
        ];
        return FindMode(setup) == "Local" ? [TypeOf(setup), .. rules] : rules;
    }
}
