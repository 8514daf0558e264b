namespace Quarvel.Corvane;

public abstract partial class GameStateMachine
{
    const float PauseBetweenSides = 1;
    Action? onSimultaneousPhaseCompleted;
    bool isGameOver;

    public bool IsSimultaneousPhase => onSimultaneousPhaseCompleted is not null;

    /// <summary>The last shot has fallen, whether the results show already or not.</summary>
    public bool IsGameOver => isGameOver || StateManager.CurrentGameState == GameState.GameOver;

    /// <summary>In a replay the first player stands where the person at this screen would.</summary>
    int LocalNumber => IsReplay || Player1!.IsMe ? 1 : 2;

    public virtual void HandlePreSimultaneousPhase()
    {
        InterfaceManager.EnableShootingForGrid(3 - LocalNumber, false);
        if (!OpponentSurrendered)
        {
            foreach (var tile in RuleSet.GetOpponentTargetTiles().Concat(RuleSet.GetPlayerTargetTiles()).Where(static tile => !tile.IsTarget()))
                GridMarker.SetTargetMarker(tile, animate: true, statisticsRelated: true);
        }
        ShowSalvo(true);
        StateManager.SetGameState(GameState.ProcessSimultaneousPhase, 0.5f);
    }

    public virtual void HandleProcessSimultaneousPhase() =>
        StartSimultaneousPhase(() => StateManager.SetGameState(GameState.PostSimultaneousPhase));

    public virtual void HandlePostSimultaneousPhase()
    {
        InterfaceManager.ShowShooter(null);
        if (isGameOver)
        {
            StateManager.SetGameState(GameState.GameOver, TimeWaitUntilPlayerSwap);
            return;
        }
        ShowSalvo(false);
        StateManager.SetGameState(LocalNumber == 1 ? GameState.PreparePlayer1Turn : GameState.PreparePlayer2Turn);
    }

    /// <summary>Fires both salvos, the opponent's first. All shots fall, also when a fleet is lost before the last one.</summary>
    public void StartSimultaneousPhase(Action completed)
    {
        onSimultaneousPhaseCompleted = completed;
        var opponentTargets = OpponentSurrendered ? [] : RuleSet.GetOpponentTargetTiles();
        FireSalvo(3 - LocalNumber, opponentTargets, opponentTargets.Count > 0 ? 0 : PauseBetweenSides, () =>
        {
            if (PlayerOf(LocalNumber).IsMe)
                RunningStats.CurrentHits = 0;
            FireSalvo(LocalNumber, RuleSet.GetPlayerTargetTiles(), PauseBetweenSides, () => After(PauseBetweenSides, () =>
            {
                onSimultaneousPhaseCompleted = null;
                completed();
            }));
        });
    }

    /// <summary>One shot of a salvo; the next one waits for a ship to go down.</summary>
    public virtual void OnSalvoShotAtTile(Tile tile, Action<RuleSetResult> completed)
    {
        var result = OnShotAtTile(tile);
        if (result == RuleSetResult.GameOver)
            completed(result);
        else
            After(UnitGotDestroyed ? BattleUnit.DurationPastPlayerDestroyedUnit : 0, () => completed(result));
    }

    /// <summary>The screen names the shooter first; his shots follow after a pause.</summary>
    void FireSalvo(int shooterNumber, List<Tile> targets, float pause, Action finished)
    {
        var shooter = PlayerOf(shooterNumber);
        LetPlay(shooter);
        PlayerOf(3 - shooterNumber).Grid.NewestShots.Clear();
        InterfaceManager.ShowNewestShots(3 - shooterNumber);
        InterfaceManager.AttachReticle(3 - shooterNumber);
        InterfaceManager.ShowShooter(shooter);
        if (pause > 0)
            After(pause, FireNext);
        else
            FireNext();

        void FireNext()
        {
            if (targets.Count == 0)
            {
                finished();
                return;
            }
            InterfaceManager.MoveReticle(targets[0], () => OnSalvoShotAtTile(targets[0], _ =>
            {
                targets.RemoveAt(0);
                FireNext();
            }));
        }
    }

    void ShowSalvo(bool show)
    {
        InterfaceManager.SetHudVisible(!show);
        InterfaceManager.ShowSideButtons(!show);
        InterfaceManager.ShowBackButton(!show);
        if (IsLandscape)
        {
            InterfaceManager.ShowOpponentView(!show);
            InterfaceManager.ShowPlayerPlate(3 - LocalNumber, !show);
        }
        // The last plate to show is the one that steps forward, and the next to play is the local player.
        InterfaceManager.ShowPlayerPlate(LocalNumber, IsLandscape && !show);
        InterfaceManager.ShowSalvoView(show);
    }
}
