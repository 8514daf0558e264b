namespace Brinewake.Gallery.Halls;

/// <summary>The panels outside a match.</summary>
public sealed class Menu : Hall
{
    internal override IEnumerator<Wait> Enter()
    {
        yield return Load(BaseRotationHandler.StartScene);
        yield return For<MainNavigationSnapPanel>();
    }

    public void Start() { }

    /// <summary>Three ships are complete, and nobody has looked at them. There is money, too.</summary>
    public IEnumerator<Wait> News()
    {
        MadeUp.FindShips();
        MadeUp.Earn();
        yield return Wait.Seconds(2.5);
    }

    public void Achievements()
    {
        MadeUp.EarnSomething();
        AchievementsWindow.ShowWindow();
    }

    public IEnumerator<Wait> Rules()
    {
        ModeStart.SinglePlayer();
        yield return For<GameRulePanel>();
    }

    public IEnumerator<Wait> Fleet()
    {
        FleetSetupPanel.FleetSetupPanelType = FleetSetupPanelType.Extern;
        StartInterfaceManager.OpenPanel<FleetSetupPanel>();
        yield return For<FleetSetupPanel>();
    }

    public IEnumerator<Wait> Settings()
    {
        StartInterfaceManager.OpenSettings();
        yield return For<SettingsPanel>();
    }
}
