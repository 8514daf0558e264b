/*
 * Stands in for the screen of a match: it keeps the little state that matters, answers callbacks
 * and ignores pure display calls. The state machine opens a board for fire through
 * EnableShootingForGrid, and Tick then lets the shooter's captain fire at it through
 * GameStateManager. Fleets are placed at random as soon as placing is enabled. Two countdown
 * timers serve the waiting panel and the turn. Without MakeCaptain nothing is placed or shot from
 * here, though the callbacks and timers still work.
 */
namespace Quarvel.Corvane;

/// <summary>
/// The match without a picture: every question is answered at once, and where a person would place or shoot, a captain does. With it
/// a whole match runs in a test or a measurement.
/// </summary>
public sealed class SilentMatchInterface : Component, IMatchInterface
{
    /// <summary>
    /// Indexed by grid number, 1 or 2, which leaves entry 0 unused.
    /// </summary>
    readonly Grid?[] boards = new Grid?[3];
    /// <summary>
    /// The grid that may be shot at, or 0 when none may; Tick does nothing while it is 0.
    /// </summary>
    int boardUnderFire;
    bool isFireButtonShown;
    readonly CountdownTimer wait = new();
    /// <summary>
    /// Separate from the wait timer, so opening or closing the waiting panel leaves the turn's
    /// countdown alone.
    /// </summary>
    readonly CountdownTimer turn = new();
    (int Seconds, Action Completed) waitLimit;

    /// <summary>Plays for the people at the screen; without one the match waits for its shots.</summary>
    public Func<AI>? MakeCaptain { get; set; }
    public int BoardSize { get; init; } = 10;

    /// <summary>Seconds from shot to shot of the opponent, as with a picture.</summary>
    public float ReticleTakes { get; set; }

    public Player? Player1 { get; set; }
    public Player? Player2 { get; set; }
    public Grid GridPlayer1 => Board(1);
    public Grid GridPlayer2 => Board(2);

    /// <summary>Set once the match has come to its results.</summary>
    public bool AreResultsShown { get; private set; }
    public int HotseatWinner { get; private set; }
    public bool IsReplayOver { get; private set; }
    public string? ShownError { get; private set; }

    /// <summary>Whom the banner names.</summary>
    public Player? NamedShooter { get; private set; }

    public void EnableShipPlacing(int gridNumber, bool enable)
    {
        // Without a captain the fleet and the start have to come from the caller.
        if (!enable || MakeCaptain is null)
            return;
        Board(gridNumber).PlaceFleetRandom();
        // The start is scheduled through After and not pressed here, where it would run inside the
        // very call that enables placing.
        After(0, static () => GameStateManager.Instance.OnSetupButtonStartPressed());
    }

    public void EnableShootingForGrid(int gridNumber, bool enable)
    {
        if (enable)
            boardUnderFire = gridNumber;
        else if (boardUnderFire == gridNumber)
            boardUnderFire = 0;
    }

    public void ShowShooter(Player? player) => NamedShooter = player;
    /// <summary>
    /// Only remembered; Tick reads it to decide whether a salvo may be fired.
    /// </summary>
    public void ShowFireButton(bool show) => isFireButtonShown = show;

    public void MoveReticle(Tile target, Action arrived)
    {
        // Without a delay the callback runs before this method returns, so the caller must be
        // ready for the shot by then.
        if (ReticleTakes > 0)
            After(ReticleTakes, arrived);
        else
            arrived();
    }

    /// <summary>
    /// The callbacks of this and the next two methods also run inside the call. Whatever the caller
    /// does after such a call happens after the continuation.
    /// </summary>
    public void ShowOpponents(GameSetup setup, Action finished) => finished();
    public void HideFleetSetup(Action? hidden = null) => hidden?.Invoke();
    public void ShowPlayerTurn(int turn, int playerNumber, Action continued) => continued();
    public void ShowHotseatResult(int turn, int winner) => (AreResultsShown, HotseatWinner) = (true, winner);
    public void ShowResults() => AreResultsShown = true;
    /// <summary>
    /// Nobody closes the screen here, so the callback is dropped and the caller learns of the end
    /// through the flag. ShowError does the same with its text.
    /// </summary>
    public void ShowReplayEnd(Action closed) => IsReplayOver = true;

    public void ShowError(string text, Action closed) => ShownError = text;

    /// <summary>
    /// From here on, calls that only change the picture do nothing, as no later step depends on
    /// them.
    /// </summary>
    public void SetActiveGrid(int gridNumber) { }
    public void ResetUnitsVisualState() { }
    public void SetUnitsVisibilityOnGrid(int gridNumber, bool visible) { }
    public void SetUnitPlacingShadow(int playerNumber, bool visible) { }
    public void SetUnitAnimations(int playerNumber, bool visible) { }
    public void SetBoardForFleetSetup(int gridNumber, bool isSetup) { }
    public void InitHud(GameStateMachine machine) { }
    public void ShowCompleteHud(bool show) { }
    public void SetGameHud(int playerNumber) { }
    public void SetHudVisible(bool visible) { }
    public void HandleAmmoInterfaceAvailability() { }
    public void SetAmmoDisplay(int currentAmmo, int maxAmmo) { }
    public void SetScore(float score) { }
    public void SetDamageModelDestroyed(BattleUnit unit) { }
    public void SetSplitView(int playerNumber) { }
    public void SetBackgroundColor(Player player) { }
    public void SetVignette(Player? player) { }
    public void ShowBackButton(bool show) { }
    public void ShowSideButtons(bool show) { }
    public void ShowChatButton(bool show) { }
    public void DisableSplitView() { }
    public void ShowOpponentView(bool show) { }
    public void SetPlayerPlatesOffscreen() { }
    public void ShowPlayerPlate(int playerNumber, bool show) { }
    public void SwitchPlayerPlatesPosition() { }
    public void ShowSubstitute(int playerNumber, bool plays) { }
    public void ShowSalvoView(bool show) { }
    public bool IsLandscape => BaseRotationHandler.IsLandscape;
    public bool IsAiming => false;
    public void AttachReticle(int gridNumber) { }
    public void ShowNewestShots(int gridNumber) { }
    public void ShowFind(Player finder, Tile tile) { }
    public void ShowFleetSetup(int playerNumber) { }
    public void ShowPleaseWait(bool show) { }
    /// <summary>
    /// Starts nothing yet. The limit counts from the next ShowWaitingPanel(true), so it has to be
    /// set before the panel is shown.
    /// </summary>
    public void SetWaitingPanelCountdown(int seconds, Action completed) => waitLimit = (seconds, completed);

    public void ShowWaitingPanel(bool show, string? message = null)
    {
        // Stopped for hiding and showing alike, so an earlier limit cannot run out during a later
        // wait.
        wait.StopCountdownTimer();
        // With no limit set the seconds are 0 and the panel waits without end.
        if (show && waitLimit is var (seconds, completed) && seconds > 0)
            wait.SetCountdown(seconds, completed);
        // A limit holds for one call only; hiding the panel also discards one that was not used.
        waitLimit = default;
    }

    public void SetCountDownTimer(int seconds, Action completed, int secondsBeforeEnd = -1, Action? warning = null) =>
        turn.SetCountdown(seconds, completed, secondsBeforeEnd, warning);

    public void StopCountDownTimer() => turn.StopCountdownTimer();
    public void PauseCountDownTimer() => turn.Pause();
    public void ResumeCountDownTimer() => turn.Resume();
    public void ShowFaceplate(bool show) { }

    protected override void Created()
    {
        // Makes this object the interface of the match.
        MatchInterface.Use(this);
        // The timers are attached to the same owner as this component.
        Owner.Add(wait);
        Owner.Add(turn);
    }

    protected override void Tick()
    {
        var manager = GameStateManager.Instance;
        // Shoots only in a player's turn and only at the other side's board. The check of PlayerId
        // keeps a shooter from firing at his own grid when the open board and the current player
        // do not match.
        if (boardUnderFire == 0 || MakeCaptain is null || manager.CurrentPlayer is not { } shooter || shooter.PlayerId == boardUnderFire ||
            manager.CurrentGameState is not (GameState.Player1Turn or GameState.Player2Turn))
            return;
        // Made at the first shot and kept on the player, so the captain retains what he knows
        // between turns. A player who already has an Ai keeps it.
        if (shooter.Ai is null)
            (shooter.Ai = MakeCaptain()).Init(shooter);
        if (!RuleSet.IsSimultaneous)
        {
            // One shot per tick at most, so that the answer to it is dealt with before the next.
            // With no target the tick passes and he is asked again.
            if (shooter.Ai.GetTargetTile() is { } tile)
                manager.OnCurrentPlayerShotsAtTile(tile);
            return;
        }
        // The number of shots is read once, before the first mark lowers it.
        foreach (var target in shooter.Ai.GetTargetTiles(manager.CurrentRemainingShots))
            manager.OnCurrentPlayerShotsAtTile(target);
        // He may know of fewer cells than he has shots, while a person has to mark one for each.
        var others = shooter.Opponent!.Grid.Tiles.Where(static tile => tile.IsPlain() && !tile.IsTarget());
        // The remaining shots are read anew: with 5 shots and 3 targets named above, 2 are filled
        // up here. ToList fixes the choice before the marks change what the filter tests.
        foreach (var target in others.Take(manager.CurrentRemainingShots).ToList())
            manager.OnCurrentPlayerShotsAtTile(target);
        // Fires in the same tick, but only if the marks above, or an earlier call, have brought up
        // the button.
        if (isFireButtonShown)
            manager.OnFireButtonPressed();
    }

    /// <summary>
    /// Creates a board on first demand and returns the same one from then on, so whoever asks
    /// first, the match or a test, both see one grid.
    /// </summary>
    Grid Board(int number) => boards[number] ??= Grid.Create(Owner, number, BoardSize);
}
