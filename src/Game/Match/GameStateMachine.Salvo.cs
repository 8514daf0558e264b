namespace Quarvel.Corvane;

public abstract partial class GameStateMachine
{
    const float PauseBetweenSides = 1;
    Action? onSimultaneousPhaseCompleted;
    bool isGameOver;

    public bool IsSimultaneousPhase => onSimultaneousPhaseCompleted is not null;
    public bool IsGameOver => isGameOver || stateManager.currentGameState == GameState.GameOver;

    /// <summary>In a replay the first player stands where the person at this screen would.</summary>
    int LocalNumber => IsReplay || player1!.IsMe ? 1 : 2;

    public virtual void handlePreSimultaneousPhase()
    {
        interfaceManager.EnableShootingForGrid(3 - LocalNumber, false);
        if (!OpponentSurrendered)
        {
            foreach (var tile in ruleSet.GetOpponentTargetTiles().Where(static tile => !tile.IsTarget()))
                GridMarker.SetTargetMarker(tile, animate: true, statisticsRelated: true);
        }
        ShowSalvo(true);
        stateManager.SetGameState(GameState.ProcessSimultaneousPhase, 0.5f);
    }

    public virtual void handleProcessSimultaneousPhase() =>
        StartSimultaneousPhase(() => stateManager.SetGameState(GameState.PostSimultaneousPhase));

    public virtual void handlePostSimultaneousPhase()
    {
        interfaceManager.ShowShooter(null);
        if (isGameOver)
        {
            stateManager.SetGameState(GameState.GameOver, timeWaitUntilPlayerSwap);
            return;
        }
        ShowSalvo(false);
        stateManager.SetGameState(LocalNumber == 1 ? GameState.PreparePlayer1Turn : GameState.PreparePlayer2Turn);
    }

    /// <summary>Fires both salvos, the opponent's first. All shots fall, also when a fleet is lost before the last one.</summary>
    public void StartSimultaneousPhase(Action completed)
    {
        onSimultaneousPhaseCompleted = completed;
        var opponentTargets = OpponentSurrendered ? [] : ruleSet.GetOpponentTargetTiles();
        FireSalvo(3 - LocalNumber, opponentTargets, () => After(PauseBetweenSides, () =>
        {
            if (PlayerOf(LocalNumber).IsMe)
                runningStats.CurrentHits = 0;
            FireSalvo(LocalNumber, ruleSet.GetPlayerTargetTiles(), () => After(PauseBetweenSides, () =>
            {
                onSimultaneousPhaseCompleted = null;
                completed();
            }));
        }));
    }

    /// <summary>One shot of a salvo; the next one waits for a ship to go down.</summary>
    public virtual void OnSalvoShotAtTile(Tile tile, Action<RuleSetResult> completed)
    {
        var result = OnShotAtTile(tile);
        if (result == RuleSetResult.GameOver)
            completed(result);
        else
            After(unitGotDestroyed ? BattleUnit.DurationPastPlayerDestroyedUnit : 0, () => completed(result));
    }

    void FireSalvo(int shooterNumber, List<Tile> targets, Action finished)
    {
        var shooter = PlayerOf(shooterNumber);
        LetPlay(shooter);
        interfaceManager.AttachReticle(3 - shooterNumber);
        interfaceManager.ShowShooter(shooter);
        FireNext();

        void FireNext()
        {
            if (targets.Count == 0)
            {
                finished();
                return;
            }
            interfaceManager.MoveReticle(targets[0], () => OnSalvoShotAtTile(targets[0], result =>
            {
                isGameOver |= result == RuleSetResult.GameOver;
                targets.RemoveAt(0);
                FireNext();
            }));
        }
    }

    void ShowSalvo(bool show)
    {
        interfaceManager.ShowPlayerPlate(LocalNumber, IsLandscape && !show);
        interfaceManager.SetHudVisible(!show);
        interfaceManager.ShowSideButtons(!show);
        interfaceManager.ShowBackButton(!show);
        if (IsLandscape)
        {
            interfaceManager.ShowOpponentView(!show);
            interfaceManager.ShowPlayerPlate(3 - LocalNumber, !show);
        }
        interfaceManager.ShowSalvoView(show);
    }
}
