namespace Quarvel.Corvane.Interface;

/// <summary>Chooses opponent, shots, fleet and distance for the next match. Each choice stays for the next visit.</summary>
public sealed partial class GameRulePanel : Panel
{
    GameRules gameRules = null!;
    GameRulesState state;
    bool isAborting;

    public override string? TrackingId => "GameRules";

    static bool IsHotseat => Profile.Instance.CurrentGameType == GameType.MultiPlayerHotSeated;

    /// <summary>The opponent sits at another device and sees each change.</summary>
    bool IsBetweenDevices => state is GameRulesState.MultiplayerHost or GameRulesState.MultiplayerClient;

    static GameRulesState FindState()
    {
        if (GameSetup.IsAvailable && GameSetup.Instance.GameType is not GameType.None and { IsOnOneDevice: false })
            return CorvaneNetworkManager.IsHost ? GameRulesState.MultiplayerHost : GameRulesState.MultiplayerClient;
        return IsHotseat ? GameRulesState.Hotseated : GameRulesState.SinglePlayer;
    }

    public override void PopIn(Action? callback = null)
    {
        state = FindState();
        gameRules = (state == GameRulesState.MultiplayerClient ? GameSetup.Instance.WatchedRules : null) ?? new GameRules();
        isAborting = false;
        if (IsBetweenDevices)
            GameSetup.Instance.CreatePlayerObjectsFromSetup();
        if (IsHotseat && gameRules.RuleType == RuleType.Salvo)
            gameRules.StandIn(RuleType.Streak);
        MainNavBar.Hide();
        FleetRepresentator.ShowFleet(false);
        Prepare();
        UpdateView();
        if (state == GameRulesState.MultiplayerHost)
            LeaveOutWhatOpponentLacks();
        base.PopIn(callback);
    }

    public override void GoBack()
    {
        if (IsBetweenDevices)
        {
            AskToAbort();
            return;
        }
        GameSetup.Kill();
        base.GoBack();
    }

    void Choose(FleetSetupType type) => Change(() => gameRules.Choose(type));

    /// <summary>A guest only watches.</summary>
    void Change(Action choose)
    {
        if (state != GameRulesState.MultiplayerClient)
            choose();
        UpdateView();
        SendRules();
    }

    void OnToggleKeepDistance(bool isOn)
    {
        if (gameRules.MustKeepDistance)
            ErrorWindow.ShowKeepDistanceRuleLockedWindow(WindowPriority.Alert);
        else
            Change(() => gameRules.KeepDistance = isOn);
        UpdateView();
    }

    void OnButtonContinue()
    {
        if (state == GameRulesState.MultiplayerHost)
        {
            SettleRules();
            return;
        }
        if (!IsHotseat)
        {
            FleetSetupPanel.FleetSetupPanelType = FleetSetupPanelType.SinglePlayer;
            OpenPanel<FleetSetupPanel>();
            return;
        }
        var setup = GameSetup.Instance;
        setup.GameType = GameType.MultiPlayerHotSeated;
        gameRules.Apply();
        (setup.Player1Data, setup.Player2Data) = (new HotseatedPlayer(1), new HotseatedPlayer(2));
        setup.StartGame();
    }

    void StoreSettingsToProfile()
    {
        if (state == GameRulesState.SinglePlayer)
            Profile.SetCurrentDifficulty(gameRules.Difficulty);
        gameRules.Apply();
        PlayerPrefsWrapper.Save();
    }
}
