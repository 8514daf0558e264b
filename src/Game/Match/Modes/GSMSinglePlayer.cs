namespace Quarvel.Corvane;

/// <summary>A match against the computer. It is stored after every shot, so that it can be left and taken up again.</summary>
public class GSMSinglePlayer : GameStateMachine
{
    const string SnapshotKey = "sngl_snpsht";
    bool isHudShown;

    public override void OnDestroy()
    {
        RuleSet.On_RuleSetExtensionKeepDistanceChangedCompleted -= OnKeepDistanceChanged;
        base.OnDestroy();
    }

    public override void Init(GameSetup setup)
    {
        RuleSet.On_RuleSetExtensionKeepDistanceChangedCompleted += OnKeepDistanceChanged;
        setup.Player2Data ??= GetEnemy();
        base.Init(setup);
        if (player1 is null || player2 is null)
            return;
        interfaceManager.ShowChatButton(false);
        if (setup.Snapshot is { } snapshot)
        {
            prepareGameForContinue();
            turn = snapshot.turn;
            return;
        }
        player2.ai = setup.GetAI();
        player2.ai?.Init(player2);
        if (!TutorialManager.IsTutorialRunning)
            PlaceEnemyFleet();
        prepareGameBeforeStart();
    }

    public static PlayerData GetEnemy() => TutorialManager.IsTutorialRunning ? new TutorialEnemy() : new DefaultEnemy();

    public override void prepareGameBeforeStart()
    {
        base.prepareGameBeforeStart();
        interfaceManager.SetActiveGrid(2);
        interfaceManager.SetUnitsVisibilityOnGrid(2, false);
        interfaceManager.SetUnitsVisibilityOnGrid(1, true);
        HideLandscapeViews();
        interfaceManager.SetPlayerPlatesOffscreen();
    }

    public void prepareGameForContinue()
    {
        base.prepareGameBeforeStart();
        interfaceManager.SetActiveGrid(1);
        interfaceManager.SetUnitsVisibilityOnGrid(2, false);
        interfaceManager.SetUnitsVisibilityOnGrid(1, false);
        if (IsLandscape)
            interfaceManager.DisableSplitView();
        interfaceManager.SetPlayerPlatesOffscreen();
    }

    public override void OnAllInitializationsDone()
    {
        var setup = GameSetup.Instance;
        interfaceManager.SetUnitPlacingShadow(1, false);
        interfaceManager.SetUnitPlacingShadow(2, false);
        interfaceManager.SetUnitAnimations(1, !setup.isRematch);
        interfaceManager.SetUnitAnimations(2, true);
        if (setup.Snapshot is { } snapshot)
        {
            snapshot.SetupScene();
            player2!.ai = player2.playerData.GetAI();
            player2.ai?.Init(player2);
            Continue(snapshot.gameState);
            interfaceManager.ShowBackButton(true);
        }
        else
        {
            interfaceManager.ShowCompleteHud(false);
            interfaceManager.ShowOpponents(setup, () => stateManager.SetGameState(GameState.InitDone));
        }
        interfaceManager.ShowFaceplate(false);
    }

    public override void handleInitDone()
    {
        turn = 0;
        stateManager.SetGameState(
            GameSetup.Instance.isRematch || TutorialManager.IsTutorialRunning ? GameState.PreparePlayer1FleetSetup : GameState.PreparePlayer1Turn);
    }

    public override void preparePlayer1FleetSetup()
    {
        interfaceManager.SetUnitsVisibilityOnGrid(1, true);
        interfaceManager.SetActiveGrid(1);
        interfaceManager.SetBoardForFleetSetup(1, true);
        interfaceManager.ShowFleetSetup(1);
        stateManager.SetGameState(GameState.Player1FleetSetup);
    }

    public override void handlePlayer1FleetSetup()
    {
        interfaceManager.EnableShipPlacing(1, true);
        AdsManager.ShowSinglePlayerRematchInterstitial();
    }

    public override void OnButtonAuto() => player1!.grid.PlaceFleetRandom();

    public override void OnButtonStart()
    {
        interfaceManager.ResetUnitsVisualState();
        EnableShipPlacing(false);
        interfaceManager.SetBoardForFleetSetup(1, false);
        interfaceManager.SetUnitPlacingShadow(1, false);
        interfaceManager.SetUnitPlacingShadow(2, false);
        interfaceManager.SetUnitAnimations(1, true);
        player1!.playerData.FleetSetup = player1.grid.GetFleetSetup();
        interfaceManager.HideFleetSetup(() => stateManager.SetGameState(GameState.PreparePlayer1Turn));
    }

    public override void preparePlayer1Turn()
    {
        base.preparePlayer1Turn();
        interfaceManager.SetActiveGrid(2);
        interfaceManager.SetUnitsVisibilityOnGrid(2, false);
        interfaceManager.SetUnitsVisibilityOnGrid(1, true);
        interfaceManager.SetGameHud(1);
        if (!IsLandscape)
        {
            interfaceManager.ShowPlayerPlate(1, true);
            interfaceManager.SetSplitView(1);
        }
        stateManager.SetGameState(GameState.Player1Turn);
    }

    public override void preparePlayer2Turn()
    {
        interfaceManager.EnableShootingForGrid(2, false);
        interfaceManager.SetUnitsVisibilityOnGrid(1, true);
        interfaceManager.SetUnitsVisibilityOnGrid(2, false);
        if (!IsLandscape)
        {
            interfaceManager.SetActiveGrid(1);
            interfaceManager.ShowPlayerPlate(2, true);
            interfaceManager.SetGameHud(2);
            interfaceManager.SetSplitView(2);
        }
        stateManager.SetGameState(GameState.Player2Turn);
    }

    public override void handlePlayer1Turn()
    {
        ShowHud();
        ShowTurnOf(player1!);
        LetPlay(player1!);
        interfaceManager.EnableShootingForGrid(2, true);
        SaveSnapshot();
        SoundManager.PlayYourTurnAlarm(player1!);
        if (TutorialManager.IsTutorialRunning)
            TutorialManager.OnStateManagerHandlePlayer1();
    }

    public override void handlePlayer2Turn()
    {
        ShowHud();
        ShowTurnOf(player2!);
        LetPlay(player2!);
        SaveSnapshot();
        SoundManager.PlayYourTurnAlarm(player2!);
        LetAIShoot();
    }

    public override void handleGameOver()
    {
        base.handleGameOver();
        DeleteSnapshot();
        handleResultScreen();
    }

    public override RuleSetResult OnShotAtTile(Tile targetTile)
    {
        var result = base.OnShotAtTile(targetTile);
        if (ruleSet.IsSimultaneousPlay())
            return result;
        var isPlayer1 = ReferenceEquals(stateManager.currentPlayer, player1);
        var next = default(GameState?);
        switch (result)
        {
            case RuleSetResult.ProceedToNextPlayer:
                next = isPlayer1 ? GameState.PreparePlayer2Turn : GameState.PreparePlayer1Turn;
                if (isPlayer1)
                    interfaceManager.EnableShootingForGrid(2, false);
                if (!IsLandscape)
                    interfaceManager.ShowPlayerPlate(isPlayer1 ? 1 : 2, false);
                stateManager.SetGameState(next.Value, timeWaitUntilPlayerSwap);
                break;
            case RuleSetResult.CurrentPlayerGetsAnotherShot when !isPlayer1:
                After(unitGotDestroyed ? BattleUnit.DurationPastPlayerDestroyedUnit : 0, LetAIShoot);
                break;
            case RuleSetResult.GameOver:
                next = GameState.GameOver;
                if (isPlayer1)
                    interfaceManager.EnableShootingForGrid(2, false);
                stateManager.SetGameState(GameState.GameOver, timeWaitUntilGameOver);
                break;
        }
        SaveSnapshot(next);
        if (TutorialManager.IsTutorialRunning)
        {
            TutorialManager.OnStateManagerShotAtTile(targetTile);
            if (unitGotDestroyed)
                TutorialManager.OnOpponentShipDestroyed(targetTile.GetOccupyingUnit()!);
        }
        return result;
    }

    /// <summary>Both salvos are ready once the player's targets are marked.</summary>
    public override void OnButtonFire()
    {
        interfaceManager.ShowFireButton(false);
        ruleSet.SetOpponentTargetTiles(player2!.ai!.GetTargetTiles(ruleSet.GetMaxShots(player2)));
        stateManager.SetGameState(GameState.PreSimultaneousPhase);
    }

    /// <summary>The match stays stored and can be continued.</summary>
    public override void OnAbortGame()
    {
        base.OnAbortGame();
        GameSetup.LoadStartScene();
    }

    public static void SaveSnapshot(GameState? next = null)
    {
        PlayerPrefsWrapper.SetString(SnapshotKey, GameSnapshot.Create(next).ToJSON());
        PlayerPrefsWrapper.Save();
    }

    public static bool HasSnapshot() => PlayerPrefsWrapper.HasKey(SnapshotKey);

    /// <summary>The stored match. One that cannot be read is set aside, and the player is told.</summary>
    public static GameSnapshot? GetSnapshot()
    {
        if (!HasSnapshot())
            return null;
        var snapshot = StoredDocument.Read<GameSnapshot?>(SnapshotKey, static match => new GameSnapshot(Json.AsRecord(match)), static () => null);
        if (snapshot is null)
            ErrorWindow.ShowWindow(QVHelper.GetLocalizedString("The saved match can't be continued. Please start a new one.", "Windows"));
        return snapshot;
    }

    public static void DeleteSnapshot()
    {
        if (!HasSnapshot())
            return;
        PlayerPrefsWrapper.DeleteKey(SnapshotKey);
        PlayerPrefsWrapper.Save();
    }

    void Continue(GameState state)
    {
        if (player1!.IsDefeated || player2!.IsDefeated)
            state = GameState.GameOver;
        switch (state)
        {
            case GameState.PreparePlayer1Turn or GameState.Player1Turn:
                continuesRound = state == GameState.Player1Turn;
                stateManager.SetGameState(GameState.PreparePlayer1Turn);
                break;
            case GameState.PreparePlayer2Turn or GameState.Player2Turn:
                stateManager.SetGameState(GameState.PreparePlayer2Turn);
                break;
            case GameState.GameOver:
                stateManager.SetGameState(GameState.GameOver);
                break;
            default:
                Host.Current.Log.Error($"Unhandled state: {state}");
                StoredDocument.SetAside(SnapshotKey, $"a match cannot go on with {state}");
                interfaceManager.ShowError(
                    QVHelper.GetLocalizedString("The saved match can't be continued. Please start a new one.", "Windows"), GameSetup.LoadStartScene);
                break;
        }
    }

    void LetAIShoot()
    {
        if (player2?.ai?.GetTargetTile() is not { } tile)
        {
            Host.Current.Log.Error("The computer finds no tile to shoot at.");
            stateManager.SetGameState(GameState.GameOver);
            return;
        }
        interfaceManager.AttachReticle(1);
        interfaceManager.MoveReticle(tile, () => stateManager.OnCurrentPlayerShotsAtTile(tile));
    }

    void PlaceEnemyFleet()
    {
        player2!.ai?.PlaceFleet();
        player2.playerData.FleetSetup = player2.grid.GetFleetSetup();
        SpreadLoot(player1!);
    }

    void OnKeepDistanceChanged(bool keepDistance)
    {
        if (player2?.ai is not null)
            PlaceEnemyFleet();
    }

    void ShowHud()
    {
        if (isHudShown)
            return;
        isHudShown = true;
        interfaceManager.ShowCompleteHud(true);
        if (IsLandscape)
            interfaceManager.ShowOpponentView(true);
    }

    void ShowTurnOf(Player player)
    {
        if (IsLandscape)
        {
            interfaceManager.ShowPlayerPlate(player.playerId, true);
            interfaceManager.AttachReticle(3 - player.playerId);
            interfaceManager.SetBackgroundColor(player);
        }
        interfaceManager.SetVignette(player);
    }
}
