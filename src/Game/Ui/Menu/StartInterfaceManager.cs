using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The screens outside a match. A window that turns gets them anew, in the other layout and at the same panel.</summary>
public sealed class StartInterfaceManager : InterfaceManager
{
    static StartInterfaceManager? instance;
    static Type? panelBeforeTurn;
    readonly List<Panel> panels = [];
    BattleStage stage = null!;
    FleetRepresentator fleet = null!;
    MainNavBar navBar = null!;
    SceneObject content = null!;
    SceneObject goCoverPlate = null!;
    bool isLandscape;

    public static StartInterfaceManager? Instance => instance.Alive();

    public static T? GetPanel<T>() where T : Panel => (T?)Instance?.panels.Find(static panel => panel is T);

    public static void OpenPanel<T>() where T : Panel
    {
        if (GetPanel<T>() is not { } panel)
            Host.Current.Log.Error($"Panel Type <{typeof(T).Name}> not found in StartInterface List!");
        else if (Panel.currentPanel is { } current)
            current.OpenPanel(panel);
        else
            panel.PopIn();
    }

    /// <summary>Shows the tabs and the fleet at sea, or leaves the screen to the panel.</summary>
    public static void ShowMenu(bool show, bool withFleet = true)
    {
        if (Instance is not { } menu)
            return;
        if (show)
            menu.navBar.Show();
        else
            menu.navBar.Hide();
        menu.fleet.ShowFleet(show && withFleet);
    }

    /// <summary>Hides everything while a match is loaded.</summary>
    public static void Cover()
    {
        if (Instance is { } menu)
            menu.goCoverPlate.Active = true;
    }

    public static void OpenSettings() => OpenPanel<SettingsPanel>();

    public static void ShowCloseGame() => TextWindow.ShowWindow(
        Kit.Translate("ExitGame_hl"), Kit.Translate("ExitGame_desc"), [new TextButtonData(Kit.Translate("Quit"), static () => Host.Current.Quit())]);

    protected override void Build()
    {
        instance = this;
        isLandscape = BaseRotationHandler.IsLandscape;
        stage = new SceneObject("Stage").Add(new BattleStage());
        fleet = new SceneObject("Fleet").Add(new FleetRepresentator { Stage = stage, Course = isLandscape ? new Vector2(0.42f, 0.17f) : new Vector2(0, 0.04f) });
        content = Kit.Box(Screens, "Panels");
        navBar = Kit.Box(Screens, "Tabs").Add(new MainNavBar { isLandscape = isLandscape });
        navBar.Moved += MakeRoom;
        MakeRoom(1);
        var start = Add("Start", new MainNavigationSnapPanel { isLandscape = isLandscape });
        Add("Rules", new GameRulePanel { isLandscape = isLandscape });
        var setup = Add("Fleet", new FleetSetupPanel { isLandscape = isLandscape, isInGameScene = false, Stage = stage });
        var settings = Add("Settings", new SettingsPanel { isLandscape = isLandscape });
        navBar.AddTab("Battle", Icon.Ship, start, OpenPanel<MainNavigationSnapPanel>);
        navBar.AddTab("Fleet", Icon.Grid, setup, static () =>
        {
            FleetSetupPanel.fleetSetupPanelType = FleetSetupPanelType.Extern;
            OpenPanel<FleetSetupPanel>();
        });
        navBar.AddTab("Settings", Icon.Settings, settings, OpenPanel<SettingsPanel>);
        goCoverPlate = Kit.Box(Owner, "Cover");
        Kit.Backdrop(goCoverPlate);
        Kit.Spinner(goCoverPlate);
        goCoverPlate.Active = false;

        T Add<T>(string name, T panel) where T : Panel
        {
            panels.Add(panel);
            return Kit.Box(content, name).Add(panel);
        }
    }

    protected override void Started() => Run(ShowFirstPanel());

    protected override void Frame()
    {
        if (isLandscape == BaseRotationHandler.IsLandscape || goCoverPlate.Active || Panel.transitionPlaying)
            return;
        panelBeforeTurn = Panel.currentPanel?.GetType();
        isLandscape = !isLandscape;
        Host.Current.Scenes.Load(BaseRotationHandler.StartScene);
    }

    IEnumerator<Wait> ShowFirstPanel()
    {
        yield return Wait.EndOfFrame;
        SoundManager.PlayStartSceneMusic();
        (panels.Find(static panel => panel.GetType() == panelBeforeTurn) ?? panels[0]).PopIn();
        panelBeforeTurn = null;
    }

    void MakeRoom(float shown)
    {
        var room = MainNavBar.Thickness * shown;
        content.Element!.Fill(isLandscape ? room : 0, isLandscape ? 0 : room);
    }
}
