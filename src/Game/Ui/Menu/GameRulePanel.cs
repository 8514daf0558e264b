namespace Quarvel.Corvane.Interface;

/// <summary>Chooses opponent, shots, fleet and distance for the next match. Each choice stays for the next visit.</summary>
public sealed partial class GameRulePanel : Panel
{
    GameRules gameRules = null!;

    public override string? TrackingId => "GameRules";

    static bool IsHotseat => Profile.Instance.CurrentGameType == GameType.MultiPlayerHotSeated;

    public override void PopIn(Action? callback = null)
    {
        gameRules = new GameRules();
        if (IsHotseat && gameRules.RuleType == RuleType.Salvo)
            gameRules.RuleType = RuleType.Streak;
        MainNavBar.Hide();
        FleetRepresentator.ShowFleet(false);
        Prepare();
        UpdateView();
        base.PopIn(callback);
    }

    public override void GoBack()
    {
        GameSetup.Kill();
        base.GoBack();
    }

    void Choose(FleetSetupType type)
    {
        gameRules.Choose(type);
        UpdateView();
    }

    void OnToggleKeepDistance(bool isOn)
    {
        if (gameRules.MustKeepDistance)
            ErrorWindow.ShowKeepDistanceRuleLockedWindow(WindowPriority.Alert);
        else
            gameRules.KeepDistance = isOn;
        UpdateView();
    }

    void OnButtonContinue()
    {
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
        if (!IsHotseat)
            Profile.SetCurrentDifficulty(gameRules.Difficulty);
        gameRules.Apply();
        PlayerPrefsWrapper.Save();
    }
}
