namespace Quarvel.Corvane;

/// <summary>Two people at one screen. Neither ever sees the other's ships: a panel asks for the seat to change before each turn.</summary>
public class GSMMultiPlayerHotseated : GameStateMachine
{
    public override void OnDestroy()
    {
        base.OnDestroy();
        RuleSet.On_FleetSetupTypeChangedCompleted -= OnFleetSetupTypeChanged;
    }

    public override void Init(GameSetup setup)
    {
        RuleSet.On_FleetSetupTypeChangedCompleted += OnFleetSetupTypeChanged;
        base.Init(setup);
        if (player1 is not null)
            prepareGameBeforeStart();
    }

    public override void prepareGameBeforeStart()
    {
        base.prepareGameBeforeStart();
        ShowFleetOf(1);
        interfaceManager.SetActiveGrid(1);
        interfaceManager.DisableSplitView();
        interfaceManager.ShowChatButton(false);
        if (IsLandscape)
            interfaceManager.ShowOpponentView(false);
    }

    public override void OnAllInitializationsDone()
    {
        HideHud();
        interfaceManager.ShowPlayerPlate(1, false);
        interfaceManager.ShowPlayerPlate(2, false);
        stateManager.SetGameState(GameState.InitDone);
    }

    public override void handleInitDone() => stateManager.SetGameState(GameState.PreparePlayer1FleetSetup);
    public override void preparePlayer1FleetSetup() => PrepareFleetSetup(1);

    public override void preparePlayer2FleetSetup()
    {
        interfaceManager.SetActiveGrid(2);
        ShowFleetOf(2);
        PrepareFleetSetup(2);
    }

    public override void handlePlayer1FleetSetup() => interfaceManager.EnableShipPlacing(1, true);
    public override void handlePlayer2FleetSetup() => interfaceManager.EnableShipPlacing(2, true);

    public override void preparePlayer1Turn()
    {
        UnitDestroyedThisTurn = false;
        base.preparePlayer1Turn();
        PrepareTurn(1);
    }

    public override void preparePlayer2Turn()
    {
        UnitDestroyedThisTurn = false;
        PrepareTurn(2);
    }

    public override void handlePlayer1Turn() => HandleTurn(player1!);
    public override void handlePlayer2Turn() => HandleTurn(player2!);

    /// <summary>The match belongs to neither of the two, so the profile only counts that it was played.</summary>
    public override void handleGameOver()
    {
        HideHud();
        Profile.CountHotseatGame();
        PushNotifications.OnGameFinished(GameType.MultiPlayerHotSeated);
        handleResultScreen();
    }

    public override void handleResultScreen() => interfaceManager.ShowHotseatResult(turn, player1!.IsDefeated ? 2 : 1);

    public override RuleSetResult OnShotAtTile(Tile targetTile)
    {
        var shooter = stateManager.currentPlayer!;
        var result = base.OnShotAtTile(targetTile);
        UnitDestroyedThisTurn |= unitGotDestroyed;
        switch (result)
        {
            case RuleSetResult.ProceedToNextPlayer:
                interfaceManager.EnableShootingForGrid(3 - shooter.playerId, false);
                stateManager.SetGameState(shooter.playerId == 1 ? GameState.PreparePlayer2Turn : GameState.PreparePlayer1Turn, timeWaitUntilPlayerSwap);
                break;
            case RuleSetResult.GameOver:
                interfaceManager.EnableShootingForGrid(1, false);
                interfaceManager.EnableShootingForGrid(2, false);
                stateManager.SetGameState(GameState.GameOver, timeWaitUntilGameOver);
                break;
        }
        return result;
    }

    public override void OnButtonAuto() => PlayerInSetup.grid.PlaceFleetRandom();

    public override void OnButtonStart()
    {
        var player = PlayerInSetup;
        interfaceManager.ResetUnitsVisualState();
        EnableShipPlacing(false);
        interfaceManager.SetBoardForFleetSetup(player.playerId, false);
        interfaceManager.SetUnitPlacingShadow(player.playerId, false);
        interfaceManager.SetUnitAnimations(player.playerId, true);
        player.playerData.FleetSetup = player.grid.GetFleetSetup();
        interfaceManager.HideFleetSetup();
        stateManager.SetGameState(player.playerId == 1 ? GameState.PreparePlayer2FleetSetup : GameState.PreparePlayer1Turn);
    }

    public override void OnAbortGame()
    {
        base.OnAbortGame();
        GameSetup.LoadStartScene();
    }

    Player PlayerInSetup => PlayerOf(stateManager.currentGameState == GameState.Player1FleetSetup ? 1 : 2);

    void PrepareFleetSetup(int playerNumber)
    {
        interfaceManager.ShowFaceplate(false);
        interfaceManager.ShowPlayerTurn(0, playerNumber, () =>
        {
            ShowFleetOf(playerNumber);
            interfaceManager.SetActiveGrid(playerNumber);
            interfaceManager.SetBoardForFleetSetup(playerNumber, true);
            interfaceManager.ShowFleetSetup(playerNumber);
            stateManager.SetGameState(playerNumber == 1 ? GameState.Player1FleetSetup : GameState.Player2FleetSetup);
        });
    }

    void PrepareTurn(int playerNumber)
    {
        interfaceManager.EnableShootingForGrid(playerNumber, false);
        interfaceManager.SetActiveGrid(3 - playerNumber);
        ShowFleetOf(playerNumber);
        HideHud();
        interfaceManager.ShowPlayerTurn(
            turn, playerNumber, () => stateManager.SetGameState(playerNumber == 1 ? GameState.Player1Turn : GameState.Player2Turn));
    }

    void HandleTurn(Player player)
    {
        LetPlay(player);
        interfaceManager.EnableShootingForGrid(3 - player.playerId, true);
        interfaceManager.ShowCompleteHud(true);
        interfaceManager.SetGameHud(player.playerId);
        interfaceManager.ShowPlayerPlate(player.playerId, true);
        if (!IsLandscape)
            return;
        interfaceManager.AttachReticle(3 - player.playerId);
        if (turn == 1 && player.playerId == 1)
            interfaceManager.ShowOpponentView(true);
        else
            interfaceManager.SwitchPlayerPlatesPosition();
    }

    void ShowFleetOf(int playerNumber)
    {
        interfaceManager.SetUnitsVisibilityOnGrid(3 - playerNumber, false);
        interfaceManager.SetUnitsVisibilityOnGrid(playerNumber, true);
    }

    void HideHud()
    {
        interfaceManager.ShowCompleteHud(false);
        interfaceManager.SetPlayerPlatesOffscreen();
    }

    /// <summary>Both begin again with the new composition's default placement.</summary>
    void OnFleetSetupTypeChanged(FleetSetupType fsType)
    {
        fleetSetupType = GameSetup.Instance.fleetSetupType = fsType;
        foreach (var player in new[] { player1!, player2! })
        {
            player.grid.DeleteCurrentFleet();
            player.listUnits.Clear();
            player.grid.CreateAndPlaceFleet(FleetSetup.DefaultFleetSetup(fsType), player);
        }
        player1!.grid.SetPlacingActive(true);
    }
}
