namespace Quarvel.Corvane.Interface;

/// <summary>Somebody at another device places his fleet at the same time, so nobody may take for ever.</summary>
public sealed partial class FleetSetupPanel
{
    CountdownTimer? timerSetup;

    public static FleetSetupPanelType TypeFor(GameType type) => type switch
    {
        GameType.MultiPlayerHotSeated => FleetSetupPanelType.MultiplayerHotseated,
        { IsNearby: true } => FleetSetupPanelType.MultiplayerLocalNetwork,
        { IsAgainstStranger: true } => FleetSetupPanelType.MultiplayerQuickmatch,
        { IsBetweenFriends: true } => FleetSetupPanelType.MultiplayerPlayWithFriends,
        _ => FleetSetupPanelType.SinglePlayer,
    };

    /// <summary>Whoever has been left before he could place his fleet still reads so, and may take his time.</summary>
    static bool IsAwaited => DeviceMatch.Current is not null && CorvaneNetworkManager.Networker is not { OpponentIsConnected: false };

    void BuildClock()
    {
        var clock = Kit.Figure(header, name: "Clock");
        clock.Wraps = false;
        timerSetup ??= Owner.Add(new CountdownTimer());
        timerSetup.MoveTo(clock.Owner, clock);
    }

    void StartTimer() => timerSetup?.SetCountdown(RuleSetSettings.Instance.SetupTimer, OnTimeOver);

    void StopTimer() => timerSetup?.StopCountdownTimer();

    /// <summary>Ships that lie wrong go back to where they lay right.</summary>
    void OnTimeOver()
    {
        if (DeviceMatch.Current is { AbortReason: not AbortReason.None })
            return; // the player still reads why there is no match
        WindowManager.KillAllWindows();
        BattleUnit.DraggedUnit?.SetFinalPosition();
        if (!grid!.IsCurrentSetupValid())
            grid.PlaceFleetWithLastValidSetup();
        StartBattle();
    }

    void OnOpponentChangedDistance(Player? opponent, bool keepsDistance)
    {
        grid!.CheckGridRuleCompliance();
        ShowHint();
    }
}
