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

    /// <summary>Something waits behind two of the tabs.</summary>
    public void News()
    {
        var tabs = Host.Current.Scenes.FindAll<NavBarButton>();
        (tabs[0].Badge.Count, tabs[1].Badge.Count) = (3, 120);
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
