namespace Quarvel.Corvane.Interface;

public sealed partial class GameInterfaceManager
{
    public void ShowOpponents(GameSetup setup, Action finished)
    {
        var panel = Get<OpponentsPresentationPanel>();
        panel.Init(setup);
        panel.SetPopOutCallback(finished);
        panel.PopIn();
    }

    public void ShowFleetSetup(int playerNumber)
    {
        SetPlayerPlatesOffscreen();
        FleetSetupPanel.FleetSetupPanelType = FleetSetupPanel.TypeFor(GameSetup.Instance.GameType);
        Get<FleetSetupPanel>().SetGrid(stage.Board(playerNumber));
        Get<FleetSetupPanel>().PopIn();
    }

    public void HideFleetSetup(Action? hidden = null) => Get<FleetSetupPanel>().PopOut(hidden);

    public void ShowPlayerTurn(int turn, int playerNumber, Action continued)
    {
        var panel = Get<PlayerTurnPanel>();
        panel.Init(turn, playerNumber);
        // The screen on which a fleet was placed still fades.
        panel.Owner.SiblingIndex = int.MaxValue;
        panel.SetPopOutCallback(continued);
        panel.PopIn();
    }

    public void ShowError(string text, Action closed)
    {
        // A match that cannot begin is still covered, and so would be the words about it.
        faceplate.Hide();
        TextWindow.ShowWindow(Texts.Of("System/Error Message"), text, priority: WindowPriority.Alert, instantShow: true, closeCallback: closed);
    }

    public void ShowPleaseWait(bool show)
    {
        if (show)
            ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        else
            ProgressIndicatorWindow.Close(instantly: true);
    }

    public void ShowWaitingPanel(bool show, string? message = null)
    {
        if (message is not null)
            waitingPanel.SetDescription(message);
        waitingPanel.Show(show);
        gameHUD.ShowHeader(!waitingPanel.IsLine);
    }

    public void SetWaitingPanelCountdown(int seconds, Action completed) => waitingPanel.SetCountdown(seconds, completed);

    void OfferPanels(SceneObject screen)
    {
        Offer<FleetSetupPanel>(screen, "Fleet setup");
        Offer(screen, "Versus", () => new OpponentsPresentationPanel { Stage = stage });
        Offer<PlayerTurnPanel>(screen, "Player turn");
        Offer<HotseatedGameOverPanel>(screen, "Game over");
        Offer<EndingPanel>(screen, "Ending");
        Offer<GameResultsPanel>(screen, "Results");
        Offer(screen, "Boards", () => new BoardsPanel { Match = this });
    }

    /// <summary>A picture of how a player's board has ended.</summary>
    internal Image PortrayFinalBoard(Player player, int pixels)
    {
        UncoverFinalBoards();
        stage.ShowUnderFire(0);
        return stage.Portray(player.PlayerId, pixels);
    }

    void UncoverFinalBoards()
    {
        for (var number = 1; number <= 2; number++)
            SetUnitsVisibilityOnGrid(number, PlayerOf(number).IsMe || !FleetSetupCover.IsHideOpponentGrid);
    }

    /// <summary>Shows how the boards ended, and the ships that were left on them.</summary>
    internal void ShowFinalBoards(bool show)
    {
        UncoverFinalBoards();
        stage.ShowUnderFire(0);
        areFinalBoardsShown = show;
        ShowSplitView(false);
        if (show)
            NameBoards();
        else
            SetPlayerPlatesOffscreen();
        ShowBoards(show);
    }

    internal void ShowOtherBoard()
    {
        ShowSea(3 - activeBoard);
        NameBoards();
    }

    /// <summary>Each name stands over its board; where one board shows, its owner steps forward.</summary>
    void NameBoards()
    {
        plateAhead = activeBoard;
        ShowPlates(areBothLit: IsLandscape);
    }
}
