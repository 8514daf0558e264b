namespace Quarvel.Corvane;

/// <summary>
/// A match between two devices. Each holds both boards and resolves every shot of both players, so that they only tell each other what their
/// own player does: his fleet, his loot, his shots. The modes state in what they differ.
/// </summary>
public abstract partial class DeviceMatch : GameStateMachine
{
    bool isReady;
    bool opponentHasFinishedSetup;
    bool opponentTransferedData;

    /// <summary>The one that runs in this game.</summary>
    public static DeviceMatch? Current => GameStateManager.IsAvailable ? GameStateManager.Instance.GameStateMachine as DeviceMatch : null;

    /// <summary>Before its boards stand it could take nothing, and what comes after its end belongs to the next one.</summary>
    public bool TakesMail => isReady && StateManager.CurrentGameState != GameState.GameOver;

    protected Player Me => Player.MyPlayer!;
    protected Player Other => Player.MyOpponent!;
    protected bool IsPlayer1 => Player1!.IsMe;

    /// <summary>Salvos fall at the same time, so each device goes through its own player's turns alone.</summary>
    GameState FirstTurn => !IsPlayer1 && RuleSet.IsSimultaneousPlay() ? GameState.PreparePlayer2Turn : GameState.PreparePlayer1Turn;
    GameState Transfer => IsPlayer1 ? GameState.TransferPlayer1Data : GameState.TransferPlayer2Data;

    public override void OnDestroy()
    {
        RuleSet.On_PreferredRoundLengthChanged -= OnRoundLengthChanged;
        RuleSet.On_FleetSetupTypeChangedCompleted -= OnFleetSetupTypeChanged;
        RuleSet.On_RuleSetExtensionKeepDistanceChangedCompleted -= OnKeepDistanceChanged;
        base.OnDestroy();
    }

    public override void Init(GameSetup setup)
    {
        RuleSet.On_PreferredRoundLengthChanged += OnRoundLengthChanged;
        RuleSet.On_FleetSetupTypeChangedCompleted += OnFleetSetupTypeChanged;
        RuleSet.On_RuleSetExtensionKeepDistanceChangedCompleted += OnKeepDistanceChanged;
        base.Init(setup);
        if (Player1 is null || Player2 is null)
            return;
        if (!IsPlayer1)
            InterfaceManager.SwitchPlayerPlatesPosition();
        InterfaceManager.ShowChatButton(true);
        PrepareGameBeforeStart();
    }

    public override void PrepareGameBeforeStart()
    {
        base.PrepareGameBeforeStart();
        InterfaceManager.SetActiveGrid(1);
        InterfaceManager.SetUnitsVisibilityOnGrid(1, false);
        InterfaceManager.SetUnitsVisibilityOnGrid(2, false);
        HideLandscapeViews();
        InterfaceManager.SetPlayerPlatesOffscreen();
    }

    public override void OnAllInitializationsDone()
    {
        isReady = true;
        InterfaceManager.ShowCompleteHud(false);
        InterfaceManager.ShowOpponents(GameSetup.Instance, () => StateManager.SetGameState(GameState.InitDone));
        InterfaceManager.ShowFaceplate(false);
    }

    public override void HandleInitDone() =>
        StateManager.SetGameState(IsPlayer1 ? GameState.PreparePlayer1FleetSetup : GameState.PreparePlayer2FleetSetup);

    public override void PreparePlayer1FleetSetup() => PrepareFleetSetup();
    public override void PreparePlayer2FleetSetup() => PrepareFleetSetup();
    public override void HandlePlayer1FleetSetup() => InterfaceManager.EnableShipPlacing(1, true);
    public override void HandlePlayer2FleetSetup() => InterfaceManager.EnableShipPlacing(2, true);
    public override void OnButtonAuto() => Me.Grid.PlaceFleetRandom();

    /// <summary>The own fleet is placed.</summary>
    public override void OnButtonStart()
    {
        InterfaceManager.ResetUnitsVisualState();
        EnableShipPlacing(false);
        foreach (var number in (int[])[1, 2])
        {
            InterfaceManager.SetUnitPlacingShadow(number, false);
            InterfaceManager.SetUnitAnimations(number, true);
        }
        InterfaceManager.ShowCompleteHud(false);
        var fleet = Me.PlayerData.FleetSetup = Me.Grid.GetFleetSetup();
        CorvaneNetworkManager.RPC_SendFleetSetup(fleet);
        if (opponentHasFinishedSetup)
        {
            InterfaceManager.HideFleetSetup(() => StateManager.SetGameState(Transfer));
            return;
        }
        StateManager.SetGameState(GameState.WaitingForOpponentsFleetSetup);
        InterfaceManager.HideFleetSetup(() =>
        {
            if (StateManager.CurrentGameState != GameState.WaitingForOpponentsFleetSetup)
                return;
            InterfaceManager.SetBoardForFleetSetup(Me.PlayerId, false); // it makes room for the words about a wait that may be long
            ShowWait("Windows/waiting for opponent ...");
            InterfaceManager.ShowBackButton(true);
        });
        OnWaitingForFleet();
    }

    public override void HandleWaitingForOpponentsFleetSetup() => GoOnWithBothFleets();

    public override void Network_OnReceivedOpponentsFleetSetup(FleetSetup fleetSetup)
    {
        // Rules that changed and changed back have made him place his ships twice. The last ones stand on his own board.
        if (AbortReason != AbortReason.None || (opponentHasFinishedSetup && (!HaveRulesChanged || opponentTransferedData)))
            return;
        opponentHasFinishedSetup = CanStand(fleetSetup);
        if (!opponentHasFinishedSetup)
        {
            if (!WasPlacedForEarlierRules(fleetSetup))
                RefuseFleet();
            return;
        }
        Other.PlayerData.FleetSetup = fleetSetup;
        if (StateManager.CurrentGameState == GameState.WaitingForOpponentsFleetSetup)
            GoOnWithBothFleets();
        else if (StateManager.CurrentGameState < GameState.WaitingForOpponentsFleetSetup)
            Observer.RaiseEvent_NetworkOpponentIsReady(Other);
    }

    public override void HandlePlayer1TransferData() => TransferData();
    public override void HandlePlayer2TransferData() => TransferData();

    public override void Network_OnReceivedOpponentsLoot(List<Loot> loot)
    {
        if (opponentTransferedData)
            return;
        opponentTransferedData = true;
        Me.Grid.SetLoot([.. loot.Where(item => Me.Grid.GetTile(item.Position) is not null)]);
        if (StateManager.CurrentGameState == GameState.WaitingForOpponentsData)
            BeginTurns();
    }

    /// <summary>Ends the match for this player; the other one is told that he left.</summary>
    public override void OnAbortGame()
    {
        base.OnAbortGame();
        Leave();
    }

    public override void OnGameOverContinue()
    {
        InterfaceManager.ShowBackButton(false);
        InterfaceManager.ShowFaceplate(true);
        CorvaneNetworkManager.Kill(GameSetup.LoadStartScene);
    }

    /// <summary>Both fleets and what is hidden on both boards are known, since the match goes on from where it was.</summary>
    protected void TakeUp() => isReady = opponentHasFinishedSetup = opponentTransferedData = true;

    protected virtual void Leave() => LeaveOpponent();

    /// <summary>Nobody can fight the opponent's fleet.</summary>
    protected virtual void RefuseFleet() => EndForFault("Invalid Fleet Setup Error. Abort Game.");

    /// <summary>The other device may be asked again for what does not come.</summary>
    protected virtual void OnWaitingForFleet() { }

    protected virtual void OnWaitingForData() { }

    protected static void LeaveOpponent() => CorvaneNetworkManager.RPC_SendDisconnectReason(NetworkDisconnectReason.OpponentAborted, static () =>
    {
        CorvaneNetworkManager.Kill();
        GameSetup.LoadStartScene();
    });

    protected void ShowWait(string term) => InterfaceManager.ShowWaitingPanel(
        true, Texts.Of(term, ("name", Markup.Escape(RadioSilenceManager.GetEncryptedNameIfRadioSilent(Other.PlayerData.Name ?? "")))));

    protected void HideWait() => InterfaceManager.ShowWaitingPanel(false);

    void PrepareFleetSetup()
    {
        var own = Me.PlayerId;
        InterfaceManager.SetUnitsVisibilityOnGrid(own, true);
        InterfaceManager.SetActiveGrid(own);
        InterfaceManager.SetBoardForFleetSetup(own, true);
        InterfaceManager.ShowFleetSetup(own);
        StateManager.SetGameState(IsPlayer1 ? GameState.Player1FleetSetup : GameState.Player2FleetSetup);
    }

    void GoOnWithBothFleets()
    {
        if (opponentHasFinishedSetup && StateManager.CurrentGameState <= GameState.WaitingForOpponentsFleetSetup)
            StateManager.SetGameState(Transfer);
    }

    /// <summary>Each device hides the loot on the board at which its player shoots; the other one must know where.</summary>
    void TransferData()
    {
        SpreadLoot(Me);
        CorvaneNetworkManager.RPC_SendLootToOpponent(Other.Grid.GetLoot());
        if (opponentTransferedData)
        {
            BeginTurns();
            return;
        }
        OnWaitingForData();
        ShowWait("Windows/Synching data ...");
        StateManager.SetGameState(GameState.WaitingForOpponentsData);
    }

    void BeginTurns()
    {
        HideWait();
        StateManager.SetGameState(FirstTurn);
    }
}
