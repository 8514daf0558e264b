namespace Quarvel.Corvane;

public abstract partial class GameStateMachine
{
    const float PatienceForServer = 1;
    FinalResultData? finalResultData;

    /// <summary>Books the finished match in one save: after a crash it has counted everywhere, or it still runs.</summary>
    public virtual void HandleGameOver() => PlayerPrefsWrapper.SaveTogether(BookMatch);

    /// <summary>Each step in its place.</summary>
    void BookMatch()
    {
        var setup = GameSetup.Instance;
        var results = finalResultData = RuleSet.GetFinalResults();
        if (setup.TournamentGame is { } game)
            results.CurrentEliminationMatchRoundAndGame = EliminationMatchSettings.FindGame(game);
        Profile.ProcessFinalResults(results);
        BlueprintBoost.ProcessResults(results);
        RuleSet.PostProcessResults(results);
        Profile.PostProcessFinalResults(results);
        DailyBattlesSettings.OnGameOverProcessFinalResults(setup, results);
        results.Replay = Replay;
        Replay.HandleReplayCreated(Replay!, results);
        MatchHistoryData.ProcessMatchHistory(setup, results);
        Observer.RaiseEvent_GameOverResultsProceeded(results);
        AdsManager.OnGameOver(results);
        PushNotifications.OnGameFinished(setup.GameType);
        BAASManager.BookFinishedGame(setup, results);
    }

    public virtual void HandleResultScreen()
    {
        InterfaceManager.SetVignette(null);
        AdsManager.OnShowResultScreen(GameSetup.Instance, () => BlueprintBoost.HandleBoostConsumption(finalResultData!, UploadAndShow));
    }

    public virtual void OnGameOverContinue()
    {
        CorvaneNetworkManager.Kill();
        GameSetup.LoadStartScene();
    }

    /// <summary>Ends the match early. What was played counts for the streaks, not as a result.</summary>
    public virtual void OnAbortGame()
    {
        if (AbortReason == AbortReason.None)
            AbortReason = AbortReason.PlayerDecision;
        if (Player1 is not null)
            Profile.ProcessAbortedResults(RuleSet.GetFinalResults());
        AdsManager.OnGameAborted();
        AdsManager.Existing?.DontShowNextInterstitial();
    }

    void UploadAndShow()
    {
        var results = finalResultData!;
        if (RuleSet.GameType is { IsAgainstStranger: false, IsKnockout: false })
        {
            BAASManager.OnGameFinished(results, static _ => { });
            InterfaceManager.ShowResults();
            return;
        }
        var isAnswered = false;
        // Most answers come while the last ship still burns, and nothing needs to lie over her.
        After(PatienceForServer, AskForPatience);
        BAASManager.OnGameFinished(results, hasArrived =>
        {
            isAnswered = true;
            if (!RuleSet.GameType.IsKnockout)
                results.CollectBattleRatingFromBattleRatingMatchSettings();
            results.IsTold = true;
            InterfaceManager.ShowPleaseWait(false);
            if (!GameStateManager.IsAvailable)
                return;
            // The match was played all the same: its results show, and the player learns that the server has not heard of it.
            if (!hasArrived)
                InterfaceManager.ShowError(Texts.Of("Windows/The result could not be sent."), static () => { });
            InterfaceManager.ShowResults();
        });

        void AskForPatience()
        {
            if (isAnswered)
                return;
            if (BAASManager.PreventInteraction)
                InterfaceManager.ShowPleaseWait(true);
            else
                After(PatienceForServer, AskForPatience); // he is asked whether he tries again, and must see that
        }
    }
}
