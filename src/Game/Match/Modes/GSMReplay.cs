namespace Quarvel.Corvane;

/// <summary>Plays a recorded match again, every shot with all its effects. Nothing of it counts.</summary>
public class GSMReplay : GameStateMachine
{
    List<Tile> _markTiles = [];

    public override void Init(GameSetup setup)
    {
        base.Init(setup);
        if (player1 is null || player2 is null)
            return;
        Replay = setup.Replay;
        Replay!.Init(player1.grid, player2.grid);
        interfaceManager.ShowChatButton(false);
        prepareGameBeforeStart();
    }

    public override void prepareGameBeforeStart()
    {
        base.prepareGameBeforeStart();
        interfaceManager.SetActiveGrid(2);
        HideBothFleets();
        HideLandscapeViews();
        interfaceManager.SetPlayerPlatesOffscreen();
    }

    public override void OnAllInitializationsDone()
    {
        foreach (var number in new[] { 1, 2 })
        {
            interfaceManager.SetUnitPlacingShadow(number, false);
            interfaceManager.SetUnitAnimations(number, true);
        }
        interfaceManager.ShowCompleteHud(false);
        interfaceManager.ShowOpponents(GameSetup.Instance, () => stateManager.SetGameState(GameState.InitDone));
        interfaceManager.ShowFaceplate(false);
    }

    public override void handleInitDone()
    {
        turn = 0;
        stateManager.SetGameState(GameState.PreparePlayer1Turn);
    }

    public override void preparePlayer1Turn()
    {
        turn++;
        Prepare(player1!);
    }

    public override void preparePlayer2Turn() => Prepare(player2!);
    public override void handlePlayer1Turn() => Play(player1!);
    public override void handlePlayer2Turn() => Play(player2!);

    public override void handleGameOver()
    {
        Constants.LogDebug("Replay finished!");
        interfaceManager.ShowReplayEnd(GameSetup.LoadStartScene);
    }

    public override RuleSetResult OnShotAtTile(Tile targetTile)
    {
        var result = base.OnShotAtTile(targetTile);
        if (ruleSet.IsSimultaneousPlay())
            return result;
        var shooter = stateManager.currentPlayer!;
        switch (result)
        {
            case RuleSetResult.ProceedToNextPlayer:
                if (!IsLandscape)
                    interfaceManager.ShowPlayerPlate(shooter.playerId, false);
                stateManager.SetGameState(shooter.playerId == 1 ? GameState.PreparePlayer2Turn : GameState.PreparePlayer1Turn, timeWaitUntilPlayerSwap);
                break;
            case RuleSetResult.CurrentPlayerGetsAnotherShot:
                After(unitGotDestroyed ? BattleUnit.DurationPastPlayerDestroyedUnit : 0, LetReplayShoot);
                break;
            case RuleSetResult.GameOver:
                stateManager.SetGameState(GameState.GameOver, timeWaitUntilGameOver);
                break;
        }
        return result;
    }

    /// <summary>Nothing was played, so nothing is counted.</summary>
    public override void OnAbortGame() => GameSetup.LoadStartScene();

    void Prepare(Player player)
    {
        interfaceManager.EnableShootingForGrid(2, false);
        interfaceManager.SetActiveGrid(3 - player.playerId);
        HideBothFleets();
        if (!IsLandscape)
        {
            interfaceManager.ShowPlayerPlate(player.playerId, true);
            interfaceManager.SetSplitView(player.playerId);
        }
        interfaceManager.SetGameHud(player.playerId);
        stateManager.SetGameState(player.playerId == 1 ? GameState.Player1Turn : GameState.Player2Turn);
    }

    void Play(Player player)
    {
        if (turn == 1 && player.playerId == 1)
        {
            interfaceManager.ShowCompleteHud(true);
            if (IsLandscape)
                interfaceManager.ShowOpponentView(true);
        }
        interfaceManager.AttachReticle(3 - player.playerId);
        LetPlay(player);
        if (IsLandscape)
        {
            interfaceManager.ShowPlayerPlate(player.playerId, true);
            interfaceManager.SetBackgroundColor(player);
            interfaceManager.SetVignette(player);
        }
        if (ruleSet.IsSimultaneousPlay())
        {
            _markTiles = Replay!.GetNextShots();
            MarkNextTile();
        }
        else
            LetReplayShoot();
    }

    void LetReplayShoot()
    {
        // A match that was given up ends with its last shot.
        if (Replay!.GetNextShot() is { } tile)
            interfaceManager.MoveReticle(tile, () => OnShotAtTile(tile));
        else
            stateManager.SetGameState(GameState.GameOver, timeWaitUntilGameOver);
    }

    void MarkNextTile()
    {
        if (_markTiles.Count == 0)
        {
            var isPlayer1 = stateManager.currentPlayer!.playerId == 1;
            if (isPlayer1)
                interfaceManager.ShowPlayerPlate(1, false);
            stateManager.SetGameState(isPlayer1 ? GameState.PreparePlayer2Turn : GameState.PreSimultaneousPhase, timeWaitUntilPlayerSwap);
            return;
        }
        var tile = _markTiles[0];
        _markTiles.RemoveAt(0);
        interfaceManager.MoveReticle(tile, () =>
        {
            OnMarkTile(tile);
            MarkNextTile();
        });
    }

    void HideBothFleets()
    {
        interfaceManager.SetUnitsVisibilityOnGrid(1, false);
        interfaceManager.SetUnitsVisibilityOnGrid(2, false);
    }
}
