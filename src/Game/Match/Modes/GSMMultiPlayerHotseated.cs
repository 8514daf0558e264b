/*
 * Leads two players at one device through fleet placing, alternating turns and the result. Each
 * Prepare handler hides the other fleet and opens a panel, and only the panel's callback sets the
 * state in which the player may act. OnButtonStart moves from the first placing to the second and
 * then to the first turn, while OnShotAtTile passes the turn or ends the match. Since boards and
 * players are numbered 1 and 2, 3 - n gives the other side throughout.
 */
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
        // A refused match has had its players set to null by the base class, and then there is no
        // board to prepare.
        if (Player1 is not null)
            PrepareGameBeforeStart();
    }

    public override void PrepareGameBeforeStart()
    {
        base.PrepareGameBeforeStart();
        ShowFleetOf(1);
        InterfaceManager.SetActiveGrid(1);
        InterfaceManager.DisableSplitView();
        InterfaceManager.ShowChatButton(false);
        if (IsLandscape)
            InterfaceManager.ShowOpponentView(false);
    }

    public override void OnAllInitializationsDone()
    {
        // The display stays away during placing and returns with HandleTurn.
        HideHud();
        StateManager.SetGameState(GameState.InitDone);
    }

    public override void HandleInitDone() => StateManager.SetGameState(GameState.PreparePlayer1FleetSetup);
    public override void PreparePlayer1FleetSetup() => PrepareFleetSetup(1);

    public override void PreparePlayer2FleetSetup()
    {
        // Switches boards before the panel opens, so player 1's ships are already hidden while the
        // seat changes.
        InterfaceManager.SetActiveGrid(2);
        ShowFleetOf(2);
        PrepareFleetSetup(2);
    }

    public override void HandlePlayer1FleetSetup() => InterfaceManager.EnableShipPlacing(1, true);
    public override void HandlePlayer2FleetSetup() => InterfaceManager.EnableShipPlacing(2, true);

    public override void PreparePlayer1Turn()
    {
        UnitDestroyedThisTurn = false;
        // Comes before PrepareTurn because it raises Turn, which the panel shows. Player 2's turn
        // belongs to the same round and so counts nothing.
        base.PreparePlayer1Turn();
        PrepareTurn(1);
    }

    public override void PreparePlayer2Turn()
    {
        UnitDestroyedThisTurn = false;
        PrepareTurn(2);
    }

    public override void HandlePlayer1Turn() => HandleTurn(Player1!);
    public override void HandlePlayer2Turn() => HandleTurn(Player2!);

    /// <summary>The match belongs to neither of the two, so the profile only counts that it was played.</summary>
    public override void HandleGameOver()
    {
        // The result is told from player 1's side: Loss means that player 2 has won.
        Profile.CountHotseatGame(new() { Turn = Turn, GameOverResult = Player1!.IsDefeated ? GameOverResult.Loss : GameOverResult.Win });
        PushNotifications.OnGameFinished(GameType.MultiPlayerHotSeated);
        HandleResultScreen();
    }

    public override void HandleResultScreen() => InterfaceManager.ShowHotseatResult(Turn, Player1!.IsDefeated ? 2 : 1);

    public override RuleSetResult OnShotAtTile(Tile targetTile)
    {
        // Read before the shot is resolved, so the steps below concern the one who fired even if
        // CurrentPlayer changes meanwhile.
        var shooter = StateManager.CurrentPlayer!;
        var result = base.OnShotAtTile(targetTile);
        // Gathers over the turn: a ship sunk by an earlier shot still lengthens the pause when the
        // last shot misses.
        UnitDestroyedThisTurn |= UnitGotDestroyed;
        // Other results change no state, so the same player goes on shooting at the open board.
        switch (result)
        {
            case RuleSetResult.ProceedToNextPlayer:
                // Closed at once, since the state changes only after the pause and further touches
                // would otherwise still land. For shooter 1 this is board 2.
                InterfaceManager.EnableShootingForGrid(3 - shooter.PlayerId, false);
                StateManager.SetGameState(TurnAfter(shooter), TimeWaitUntilPlayerSwap);
                break;
            case RuleSetResult.GameOver:
                InterfaceManager.EnableShootingForGrid(1, false);
                InterfaceManager.EnableShootingForGrid(2, false);
                StateManager.SetGameState(GameState.GameOver, TimeWaitUntilGameOver);
                break;
        }
        return result;
    }

    public override void OnButtonAuto() => PlayerInSetup.Grid.PlaceFleetRandom();

    public override void OnButtonStart()
    {
        var player = PlayerInSetup;
        InterfaceManager.ResetUnitsVisualState();
        EnableShipPlacing(false);
        InterfaceManager.SetBoardForFleetSetup(player.PlayerId, false);
        InterfaceManager.SetUnitPlacingShadow(player.PlayerId, false);
        InterfaceManager.SetUnitAnimations(player.PlayerId, true);
        // Keeps the placement as it stands on the board when the player confirms, whether set by
        // hand or by the auto button.
        player.PlayerData.FleetSetup = player.Grid.GetFleetSetup();
        InterfaceManager.HideFleetSetup();
        StateManager.SetGameState(player.PlayerId == 1 ? GameState.PreparePlayer2FleetSetup : GameState.PreparePlayer1Turn);
    }

    public override void OnAbortGame()
    {
        base.OnAbortGame();
        GameSetup.LoadStartScene();
    }

    /// <summary>
    /// Any state but Player1FleetSetup yields player 2, so the answer holds only during placing.
    /// OnButtonStart therefore asks once, before it sets the next state.
    /// </summary>
    Player PlayerInSetup => PlayerOf(StateManager.CurrentGameState == GameState.Player1FleetSetup ? 1 : 2);

    void PrepareFleetSetup(int playerNumber)
    {
        InterfaceManager.ShowFaceplate(false);
        // The board is made ready for placing only in the callback, after the seat has changed.
        InterfaceManager.ShowPlayerTurn(0, playerNumber, () =>
        {
            ShowFleetOf(playerNumber);
            InterfaceManager.SetActiveGrid(playerNumber);
            InterfaceManager.SetBoardForFleetSetup(playerNumber, true);
            InterfaceManager.ShowFleetSetup(playerNumber);
            StateManager.SetGameState(playerNumber == 1 ? GameState.Player1FleetSetup : GameState.Player2FleetSetup);
        });
    }

    /// <summary>
    /// Player 2, for example, gets board 1 as the active one, with its ships hidden and his own
    /// shown. Shooting opens later, in HandleTurn.
    /// </summary>
    void PrepareTurn(int playerNumber)
    {
        InterfaceManager.EnableShootingForGrid(playerNumber, false);
        InterfaceManager.SetActiveGrid(3 - playerNumber);
        ShowFleetOf(playerNumber);
        HideHud();
        InterfaceManager.ShowPlayerTurn(
            Turn, playerNumber, () => StateManager.SetGameState(playerNumber == 1 ? GameState.Player1Turn : GameState.Player2Turn));
    }

    void HandleTurn(Player player)
    {
        // The shooter is set first, because a shot at the board opened next is credited to
        // CurrentPlayer.
        LetPlay(player);
        InterfaceManager.EnableShootingForGrid(3 - player.PlayerId, true);
        InterfaceManager.ShowCompleteHud(true);
        InterfaceManager.SetGameHud(player.PlayerId);
        InterfaceManager.ShowPlayerPlate(player.PlayerId, true);
        if (!IsLandscape)
            return;
        InterfaceManager.AttachReticle(3 - player.PlayerId);
        // The opponent view is brought in once, at the very first turn. From player 2's turn in
        // round 1 onwards the plates merely swap places at each change.
        if (Turn == 1 && player.PlayerId == 1)
            InterfaceManager.ShowOpponentView(true);
        else
            InterfaceManager.SwitchPlayerPlatesPosition();
    }

    void ShowFleetOf(int playerNumber)
    {
        // Hides before it shows, so the two fleets are not both visible in between.
        InterfaceManager.SetUnitsVisibilityOnGrid(3 - playerNumber, false);
        InterfaceManager.SetUnitsVisibilityOnGrid(playerNumber, true);
    }

    void HideHud()
    {
        InterfaceManager.ShowCompleteHud(false);
        InterfaceManager.SetPlayerPlatesOffscreen();
    }

    /// <summary>Both begin again with the new composition's default placement.</summary>
    void OnFleetSetupTypeChanged(FleetSetupType fsType)
    {
        // Written to the match and to the shared setup alike, so that both name the same
        // composition.
        FleetSetupType = GameSetup.Instance.FleetSetupType = fsType;
        // The old ships leave both the board and the player's list before the new fleet comes;
        // otherwise the list would hold ships of two compositions.
        foreach (var player in new[] { Player1!, Player2! })
        {
            player.Grid.DeleteCurrentFleet();
            player.ListUnits.Clear();
            player.TakeFleet(FleetSetup.DefaultFleetSetup(fsType));
        }
        // Only board 1 is opened, since player 1 places first.
        Player1!.Grid.SetPlacingActive(true);
    }
}
