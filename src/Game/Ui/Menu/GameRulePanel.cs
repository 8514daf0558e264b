namespace Quarvel.Corvane.Interface;

/// <summary>Chooses opponent, shots, fleet and distance for the next match. Each choice stays for the next visit.</summary>
public sealed partial class GameRulePanel : Panel
{
    GameRules gameRules = null!;

    public required bool isLandscape { get; init; }

    public override string? TrackingId => "GameRules";

    static bool IsHotseat => Profile.Instance.currentGameType == GameType.MultiPlayerHotSeated;

    public override void PopIn(Action? callback = null)
    {
        gameRules = new GameRules();
        if (IsHotseat && gameRules.ruleType == RuleType.Salvo)
            gameRules.ruleType = RuleType.Streak;
        MainNavBar.Hide();
        FleetRepresentator.ShowFleet(false);
        Prepare();
        UpdateView();
        base.PopIn(callback);
    }

    protected override void Frame()
    {
        if (currentPanel == this && !transitionPlaying && !WindowManager.WindowIsVisible && Host.Current.Keys.Take(Key.Escape))
            OnButtonBack();
    }

    void Choose(FleetSetupType type)
    {
        gameRules.fleetSetupType = type;
        gameRules.keepDistance |= type == FleetSetupType.Russian;
        UpdateView();
    }

    /// <summary>Russian fleets always keep their distance.</summary>
    void OnToggleKeepDistance(bool isOn)
    {
        if (gameRules.fleetSetupType == FleetSetupType.Russian)
            ErrorWindow.ShowKeepDistanceRuleLockedWindow(WindowPriority.Alert);
        else
            gameRules.keepDistance = isOn;
        UpdateView();
    }

    void OnButtonContinue()
    {
        StoreSettingsToProfile();
        if (!IsHotseat)
        {
            FleetSetupPanel.fleetSetupPanelType = FleetSetupPanelType.SinglePlayer;
            StartInterfaceManager.OpenPanel<FleetSetupPanel>();
            return;
        }
        var setup = GameSetup.Instance;
        (setup.gameType, setup.ruleType, setup.fleetSetupType) = (GameType.MultiPlayerHotSeated, gameRules.ruleType, gameRules.fleetSetupType);
        setup.ruleSetExtensionKeepDistance = gameRules.keepDistance;
        (setup.Player1Data, setup.Player2Data) = (new HotseatedPlayer(1), new HotseatedPlayer(2));
        setup.StartGame();
    }

    void OnButtonBack()
    {
        StoreSettingsToProfile();
        GameSetup.Kill();
        StartInterfaceManager.OpenPanel<MainNavigationPanel>();
    }

    void StoreSettingsToProfile()
    {
        if (!IsHotseat)
            Profile.SetCurrentDifficulty(gameRules.difficulty);
        Profile.SetCurrentRuleType(gameRules.ruleType);
        RuleSet.RaiseEvent_RuleTypeChangedCompleted(gameRules.ruleType);
        Profile.SetCurrentFleetSetupType(gameRules.fleetSetupType);
        RuleSet.RaiseEvent_FleetSetupTypeChangedCompleted(gameRules.fleetSetupType);
        // Changing the fleet reads the stored rule type again, so it must be stored before.
        Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(gameRules.keepDistance);
        RuleSet.RaiseEvent_RuleSetExtensionKeepDistanceChangedCompleted(gameRules.keepDistance);
        PlayerPrefsWrapper.Save();
    }
}
