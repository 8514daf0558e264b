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
    public RuleSet ruleSet { get; private set; } = null!;
    public RunningGameStats runningStats { get; } = new();
    public FleetSetupType fleetSetupType { get; protected set; }
    public Player? player1 { get; private set; }
    public Player? player2 { get; private set; }
    public GameStateManager stateManager { get; private set; } = null!;
    public IMatchInterface interfaceManager { get; private set; } = null!;

    /// <summary>Whether the next round was begun before the match was left.</summary>
    protected bool continuesRound { get; set; }

    /// <summary>The round; 0 before the first one.</summary>
    public int turn { get; protected set; }
    public int CountEnteredBackground { get; set; }
    public AbortReason AbortReason { get; set; }
    public Replay? Replay { get; protected set; }
    public bool IsReplay => Replay is { IsReadOnly: true };
    public bool OpponentSurrendered => AbortReason == AbortReason.OpponentSurrendered;

    /// <summary>The landscape twins of the modes answer true; the layouts differ, the match does not.</summary>
    protected virtual bool IsLandscape => false;

    /// <summary>The pause before the turn passes, longer when a ship has gone down.</summary>
    public float timeWaitUntilPlayerSwap => unitGotDestroyed || UnitDestroyedThisTurn ? BattleUnit.DurationPastPlayerDestroyedUnit + 0.5f : 1;
    public float timeWaitUntilGameOver => BattleUnit.GetExplosionDuration();

    public virtual void OnDestroy()
    {
        BattleUnit.OnUnitInitDone -= OnUnitInitDone;
        RuleSet.On_RuleTypeChangedCompleted -= OnRulesetChanged;
        KillTimeoutTimer();
        ruleSet?.Leave();
        AdsManager.OnGameDestroyed();
    }

    public virtual void Init(GameSetup setup)
    {
        RuleSet.On_RuleTypeChangedCompleted += OnRulesetChanged;
        SetClientTimeout(setup);
        BattleUnit.OnUnitInitDone += OnUnitInitDone;
        stateManager = GameStateManager.Instance;
        interfaceManager = MatchInterface.Current;
        if (setup.Player1Data is null || setup.Player2Data is null || setup.GetRuleSet() is not { } rules)
        {
            Refuse($"[GameStateMachine] A match of {setup.gameType} with the rules {setup.ruleType} lacks a player or its rules.");
            return;
        }
        Player.KillAll();
        interfaceManager.player1 = player1 = Player.CreatePlayer();
        player1.playerData = setup.Player1Data;
        interfaceManager.player2 = player2 = Player.CreatePlayer();
        player2.playerData = setup.Player2Data;
        ruleSet = rules;
        fleetSetupType = setup.fleetSetupType;
        ruleSet.Init(this, setup);
        interfaceManager.ShowFireButton(false);
        interfaceManager.ShowSalvoView(false);
        interfaceManager.ShowShooter(null);
        if (ruleSet.IsSimultaneousPlay())
            interfaceManager.DisableSplitView();
        interfaceManager.InitHud(this);
        Replay = new Replay
        {
            Player1Data = setup.Player1Data, Player2Data = setup.Player2Data, FleetSetupType = setup.fleetSetupType, RuleType = setup.ruleType,
            GameType = setup.gameType, RuleExtensionKeepDistance = setup.ruleSetExtensionKeepDistance,
        };
        if (!player1.InitForGame(setup, 1, interfaceManager) || !player2.InitForGame(setup, 2, interfaceManager))
        {
            Refuse("[GameStateMachine] The opponent's fleet cannot stand on his board.");
            return;
        }
        unitsExpected = player1.listUnits.Count + player2.listUnits.Count;
        BAASManager.OnGameStarted(setup);
        Observer.RaiseEvent_GameStarted(setup);
        Tracker.Instance.OnGameStarted(setup);
    }

    public virtual void prepareGameBeforeStart()
    {
        interfaceManager.ResetUnitsVisualState();
        EnableShipPlacing(false);
        interfaceManager.EnableShootingForGrid(1, false);
        interfaceManager.EnableShootingForGrid(2, false);
    }

    /// <summary>Runs once, when every ship of both fleets has had its first frame.</summary>
    public abstract void OnAllInitializationsDone();

    public virtual void handleInitDone() { }
    public virtual void preparePlayer1FleetSetup() { }
    public virtual void preparePlayer2FleetSetup() { }
    public virtual void handlePlayer1FleetSetup() { }
    public virtual void handlePlayer2FleetSetup() { }
    public virtual void handleWaitingForOpponentsFleetSetup() { }
    public virtual void handlePlayer1TransferData() { }
    public virtual void handlePlayer2TransferData() { }

    /// <summary>Begins a round: counts it and checks both fleets. A round that is taken up again keeps its number and its damage.</summary>
    public virtual void preparePlayer1Turn()
    {
        if (!continuesRound)
        {
            if (turn == 0)
            {
                player1!.CalculateTotalHitpointsOfUnits();
                player2!.CalculateTotalHitpointsOfUnits();
            }
            turn++;
        }
        continuesRound = false;
        VerifyFleets();
    }

    public virtual void preparePlayer2Turn() { }
    public virtual void handlePlayer1Turn() { }
    public virtual void handlePlayer2Turn() { }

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

    /// <summary>Hides three items on the board at which a player shoots.</summary>
    public static void SpreadLoot(Player player)
    {
        var board = player.Opponent!.grid;
        board.ResetLoot();
        for (var index = 0; index < 3; index++)
            board.AddSingleLoot(index);
    }

    protected void EnableShipPlacing(bool enable)
    {
        interfaceManager.EnableShipPlacing(1, enable);
        interfaceManager.EnableShipPlacing(2, enable);
    }

    /// <summary>The views that only the wide layout has; they come with the first turn.</summary>
    protected void HideLandscapeViews()
    {
        if (!IsLandscape)
            return;
        interfaceManager.ShowOpponentView(false);
        interfaceManager.DisableSplitView();
    }

    protected Player PlayerOf(int playerNumber) => playerNumber == 1 ? player1! : player2!;

    /// <summary>Makes a player the shooter and tells the rules.</summary>
    protected void LetPlay(Player player)
    {
        stateManager.currentPlayer = player;
        ruleSet.PlayerDidChange(player);
    }

    /// <summary>Waits in game time; the wait ends with the match.</summary>
    protected void After(float seconds, Action action) => stateManager.After(seconds, action);

    /// <summary>Ends a match that cannot begin.</summary>
    void Refuse(string reason)
    {
        Player.KillAll();
        player1 = player2 = null;
        BattleUnit.OnUnitInitDone -= OnUnitInitDone;
        Host.Current.Log.Error(reason);
        interfaceManager.ShowError(QVHelper.GetLocalizedString("The match could not be started.", "Windows"), GameSetup.LoadStartScene);
    }

    void OnUnitInitDone(BattleUnit unit)
    {
        if (player1 is null || !(ReferenceEquals(unit.Grid, player1.grid) || ReferenceEquals(unit.Grid, player2!.grid)) || ++unitInitsDone != unitsExpected)
            return;
        BattleUnit.OnUnitInitDone -= OnUnitInitDone;
        OnAllInitializationsDone();
    }

    /// <summary>A fleet that breaks the rules stops the match, whoever brought it.</summary>
    void VerifyFleets()
    {
        if (!RemoteConfigManager.VerifyFleetSetupDuringGame)
            return;
        var isInvalid = !player1!.grid.IsCurrentSetupValid() || !player2!.grid.IsCurrentSetupValid();
        var isDoubleUsed = player1.grid.IsTileDoubleUsed() || player2!.grid.IsTileDoubleUsed();
        if (!isInvalid && !isDoubleUsed)
            return;
        Host.Current.Log.Warning(
            $"A fleet breaks the rules.\n{player1.grid.GetFleetSetup().JsonData}\n{player2!.grid.GetFleetSetup().JsonData}");
        Tracker.Instance.OnInvalidSetupDuringGameDetected(isInvalid, isDoubleUsed);
        AbortReason = AbortReason.SystemError;
        var text = QVHelper.GetLocalizedString("Invalid Fleet Setup Error. Abort Game.", "System");
        interfaceManager.ShowError(text + (isInvalid ? "\n\nError InvSet1" : "\n\nError TilDoub1"), stateManager.OnAbortGame);
    }
}
