namespace Quarvel.Corvane;

/// <summary>
/// Until both fleets are placed, player 1 may still change the rules. His word may cross a fleet that is on its way: then that fleet counts
/// only if it suits the new rules, too, and both devices find out by themselves.
/// </summary>
public abstract partial class DeviceMatch
{
    readonly HashSet<FleetSetupType> earlierCompositions = [];
    bool distanceHasChanged;

    /// <summary>Strangers have agreed on them by being brought together, and those of a tournament hold for all who play in it.</summary>
    public virtual bool MayRulesChange => true;

    bool AreRulesOpen => MayRulesChange && isReady && StateManager.CurrentGameState <= GameState.WaitingForOpponentsFleetSetup;

    public override void OnRulesetChanged(RuleType rType)
    {
        if (!IsPlayer1 || !AreRulesOpen)
            return;
        base.OnRulesetChanged(rType);
        RuleSet.Init(this, GameSetup.Instance);
        // His device finds out by itself, too, and lets him place it again.
        opponentHasFinishedSetup &= IsFleetValid(Other.Grid);
    }

    public override void Network_OnReceivedRules(Record? data)
    {
        if (data is null || IsPlayer1 || !AreRulesOpen)
        {
            // How long his turns should last, each player may say at any time.
            if (data?.GetValueOrDefault("t") is { } length)
                base.Network_OnReceivedRules(new Record { ["t"] = length });
            return;
        }
        var composition = data.TryGetValue("fst", out var type) ? (FleetSetupType)QVHelper.SafeIntCast(type) : FleetSetupType;
        if (composition == FleetSetupType.Undefined || !Enum.IsDefined(composition))
            throw new FormatException($"There are no ships for {composition}.");
        base.Network_OnReceivedRules(data);
        var hasOtherShips = composition != FleetSetupType;
        if (hasOtherShips)
        {
            GameSetup.Instance.FleetSetupType = composition;
            Profile.SetCurrentFleetSetupType(composition);
            TakeNewFleets(composition);
            Observer.RaiseEvent_SystemReceivedMessage(
                Texts.Of("System/{name} changed the ships to {fleet}", ("name", Markup.Escape(Other.PlayerData.Name ?? "")), ("fleet", LocalizeHelper.Localize(composition))));
        }
        RuleSet.Init(this, GameSetup.Instance);
        if (StateManager.CurrentGameState == GameState.WaitingForOpponentsFleetSetup && (hasOtherShips || !IsFleetValid(Me.Grid)))
            PlaceAgain();
    }

    /// <summary>Puts the opponent's ships on his board. False when they cannot stand there by the rules in force.</summary>
    bool CanStand(FleetSetup fleet)
    {
        if (!new FleetRules(FleetSetupType, RSExtensionKeepDistance.IsEnabled).Allow(fleet.ListUnits, fleet.FleetSetupType))
            return false;
        Other.Grid.PlaceFleet(fleet, isLocalPlayer: false, keepInBounds: false);
        return true;
    }

    /// <summary>Whether player 1 has changed them here while the fleets were placed.</summary>
    protected bool HaveRulesChanged => distanceHasChanged || earlierCompositions.Count > 0;

    bool WasPlacedForEarlierRules(FleetSetup fleet) =>
        IsPlayer1 && (earlierCompositions.Contains(fleet.FleetSetupType) || distanceHasChanged && fleet.FleetSetupType == FleetSetupType);

    static bool IsFleetValid(Grid board) => board.IsCurrentSetupValid() && !board.IsTileDoubleUsed();

    /// <summary>Nobody's decision, so it costs the player nothing.</summary>
    protected void EndForFault(string term)
    {
        if (AbortReason == AbortReason.SystemError)
            return; // the player reads it already
        AbortReason = AbortReason.SystemError;
        HideWait(); // with its limit, over which he would read something else
        InterfaceManager.ShowError(Texts.Of("System/" + term), StateManager.OnAbortGame);
    }

    void OnFleetSetupTypeChanged(FleetSetupType type)
    {
        if (!AreRulesOpen || type == FleetSetupType)
            return;
        earlierCompositions.Add(FleetSetupType);
        opponentHasFinishedSetup = false;
        TakeNewFleets(type);
    }

    void OnKeepDistanceChanged(bool keepsDistance) =>
        distanceHasChanged |= AreRulesOpen && keepsDistance != RuleSet.RuleSetExtensionKeepDistanceEnabled;

    void TakeNewFleets(FleetSetupType type)
    {
        FleetSetupType = type;
        foreach (var player in (Player[])[Player1!, Player2!])
        {
            player.Grid.DeleteCurrentFleet();
            player.ListUnits.Clear();
            player.PlayerData.FleetSetup = player.IsMe ? new FleetSetup(Profile.GetCurrentFleetSetup(type)) : FleetSetup.DefaultFleetSetup(type);
            player.TakeFleet(player.PlayerData.FleetSetup);
        }
        InterfaceManager.SetUnitsVisibilityOnGrid(Other.PlayerId, false);
        Me.Grid.SetPlacingActive(StateManager.CurrentGameState is GameState.Player1FleetSetup or GameState.Player2FleetSetup);
    }

    /// <summary>The fleet that waits no longer fits: the player places it once more.</summary>
    void PlaceAgain()
    {
        HideWait();
        StateManager.SetGameState(GameState.PreparePlayer2FleetSetup);
    }
}
