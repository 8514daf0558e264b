/*
 * Runs the match by polling a state. SetGameState only writes CurrentGameState, and Tick compares
 * it with the last state handed over and calls the matching handler of the GameStateMachine. The
 * handlers set the next state in turn, so control goes round between this component and the mode.
 * Init must have created the machine first; until then states wait and forwarded input is dropped.
 * Buttons, touches and network messages are passed straight to the machine without waiting for a
 * tick. One living instance is shared through a static field, which Created claims and Destroyed
 * releases.
 */
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// The match's conductor. It hands each new state once to the state machine, on the physics tick, and is the only door through which
/// input reaches the match.
/// </summary>
public sealed class GameStateManager : Component
{
    /// <summary>
    /// Set by Created or by the search in Instance, and read through Alive() because the object can
    /// be destroyed while the field still points to it.
    /// </summary>
    static GameStateManager? instance;
    /// <summary>
    /// The state that Tick handed over last. It starts equal to CurrentGameState, so the enum's
    /// default value gets no handler call at the start.
    /// </summary>
    GameState previousGameState;

    /// <summary>
    /// Raised from Tick after the machine's own handler, so listeners find a new round already
    /// counted in Turn. Being static, the event outlives the manager and holds its listeners until
    /// they unsubscribe.
    /// </summary>
    public static event Action? OnPlayer1PreparedTurn;
    public static event Action? OnPlayer2PreparedTurn;

    public GameState CurrentGameState { get; private set; }

    /// <summary>The player whose shots are being resolved.</summary>
    public Player? CurrentPlayer { get; set; }

    /// <summary>Whether the match has yet to hear of its state: until the next tick its screens still tell of the last one.</summary>
    public bool IsBetweenStates => CurrentGameState != previousGameState;
    public GameStateMachine? GameStateMachine { get; private set; }

    /// <summary>
    /// Unlike Instance, asking this creates nothing, so it suits code that may run while no match
    /// exists.
    /// </summary>
    public static bool IsAvailable => instance.Alive() is not null;
    /// <summary>
    /// Tries the living instance, then one already standing in the scene, and only then makes a new
    /// object, whose Created fills the field.
    /// </summary>
    public static GameStateManager Instance =>
        instance.Alive() ?? (instance = Host.Current.Scenes.Find<GameStateManager>())
        ?? new SceneObject(nameof(GameStateManager)).Add<GameStateManager>();

    public int Turn => GameStateMachine?.Turn ?? 0;
    /// <summary>
    /// Also true while nobody has been made the shooter, since a null CurrentPlayer does not match
    /// the pattern.
    /// </summary>
    public bool IsOpponentsTurn => CurrentPlayer is not { IsMe: true };
    public bool IsOpponentAI => Player.MyPlayer?.Opponent?.Ai is not null;
    public bool IsSimultaneousPhase => GameStateMachine is { IsSimultaneousPhase: true };
    /// <summary>
    /// Without rules it reads -1, which keeps "no match" apart from 0 shots left, and a write is
    /// ignored.
    /// </summary>
    public int CurrentRemainingShots { get => Rules?.GetRemainingShots() ?? -1; set => Rules?.SetRemainingShots(value); }

    /// <summary>While a salvo falls, and once the match is decided, nobody leaves it any more.</summary>
    public bool IsLeavingAllowed => GameStateMachine is not ({ IsGameOver: true } or DeviceMatch { IsEndComing: true }) && CurrentGameState is not
        (GameState.PreSimultaneousPhase or GameState.ProcessSimultaneousPhase or GameState.PostSimultaneousPhase);
    public int MaxShots => Rules?.GetMaxShots() ?? -1;
    public RunningGameStats? RunningStats => GameStateMachine?.RunningStats;

    /// <summary>
    /// Compares states by their position in GameState, so moving or inserting a member there
    /// changes the answer. In turn play the span runs from PreparePlayer1Turn to Player2Turn; with
    /// simultaneous fire it is everything after WaitingForOpponentsData except GameOver.
    /// </summary>
    public static bool IsRunningGame => instance.Alive() is { } manager && (RuleSet.IsSimultaneous
        ? manager.CurrentGameState > GameState.WaitingForOpponentsData && manager.CurrentGameState != GameState.GameOver
        : manager.CurrentGameState is >= GameState.PreparePlayer1Turn and <= GameState.Player2Turn);

    /// <summary>Begins the match; false when it has no mode that exists.</summary>
    public bool Init(GameSetup setup)
    {
        // The machine is stored before its Init runs, so calls that come back through this manager
        // during Init already reach it. The result tells only that a machine exists: a match
        // refused within Init still gives true.
        GameStateMachine = setup.GetGameStateMachine();
        GameStateMachine?.Init(setup);
        return GameStateMachine is not null;
    }

    /// <summary>Sets a state, at once or after seconds of game time. A later change does not call an earlier delayed one back.</summary>
    public void SetGameState(GameState state, float delay = 0)
    {
        // Even without a delay the handler does not run here but in the next Tick. Two changes
        // between ticks therefore leave only the second one handled, and setting the present state
        // again triggers nothing.
        if (delay <= 0)
            CurrentGameState = state;
        else
            After(delay, () => CurrentGameState = state);
    }

    protected override void Created()
    {
        // A second manager withdraws before it claims the field or subscribes, so the running
        // match keeps its conductor and each minimising is counted once.
        if (instance.Alive() is { } other && !ReferenceEquals(other, this))
        {
            Host.Current.Log.Warning("Destroying redundant instance of GameStateManager");
            Owner.Destroy();
            return;
        }
        instance = this;
        Host.Current.MinimisedChanged += CountBackground;
    }

    protected override void Destroyed()
    {
        Host.Current.MinimisedChanged -= CountBackground;
        // A redundant instance also ends here. Without this check its end would shut down the
        // match of the one in use.
        if (!ReferenceEquals(instance, this))
            return;
        // Lets the machine leave the static events to which it subscribed in Init; otherwise they
        // would go on holding and calling a finished match.
        GameStateMachine?.OnDestroy();
        instance = null;
    }

    protected override void Tick()
    {
        // With no machine the state is not marked as handled, so one set early is delivered as
        // soon as a machine exists.
        if (CurrentGameState == previousGameState || GameStateMachine is not { } machine)
            return;
        // Must come before the switch. A handler may set the next state itself, as when InitDone
        // leads to PreparePlayer1FleetSetup; recording afterwards would mark that new state as
        // handled and the match would stand still.
        previousGameState = CurrentGameState;
        Constants.LogDebug($"[Current Game State Manager] Current GSM State:{CurrentGameState}");
        // States without a case, such as Stop, are recorded and logged but call nothing.
        switch (CurrentGameState)
        {
            case GameState.InitDone:
                machine.HandleInitDone();
                break;
            case GameState.PreparePlayer1FleetSetup:
                machine.PreparePlayer1FleetSetup();
                break;
            case GameState.PreparePlayer2FleetSetup:
                machine.PreparePlayer2FleetSetup();
                break;
            case GameState.Player1FleetSetup:
                machine.HandlePlayer1FleetSetup();
                break;
            case GameState.Player2FleetSetup:
                machine.HandlePlayer2FleetSetup();
                break;
            case GameState.WaitingForOpponentsFleetSetup:
                machine.HandleWaitingForOpponentsFleetSetup();
                break;
            case GameState.TransferPlayer1Data:
                machine.HandlePlayer1TransferData();
                break;
            case GameState.TransferPlayer2Data:
                machine.HandlePlayer2TransferData();
                break;
            case GameState.PreparePlayer1Turn:
                machine.PreparePlayer1Turn();
                OnPlayer1PreparedTurn?.Invoke();
                break;
            case GameState.PreparePlayer2Turn:
                machine.PreparePlayer2Turn();
                OnPlayer2PreparedTurn?.Invoke();
                break;
            case GameState.Player1Turn:
                machine.HandlePlayer1Turn();
                break;
            case GameState.Player2Turn:
                machine.HandlePlayer2Turn();
                break;
            case GameState.GameOver:
                machine.HandleGameOver();
                break;
            case GameState.PreSimultaneousPhase:
                machine.HandlePreSimultaneousPhase();
                break;
            case GameState.ProcessSimultaneousPhase:
                machine.HandleProcessSimultaneousPhase();
                break;
            case GameState.PostSimultaneousPhase:
                machine.HandlePostSimultaneousPhase();
                break;
        }
    }

    public void OnSetupButtonStartPressed() => GameStateMachine?.OnButtonStart();
    public void OnSetupButtonAutoPressed() => GameStateMachine?.OnButtonAuto();
    public void OnFireButtonPressed() => GameStateMachine?.OnButtonFire();

    /// <summary>A touch on the opponent's board: it fires, or marks a target where both sides fire together.</summary>
    public void OnCurrentPlayerShotsAtTile(Tile tile)
    {
        // Only Stop is turned away here; whether a tile may be shot at in another state is left to
        // the machine.
        if (GameStateMachine is not { } machine || CurrentGameState == GameState.Stop)
            return;
        if (!RuleSet.IsSimultaneous)
        {
            machine.Fire(tile);
            return;
        }
        machine.OnMarkTile(tile);
        // Marks gather over a phase, so the running stats are saved after each one.
        machine.RunningStats.Save();
    }

    public void OnGameOverContinue() => GameStateMachine?.OnGameOverContinue();
    public void OnGameOverRematch() => GameStateMachine?.OnGameOverRematch();

    public void OnAbortGame() => GameStateMachine?.OnAbortGame();
    public void OnOpponentDisconnectsAIOvertakes() => GameStateMachine?.OnOpponentDisconnectsAIOvertakes();
    public void OnOpponentReconnectsOpponentOvertakesAI() => GameStateMachine?.OnOpponentReconnectsOpponentOvertakesAI();
    public void OnOpponentSurrendered() => GameStateMachine?.OnOpponentSurrendered();

    public void OnDisconnect()
    {
        // Done here for all modes, because the base OnDisconnect is empty and an override need not
        // think of the timer.
        GameStateMachine?.KillTimeoutTimer();
        GameStateMachine?.OnDisconnect();
    }

    public void RPC_OnReceivedRules(Record dictionary) => GameStateMachine?.Network_OnReceivedRules(dictionary);
    public void RPC_OnOpponentFinishedFleetSetup(FleetSetup fleetSetup) => GameStateMachine?.Network_OnReceivedOpponentsFleetSetup(fleetSetup);
    public void RPC_OnOpponentSentLoot(List<Loot> loot) => GameStateMachine?.Network_OnReceivedOpponentsLoot(loot);
    public void RPC_OnOpponentRequestedResendFleetSetup() => GameStateMachine?.Network_OnOpponentRequestedResendFleetSetup();
    public void RPC_OnOpponentRequestedResendLoot() => GameStateMachine?.Network_OnOpponentRequestedResendLoot();
    public void RPC_OpponentShotOnPosition(Vector2 position, int index) => GameStateMachine?.Network_OnReceivedOpponentsShot(position, index);
    public void RPC_OpponentSentShots(List<Vector2> positions) => GameStateMachine?.Network_OnReceivedOpponentsShots(positions);
    public void RPC_OnReceivedGameSetupData(Record dictionary) => GameStateMachine?.Network_OnReceivedGameSetupData(dictionary);
    public void RPC_OnReceivedReceiptConfirmation(string text) => GameStateMachine?.Network_OnReceivedReceiptConfirmation(text);
    public void SetCustomCallback(int index, Action action) => GameStateMachine?.SetCustomCallback(index, action);

    /// <summary>A match that was refused has none.</summary>
    RuleSet? Rules => GameStateMachine?.RuleSet;

    void CountBackground(bool isMinimised)
    {
        // Counts only the way into the background, not the return, so leaving and coming back once
        // adds 1.
        if (isMinimised && GameStateMachine is { } machine)
            machine.CountEnteredBackground++;
    }
}
