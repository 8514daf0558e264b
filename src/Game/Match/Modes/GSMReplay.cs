/*
 * Drives a recorded match through turn states, with the targets coming from Replay instead of from
 * a player. Prepare sets up the boards and moves on to the turn; Play then starts the shooting. In
 * ordinary rules LetReplayShoot fires one shot and OnShotAtTile decides whether it is called again
 * or the turn changes; in simultaneous play MarkNextTile works through a whole salvo. Each step
 * starts from the reticle's callback, so the next shot waits for the last one. Init has to set
 * Replay before any turn is played.
 */
namespace Quarvel.Corvane;

/// <summary>Plays a recorded match again, every shot with all its effects. Nothing of it counts.</summary>
public class GSMReplay : GameStateMachine
{
    /// <summary>
    /// Targets of the current salvo that are still to be marked. Play fills it for each
    /// simultaneous turn, and MarkNextTile takes tiles from the front until it is empty.
    /// </summary>
    List<Tile> markTiles = [];

    public override void Init(GameSetup setup)
    {
        base.Init(setup);
        // Without both players there are no two grids to hand to the replay, so nothing below may
        // run.
        if (Player1 is null || Player2 is null)
            return;
        Replay = setup.Replay;
        Replay!.Init(Player1.Grid, Player2.Grid);
        InterfaceManager.ShowChatButton(false);
        PrepareGameBeforeStart();
    }

    public override void PrepareGameBeforeStart()
    {
        base.PrepareGameBeforeStart();
        InterfaceManager.SetActiveGrid(2);
        HideBothFleets();
        HideLandscapeViews();
        InterfaceManager.SetPlayerPlatesOffscreen();
    }

    public override void OnAllInitializationsDone()
    {
        foreach (var number in new[] { 1, 2 })
        {
            InterfaceManager.SetUnitPlacingShadow(number, false);
            InterfaceManager.SetUnitAnimations(number, true);
        }
        InterfaceManager.ShowCompleteHud(false);
        InterfaceManager.ShowOpponents(GameSetup.Instance, () => StateManager.SetGameState(GameState.InitDone));
        InterfaceManager.ShowFaceplate(false);
    }

    public override void HandleInitDone()
    {
        // PreparePlayer1Turn raises this to 1 before the first shot, and Play relies on that 1 to
        // bring up the HUD.
        Turn = 0;
        StateManager.SetGameState(GameState.PreparePlayer1Turn);
    }

    public override void PreparePlayer1Turn()
    {
        // Counts rounds rather than turns: player 2 plays under the number that player 1's
        // preparation has set.
        Turn++;
        Prepare(Player1!);
    }

    public override void PreparePlayer2Turn() => Prepare(Player2!);
    public override void HandlePlayer1Turn() => Play(Player1!);
    public override void HandlePlayer2Turn() => Play(Player2!);

    public override void HandleGameOver()
    {
        Constants.LogDebug("Replay finished!");
        InterfaceManager.ShowReplayEnd(GameSetup.LoadStartScene);
    }

    public override RuleSetResult OnShotAtTile(Tile targetTile)
    {
        var result = base.OnShotAtTile(targetTile);
        // A salvo's shots must not change the state one by one, so the result goes back without a
        // follow-up here.
        if (RuleSet.IsSimultaneousPlay())
            return result;
        var shooter = StateManager.CurrentPlayer!;
        switch (result)
        {
            case RuleSetResult.ProceedToNextPlayer:
                if (!IsLandscape)
                    InterfaceManager.ShowPlayerPlate(shooter.PlayerId, false);
                StateManager.SetGameState(TurnAfter(shooter), TimeWaitUntilPlayerSwap);
                break;
            case RuleSetResult.CurrentPlayerGetsAnotherShot:
                // The same shooter goes on. The next shot waits for
                // DurationPastPlayerDestroyedUnit if a unit was destroyed, and has a delay of 0
                // otherwise.
                After(UnitGotDestroyed ? BattleUnit.DurationPastPlayerDestroyedUnit : 0, LetReplayShoot);
                break;
            case RuleSetResult.GameOver:
                StateManager.SetGameState(GameState.GameOver, TimeWaitUntilGameOver);
                break;
        }
        return result;
    }

    /// <summary>Nothing was played, so nothing is counted.</summary>
    public override void OnAbortGame() => GameSetup.LoadStartScene();

    void Prepare(Player player)
    {
        InterfaceManager.EnableShootingForGrid(2, false);
        // 3 minus the shooter's number gives the board he shoots at: 3 - 1 = 2 for player 1, 3 - 2
        // = 1 for player 2.
        InterfaceManager.SetActiveGrid(3 - player.PlayerId);
        HideBothFleets();
        if (!IsLandscape)
        {
            InterfaceManager.ShowPlayerPlate(player.PlayerId, true);
            InterfaceManager.SetSplitView(player.PlayerId);
        }
        InterfaceManager.SetGameHud(player.PlayerId);
        StateManager.SetGameState(player.PlayerId == 1 ? GameState.Player1Turn : GameState.Player2Turn);
    }

    void Play(Player player)
    {
        if (Turn == 1 && player.PlayerId == 1)
        {
            InterfaceManager.ShowCompleteHud(true);
            if (IsLandscape)
                InterfaceManager.ShowOpponentView(true);
        }
        InterfaceManager.AttachReticle(3 - player.PlayerId);
        LetPlay(player);
        if (IsLandscape)
        {
            InterfaceManager.ShowPlayerPlate(player.PlayerId, true);
            InterfaceManager.SetBackgroundColor(player);
            InterfaceManager.SetVignette(player);
        }
        if (RuleSet.IsSimultaneousPlay())
        {
            markTiles = Replay!.GetNextShots();
            MarkNextTile();
        }
        else
            LetReplayShoot();
    }

    void LetReplayShoot()
    {
        // A match that was given up ends with its last shot.
        if (Replay!.GetNextShot() is { } tile)
            InterfaceManager.MoveReticle(tile, () => OnShotAtTile(tile));
        else
            StateManager.SetGameState(GameState.GameOver, TimeWaitUntilGameOver);
    }

    void MarkNextTile()
    {
        // An empty list ends the marking, at once if the salvo had no shots. After player 1 comes
        // player 2's preparation; after player 2 both salvos are known and PreSimultaneousPhase
        // follows.
        if (markTiles.Count == 0)
        {
            var isPlayer1 = StateManager.CurrentPlayer!.PlayerId == 1;
            if (isPlayer1)
                InterfaceManager.ShowPlayerPlate(1, false);
            StateManager.SetGameState(isPlayer1 ? GameState.PreparePlayer2Turn : GameState.PreSimultaneousPhase, TimeWaitUntilPlayerSwap);
            return;
        }
        var tile = markTiles[0];
        // Removed before the reticle moves, so that the call from the callback finds the next
        // tile. Three tiles make four calls, the last of which changes the state.
        markTiles.RemoveAt(0);
        InterfaceManager.MoveReticle(tile, () =>
        {
            OnMarkTile(tile);
            MarkNextTile();
        });
    }

    void HideBothFleets()
    {
        InterfaceManager.SetUnitsVisibilityOnGrid(1, false);
        InterfaceManager.SetUnitsVisibilityOnGrid(2, false);
    }
}
