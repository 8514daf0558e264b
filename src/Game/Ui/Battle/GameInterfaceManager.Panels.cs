namespace Quarvel.Corvane.Interface;

public sealed partial class GameInterfaceManager
{
    OpponentsPresentationPanel opponentsPresentationPanel = null!;
    PlayerTurnPanel playerTurnPanel = null!;
    HotseatedGameOverPanel hotseatedGameOverPanel = null!;
    FleetSetupPanel fleetSetupPanel = null!;
    GameResultsPanel gameResultsPanel = null!;
    SceneObject buttonBackToResults = null!;

    public void ShowOpponents(GameSetup setup, Action finished)
    {
        opponentsPresentationPanel.Init(setup);
        opponentsPresentationPanel.SetPopOutCallback(finished);
        opponentsPresentationPanel.PopIn();
    }

    public void ShowFleetSetup(int playerNumber)
    {
        SetPlayerPlatesOffscreen();
        fleetSetupPanel.SetGrid(stage.Board(playerNumber));
        fleetSetupPanel.PopIn();
    }

    public void HideFleetSetup(Action? hidden = null) => fleetSetupPanel.PopOut(hidden);

    public void ShowPlayerTurn(int turn, int playerNumber, Action continued)
    {
        playerTurnPanel.Init(turn, playerNumber);
        playerTurnPanel.SetPopOutCallback(continued);
        playerTurnPanel.PopIn();
    }

    public void ShowHotseatResult(int turn, int winner)
    {
        hotseatedGameOverPanel.Init(turn, winner);
        hotseatedGameOverPanel.PopIn();
    }

    public void ShowResults()
    {
        ShowCompleteHud(false);
        SetPlayerPlatesOffscreen();
        gameResultsPanel.PopIn();
    }

    public void ShowReplayEnd(Action closed) => TextWindow.ShowWindow(
        "Replay finished", "Replay is finished", [new TextButtonData(Texts.Of("Windows/Close"), isClose: true)], closeCallback: closed);

    public void ShowError(string text, Action closed) => TextWindow.ShowWindow(
        Texts.Of("System/Error Message"), text, priority: WindowPriority.Alert, instantShow: true, closeCallback: closed);

    public void ShowPleaseWait(bool show)
    {
        if (show)
            ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        else
            ProgressIndicatorWindow.Close(instantly: true);
    }

    void BuildPanels(SceneObject screen)
    {
        fleetSetupPanel = Kit.Box(screen, "Fleet setup").Add(new FleetSetupPanel { IsLandscape = IsLandscape, IsInGameScene = true });
        opponentsPresentationPanel = Kit.Box(screen, "Versus").Add(new OpponentsPresentationPanel { IsLandscape = IsLandscape });
        playerTurnPanel = Kit.Box(screen, "Player turn").Add(new PlayerTurnPanel());
        hotseatedGameOverPanel = Kit.Box(screen, "Game over").Add(new HotseatedGameOverPanel { ShowBoards = () => LookAtBoards(hotseatedGameOverPanel) });
        gameResultsPanel = Kit.Box(screen, "Results").Add(new GameResultsPanel { IsLandscape = IsLandscape, ShowBoards = () => LookAtBoards(gameResultsPanel) });
        buttonBackToResults = Kit.Box(screen, "Back to results");
        buttonBackToResults.Element!.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f, 0), new(0, Look.Margin), new(300, Look.ButtonHeight));
        buttonBackToResults.Active = false;
    }

    /// <summary>Takes a panel aside to show how the boards ended, every ship on them.</summary>
    void LookAtBoards(Panel panel)
    {
        SetUnitsVisibilityOnGrid(1, true);
        SetUnitsVisibilityOnGrid(2, true);
        panel.SetActive(false);
        ShowCompleteHud(true);
        gameHUD.Owner.Active = false;
        ArrangeBoards();
        buttonBackToResults.Active = true;
        foreach (var old in buttonBackToResults.Children.ToArray())
            old.Destroy();
        var row = Kit.Row(buttonBackToResults);
        if (!IsLandscape)
            Kit.SecondaryButton(row, "OTHER BOARD", () => SetActiveGrid(3 - activeBoard));
        Kit.PrimaryButton(row, "Windows/Back", () =>
        {
            buttonBackToResults.Active = false;
            ShowCompleteHud(false);
            panel.SetActive(true);
        });
    }

    void ArrangePanels(MatchLayout layout) => fleetSetupPanel.Arrange(layout);
}
