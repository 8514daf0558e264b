namespace Quarvel.Corvane;

public abstract partial class GameStateMachine
{
    FinalResultData? finalResultData;

    /// <summary>Books the finished match, each step in its place.</summary>
    public virtual void HandleGameOver()
    {
        var setup = GameSetup.Instance;
        var results = finalResultData = RuleSet.GetFinalResults();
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
    }

    void UploadAndShow()
    {
        var results = finalResultData!;
        if (RuleSet.GameType is not (GameType.MultiPlayerQuickmatch or GameType.MultiPlayerBattleRatingMatch or GameType.MultiPlayerPlayWithFriendsEliminationMatch))
        {
            BAASManager.OnGameFinished(results, _ => Profile.ProcessFinalResultsAfterSubmittingScoreAndDataToServer(results));
            InterfaceManager.ShowResults();
            return;
        }
        InterfaceManager.ShowPleaseWait(true);
        BAASManager.OnGameFinished(results, hasArrived =>
        {
            Profile.ProcessFinalResultsAfterSubmittingScoreAndDataToServer(results);
            InterfaceManager.ShowPleaseWait(false);
            if (!GameStateManager.IsAvailable)
                return;
            // The match was played all the same: its results show, and the player learns that the server has not heard of it.
            if (!hasArrived)
                InterfaceManager.ShowError(Texts.Of("Windows/The result could not be sent."), static () => { });
            InterfaceManager.ShowResults();
        });
    }
}
