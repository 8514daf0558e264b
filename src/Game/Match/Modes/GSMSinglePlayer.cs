/*
 * Runs a match against the computer, from its setup to the result screen. A new match gets its AI
 * in Init and starts from InitDone; a stored one gets its scene and AI in OnAllInitializationsDone
 * and enters through Continue. In each turn a Prepare method arranges the boards and a Handle
 * method stores the turn and opens the shooting. OnShotAtTile then chooses what follows and stores
 * the outcome. The target on its way and the snapshot are separate records, and the order in which
 * they are written decides what an interrupted match resumes with.
 */
namespace Quarvel.Corvane;

/// <summary>A match against the computer. It is stored after every shot, so that it can be left and taken up again.</summary>
public partial class GSMSinglePlayer : GameStateMachine
{
    /// <summary>
    /// Set by the first ShowHud call, whether it comes from either player's turn or from Continue,
    /// so that later turns don't bring up the HUD again.
    /// </summary>
    bool isHudShown;

    public override void OnDestroy()
    {
        // Takes back the subscription made in Init. While it stands, the event holds on to this
        // object and would still call it after its end.
        RuleSet.On_RuleSetExtensionKeepDistanceChangedCompleted -= OnKeepDistanceChanged;
        base.OnDestroy();
    }

    public override void Init(GameSetup setup)
    {
        RuleSet.On_RuleSetExtensionKeepDistanceChangedCompleted += OnKeepDistanceChanged;
        // Fills in an opponent if the setup brings none, and does so before base.Init gets the
        // setup.
        setup.Player2Data ??= GetEnemy();
        base.Init(setup);
        if (Player1 is null || Player2 is null)
            return;
        InterfaceManager.ShowChatButton(false);
        // A stored match gets no new fleet and no AI here; both are dealt with in
        // OnAllInitializationsDone. Returning early also skips PrepareGameBeforeStart, whose
        // ForgetShot would erase the target that this match still has to fire at.
        if (setup.Snapshot is { } snapshot)
        {
            PrepareGameForContinue();
            Turn = snapshot.Turn;
            return;
        }
        Player2.Ai = setup.GetAI();
        Player2.Ai?.Init(Player2);
        if (!TutorialManager.IsTutorialRunning)
            PlaceEnemyFleet();
        PrepareGameBeforeStart();
    }

    public static PlayerData GetEnemy() => TutorialManager.IsTutorialRunning ? new TutorialEnemy() : new DefaultEnemy();

    public override void PrepareGameBeforeStart()
    {
        // A target left from an earlier match would otherwise be found by StoredShot and fired in
        // the first turn of this one.
        ForgetShot();
        base.PrepareGameBeforeStart();
        InterfaceManager.SetActiveGrid(2);
        InterfaceManager.SetUnitsVisibilityOnGrid(2, false);
        InterfaceManager.SetUnitsVisibilityOnGrid(1, true);
        HideLandscapeViews();
        InterfaceManager.SetPlayerPlatesOffscreen();
    }

    public override void OnAllInitializationsDone()
    {
        var setup = GameSetup.Instance;
        InterfaceManager.SetUnitPlacingShadow(1, false);
        InterfaceManager.SetUnitPlacingShadow(2, false);
        // In a rematch the player's units stay without animations until OnButtonStart switches
        // them on after the fleet setup.
        InterfaceManager.SetUnitAnimations(1, !setup.IsRematch);
        InterfaceManager.SetUnitAnimations(2, true);
        if (setup.Snapshot is { } snapshot)
        {
            // Comes first because Continue checks both players for defeat and would judge a scene
            // that is not set up yet.
            snapshot.SetupScene();
            // The enemy's own record may be damaged; a match without a captain would be won at once.
            Player2!.Ai = Player2.PlayerData.GetAI() ?? DefaultEnemy.GetAIByDifficulty(setup.Difficulty);
            Player2.Ai?.Init(Player2);
            Continue(snapshot.GameState);
            InterfaceManager.ShowBackButton(true);
        }
        else
        {
            InterfaceManager.ShowCompleteHud(false);
            InterfaceManager.ShowOpponents(setup, () => StateManager.SetGameState(GameState.InitDone));
        }
        InterfaceManager.ShowFaceplate(false);
    }

    public override void HandleInitDone()
    {
        Turn = 0;
        // A rematch or the tutorial leads through the fleet setup; any other new match goes
        // straight to the player's turn.
        StateManager.SetGameState(
            GameSetup.Instance.IsRematch || TutorialManager.IsTutorialRunning ? GameState.PreparePlayer1FleetSetup : GameState.PreparePlayer1Turn);
    }

    public override void PreparePlayer1Turn()
    {
        base.PreparePlayer1Turn();
        InterfaceManager.SetActiveGrid(2);
        InterfaceManager.SetUnitsVisibilityOnGrid(2, false);
        InterfaceManager.SetUnitsVisibilityOnGrid(1, true);
        InterfaceManager.SetGameHud(1);
        if (!IsLandscape)
        {
            InterfaceManager.ShowPlayerPlate(1, true);
            InterfaceManager.SetSplitView(1);
        }
        StateManager.SetGameState(GameState.Player1Turn);
    }

    public override void PreparePlayer2Turn()
    {
        InterfaceManager.EnableShootingForGrid(2, false);
        InterfaceManager.SetUnitsVisibilityOnGrid(1, true);
        InterfaceManager.SetUnitsVisibilityOnGrid(2, false);
        // Landscape has both boards in view. Otherwise the view has to switch to grid 1, where the
        // computer's shots fall.
        if (!IsLandscape)
        {
            InterfaceManager.SetActiveGrid(1);
            InterfaceManager.ShowPlayerPlate(2, true);
            InterfaceManager.SetGameHud(2);
            InterfaceManager.SetSplitView(2);
        }
        StateManager.SetGameState(GameState.Player2Turn);
    }

    public override void HandlePlayer1Turn()
    {
        ShowHud();
        ShowTurnOf(Player1!);
        LetPlay(Player1!);
        TutorialManager.OnStateManagerHandlePlayer1();
        InterfaceManager.EnableShootingForGrid(2, true);
        StoreTurn();
        SoundManager.PlayYourTurnAlarm(Player1!);
        // Fires the target of an interrupted shot without asking the player. It comes last, so
        // that the turn is set up and stored before the shot changes anything.
        if (StoredShot(Player1!) is { } tile)
            StateManager.OnCurrentPlayerShotsAtTile(tile);
    }

    public override void HandlePlayer2Turn()
    {
        ShowHud();
        ShowTurnOf(Player2!);
        LetPlay(Player2!);
        StoreTurn();
        SoundManager.PlayYourTurnAlarm(Player2!);
        LetAIShoot();
    }

    public override void HandleGameOver()
    {
        // The match is stored with its last shot, so that it would come to this end again.
        Store.Follow();
        // One step on the disk: a match that was counted is no longer there to be continued, nor the other way round.
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            base.HandleGameOver();
            DeleteSnapshot();
        });
        // The result screen waits until the outcome is on the disk.
        Store.WhenStored(HandleResultScreen);
    }

    public override RuleSetResult OnShotAtTile(Tile targetTile)
    {
        var result = base.OnShotAtTile(targetTile);
        // Shots of a salvo are not stored one by one; HandlePostSimultaneousPhase stores the match
        // after them.
        if (RuleSet.IsSimultaneousPlay())
            return result;
        var isPlayer1 = ReferenceEquals(StateManager.CurrentPlayer, Player1);
        // Stays null while the same player shoots on. Otherwise it names the coming state, because
        // SetGameState gets a delay and the snapshot below is taken before the change.
        var next = default(GameState?);
        switch (result)
        {
            case RuleSetResult.ProceedToNextPlayer:
                next = TurnAfter(StateManager.CurrentPlayer!);
                if (isPlayer1)
                    InterfaceManager.EnableShootingForGrid(2, false);
                if (!IsLandscape)
                    InterfaceManager.ShowPlayerPlate(isPlayer1 ? 1 : 2, false);
                StateManager.SetGameState(next.Value, TimeWaitUntilPlayerSwap);
                break;
            // Just the computer needs a push for another shot. The player's grid stays enabled, so
            // he fires when he likes.
            case RuleSetResult.CurrentPlayerGetsAnotherShot when !isPlayer1:
                After(UnitGotDestroyed ? BattleUnit.DurationPastPlayerDestroyedUnit : 0, LetAIShoot);
                break;
            case RuleSetResult.GameOver:
                next = GameState.GameOver;
                if (isPlayer1)
                    InterfaceManager.EnableShootingForGrid(2, false);
                StateManager.SetGameState(GameState.GameOver, TimeWaitUntilGameOver);
                break;
        }
        // The outcome goes into the snapshot before the target is forgotten. In the reverse order
        // there would be a moment at which neither record knew of the shot.
        SaveSnapshot(next);
        ForgetShot();
        TutorialManager.OnStateManagerShotAtTile(targetTile);
        if (isPlayer1 && UnitGotDestroyed)
            TutorialManager.OnOpponentShipDestroyed();
        return result;
    }

    /// <summary>Both salvos are ready once the player's targets are marked.</summary>
    public override void OnButtonFire()
    {
        InterfaceManager.ShowFireButton(false);
        // The computer's salvo is chosen before the phase changes, and the turn is stored after
        // both steps. GetMaxShots gives the number of targets.
        RuleSet.SetOpponentTargetTiles(Player2!.Ai!.GetTargetTiles(RuleSet.GetMaxShots(Player2)));
        StateManager.SetGameState(GameState.PreSimultaneousPhase);
        StoreTurn();
    }

    public override void HandlePostSimultaneousPhase()
    {
        // Stored under the coming turn, so that a continued match starts the next round instead of
        // repeating the salvos.
        SaveSnapshot(GameState.PreparePlayer1Turn);
        Store.Follow();
        base.HandlePostSimultaneousPhase();
    }

    /// <summary>The match stays stored and can be continued, unless it would only fail again.</summary>
    public override void OnAbortGame()
    {
        base.OnAbortGame();
        if (AbortReason == AbortReason.SystemError)
            SetSnapshotAside("its fleets break the rules");
        GameSetup.LoadStartScene();
    }

    void LetAIShoot()
    {
        // A stored target goes before a new choice, so an interrupted shot falls on the same tile.
        // If there is neither, the match ends instead of waiting for a shot that can't come.
        if ((StoredShot(Player2!) ?? Player2!.Ai?.GetTargetTile()) is not { } tile)
        {
            Host.Current.Log.Error("The computer finds no tile to shoot at.");
            StateManager.SetGameState(GameState.GameOver);
            return;
        }
        // Stored before the reticle sets off, so that leaving during its movement doesn't change
        // the target.
        StoreShot(tile);
        InterfaceManager.AttachReticle(1);
        InterfaceManager.MoveReticle(tile, () => StateManager.OnCurrentPlayerShotsAtTile(tile));
    }

    void ShowHud()
    {
        if (isHudShown)
            return;
        isHudShown = true;
        InterfaceManager.ShowCompleteHud(true);
        if (IsLandscape)
            InterfaceManager.ShowOpponentView(true);
    }

    void ShowTurnOf(Player player)
    {
        if (IsLandscape)
        {
            InterfaceManager.ShowPlayerPlate(player.PlayerId, true);
            // The reticle belongs on the other board: 3 - 1 = 2 for the player, 3 - 2 = 1 for the
            // computer.
            InterfaceManager.AttachReticle(3 - player.PlayerId);
            InterfaceManager.SetBackgroundColor(player);
        }
        InterfaceManager.SetVignette(player);
    }
}
