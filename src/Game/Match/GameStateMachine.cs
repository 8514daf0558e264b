using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// The logic of one match. Each mode derives from it and replaces its state handlers; their names, order and base behaviour are what
/// the modes build on.
/// </summary>
public abstract partial class GameStateMachine
{
    int unitInitsDone;
    int unitsExpected;

    /// <summary>The rules that decide who shoots next.</summary>
    public RuleSet RuleSet { get; private set; } = null!;
    public RunningGameStats RunningStats { get; } = new();
    public FleetSetupType FleetSetupType { get; protected set; }
    public Player? Player1 { get; private set; }
    public Player? Player2 { get; private set; }
    public GameStateManager StateManager { get; private set; } = null!;
    public IMatchInterface InterfaceManager { get; private set; } = null!;

    /// <summary>Whether the next round was begun before the match was left.</summary>
    protected bool ContinuesRound { get; set; }

    /// <summary>The round; 0 before the first one.</summary>
    public int Turn { get; protected set; }
    public int CountEnteredBackground { get; set; }
    public AbortReason AbortReason { get; set; }
    public Replay? Replay { get; protected set; }
    public bool IsReplay => Replay is { IsReadOnly: true };
    public bool OpponentSurrendered => AbortReason == AbortReason.OpponentSurrendered;

    /// <summary>The layouts differ, the match does not: the window may turn while it goes on.</summary>
    protected bool IsLandscape => InterfaceManager.IsLandscape;

    /// <summary>The pause before the turn passes, longer when a ship has gone down.</summary>
    public float TimeWaitUntilPlayerSwap => UnitGotDestroyed || UnitDestroyedThisTurn ? BattleUnit.DurationPastPlayerDestroyedUnit + 0.5f : 1;
    public float TimeWaitUntilGameOver => BattleUnit.GetExplosionDuration();

    public virtual void OnDestroy()
    {
        BattleUnit.OnUnitInitDone -= OnUnitInitDone;
        RuleSet.On_RuleTypeChangedCompleted -= OnRulesetChanged;
        KillTimeoutTimer();
        RuleSet?.Leave();
        AdsManager.OnGameDestroyed();
    }

    public virtual void Init(GameSetup setup)
    {
        RuleSet.On_RuleTypeChangedCompleted += OnRulesetChanged;
        SetClientTimeout(setup);
        BattleUnit.OnUnitInitDone += OnUnitInitDone;
        StateManager = GameStateManager.Instance;
        InterfaceManager = MatchInterface.Current;
        if (setup.Player1Data is null || setup.Player2Data is null || !CountsSomewhere(setup) || setup.GetRuleSet() is not { } rules)
        {
            Refuse($"[GameStateMachine] A match of {setup.GameType} with {setup.FleetSetupType}, {setup.RuleType}, {setup.Difficulty} lacks a player or its rules.");
            return;
        }
        Player.KillAll();
        InterfaceManager.Player1 = Player1 = Player.CreatePlayer();
        Player1.PlayerData = setup.Player1Data;
        InterfaceManager.Player2 = Player2 = Player.CreatePlayer();
        Player2.PlayerData = setup.Player2Data;
        RuleSet = rules;
        FleetSetupType = setup.FleetSetupType;
        RuleSet.Init(this, setup);
        InterfaceManager.ShowFireButton(false);
        InterfaceManager.ShowSalvoView(false);
        InterfaceManager.ShowShooter(null);
        if (RuleSet.IsSimultaneousPlay())
            InterfaceManager.DisableSplitView();
        InterfaceManager.InitHud(this);
        Replay = new Replay
        {
            Player1Data = setup.Player1Data, Player2Data = setup.Player2Data, FleetSetupType = setup.FleetSetupType, RuleType = setup.RuleType,
            GameType = setup.GameType, RuleExtensionKeepDistance = setup.RuleSetExtensionKeepDistance,
        };
        if (!Player1.InitForGame(setup, 1, InterfaceManager) || !Player2.InitForGame(setup, 2, InterfaceManager))
        {
            Refuse("[GameStateMachine] The opponent's fleet cannot stand on his board.");
            return;
        }
        unitsExpected = Player1.ListUnits.Count + Player2.ListUnits.Count;
        BAASManager.OnGameStarted(setup);
        Observer.RaiseEvent_GameStarted(setup);
        Tracker.Instance.OnGameStarted(setup);
        LiveLogger.Log($"GameStarted: {setup.GameType}");
    }

    public virtual void PrepareGameBeforeStart()
    {
        InterfaceManager.ResetUnitsVisualState();
        EnableShipPlacing(false);
        InterfaceManager.EnableShootingForGrid(1, false);
        InterfaceManager.EnableShootingForGrid(2, false);
    }

    /// <summary>Runs once, when every ship of both fleets has had its first frame.</summary>
    public abstract void OnAllInitializationsDone();

    public virtual void HandleInitDone() { }
    public virtual void PreparePlayer1FleetSetup() { }
    public virtual void PreparePlayer2FleetSetup() { }
    public virtual void HandlePlayer1FleetSetup() { }
    public virtual void HandlePlayer2FleetSetup() { }
    public virtual void HandleWaitingForOpponentsFleetSetup() { }
    public virtual void HandlePlayer1TransferData() { }
    public virtual void HandlePlayer2TransferData() { }

    /// <summary>Begins a round: counts it and checks both fleets. A round that is taken up again keeps its number and its damage.</summary>
    public virtual void PreparePlayer1Turn()
    {
        if (!ContinuesRound)
        {
            if (Turn == 0)
            {
                Player1!.CalculateTotalHitpointsOfUnits();
                Player2!.CalculateTotalHitpointsOfUnits();
            }
            Turn++;
        }
        ContinuesRound = false;
        VerifyFleets();
    }

    public virtual void PreparePlayer2Turn() { }
    public virtual void HandlePlayer1Turn() { }
    public virtual void HandlePlayer2Turn() { }

    public virtual void OnButtonAuto() { }
    public virtual void OnButtonStart() { }
    public virtual void OnButtonFire() { }
    public virtual void OnGameOverRematch() { }
    public virtual void OnOpponentDisconnectsAIOvertakes() { }
    public virtual void OnOpponentReconnectsOpponentOvertakesAI() { }
    public virtual void OnOpponentSentDisconnectReason(NetworkDisconnectReason reason) { }
    public virtual void OnOpponentSurrendered() { }
    public virtual void OnDisconnect() { }
    public virtual void Network_OnReceivedGameSetupData(Record dictionary) { }
    public virtual void Network_OnReceivedOpponentsFleetSetup(FleetSetup fleetSetup) { }
    public virtual void Network_OnReceivedOpponentsLoot(List<Loot> loot) { }
    public virtual void Network_OnOpponentRequestedResendFleetSetup() { }
    public virtual void Network_OnOpponentRequestedResendLoot() { }
    public virtual void Network_OnReceivedOpponentsShot(Vector2 position, int index) { }
    public virtual void Network_OnReceivedOpponentsShots(List<Vector2> positions) { }
    public virtual void Network_OnReceivedReceiptConfirmation(string text) { }

    /// <summary>Hides some items on the board at which a player shoots.</summary>
    public static void SpreadLoot(Player player)
    {
        var board = player.Opponent!.Grid;
        board.ResetLoot();
        for (var index = 0; index < Loot.MostOnBoard; index++)
            board.AddSingleLoot(index);
    }

    protected void EnableShipPlacing(bool enable)
    {
        InterfaceManager.EnableShipPlacing(1, enable);
        InterfaceManager.EnableShipPlacing(2, enable);
    }

    /// <summary>The views that only the wide layout has; they come with the first turn.</summary>
    protected void HideLandscapeViews()
    {
        if (!IsLandscape)
            return;
        InterfaceManager.ShowOpponentView(false);
        InterfaceManager.DisableSplitView();
    }

    protected Player PlayerOf(int playerNumber) => playerNumber == 1 ? Player1! : Player2!;

    protected static GameState TurnAfter(Player shooter) =>
        shooter.PlayerId == 1 ? GameState.PreparePlayer2Turn : GameState.PreparePlayer1Turn;

    /// <summary>Makes a player the shooter and tells the rules.</summary>
    protected void LetPlay(Player player)
    {
        StateManager.CurrentPlayer = player;
        RuleSet.PlayerDidChange(player);
    }

    /// <summary>Waits in game time; the wait ends with the match.</summary>
    protected void After(float seconds, Action action) => StateManager.After(seconds, action);

    /// <summary>A match of a kind that does not exist could be won, but stands in no record.</summary>
    static bool CountsSomewhere(GameSetup setup) => Enum.IsDefined(setup.FleetSetupType) && Enum.IsDefined(setup.Difficulty);

    /// <summary>Ends a match that cannot begin.</summary>
    void Refuse(string reason)
    {
        Player.KillAll();
        Player1 = Player2 = null;
        BattleUnit.OnUnitInitDone -= OnUnitInitDone;
        GameSetup.Instance.Refuse(reason);
    }

    void OnUnitInitDone(BattleUnit unit)
    {
        if (Player1 is null || !(ReferenceEquals(unit.Grid, Player1.Grid) || ReferenceEquals(unit.Grid, Player2!.Grid))
            || ++unitInitsDone != unitsExpected)
            return;
        BattleUnit.OnUnitInitDone -= OnUnitInitDone;
        OnAllInitializationsDone();
    }

    /// <summary>A fleet that breaks the rules stops the match, whoever brought it.</summary>
    void VerifyFleets()
    {
        if (!RemoteConfigManager.VerifyFleetSetupDuringGame)
            return;
        var isInvalid = !Player1!.Grid.IsCurrentSetupValid() || !Player2!.Grid.IsCurrentSetupValid();
        var isDoubleUsed = Player1.Grid.IsTileDoubleUsed() || Player2!.Grid.IsTileDoubleUsed();
        if (!isInvalid && !isDoubleUsed)
            return;
        Host.Current.Log.Warning(
            $"A fleet breaks the rules.\n{Player1.Grid.GetFleetSetup().JsonData}\n{Player2!.Grid.GetFleetSetup().JsonData}");
        Tracker.Instance.OnInvalidSetupDuringGameDetected(isInvalid, isDoubleUsed);
        Tracker.Instance.ReportInvalidFleets(isInvalid, isDoubleUsed, Player1.Grid, Player2!.Grid);
        AbortReason = AbortReason.SystemError;
        var text = Texts.Of("System/Invalid Fleet Setup Error. Abort Game.");
        InterfaceManager.ShowError(text + (isInvalid ? "\n\nError InvSet1" : "\n\nError TilDoub1"), StateManager.OnAbortGame);
    }
}
