using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The screens outside a match. A window that turns gets them anew, in the other layout and at the same panel.</summary>
public sealed class StartInterfaceManager : InterfaceManager
{
    /// <summary>Windows smaller than this show the menu scaled down, whole.</summary>
    static readonly Vector2 leastWide = new(960, 600);
    static readonly Vector2 leastHigh = new(600, 900);
    static StartInterfaceManager? instance;
    static Type? panelBeforeTurn;
    readonly List<Panel> panels = [];
    MainNavBar navBar = null!;
    SceneObject content = null!;
    FaceplateController goCoverPlate = null!;
    bool isCovered = true;
    bool isLandscape;

    public static StartInterfaceManager? Instance => instance.Alive();

    /// <summary>The panel of exactly this type. Who asks for the main navigation gets the one that shows.</summary>
    public static Panel? GetPanel(Type type)
    {
        if (Instance is not { } menu)
            return null;
        if (type == typeof(MainNavigationPanel) && MainNavigationSnapPanel.MainNavigationUsesSnapPanels)
            type = typeof(MainNavigationSnapPanel);
        var panel = menu.panels.Find(panel => panel.GetType() == type);
        if (panel is null)
            Host.Current.Log.Error($"Panel Type <{type.Name}> not found in StartInterface List!");
        return panel;
    }

    public static void OpenPanel<T>() where T : Panel
    {
        if (GetPanel(typeof(T)) is { } panel)
            OpenPanel(panel);
    }

    public static void OpenPanel(Panel panel)
    {
        if (Panel.CurrentPanel is { } current)
            current.OpenPanel(panel);
        else
            panel.PopIn();
    }

    /// <summary>Moves the main navigation to the mode with this short name; names of modes that do not exist change nothing.</summary>
    public static void OnChangeView(string id)
    {
        switch (GetPanel(typeof(MainNavigationPanel)))
        {
            case MainNavigationPanel pages:
                pages.SetPageById(id);
                break;
            case MainNavigationSnapPanel carousel:
                carousel.SetViewOnViewId(id);
                break;
        }
    }

    /// <summary>Hides everything while a match is loaded.</summary>
    public static void CoverScreen()
    {
        if (Instance is not { } menu)
            return;
        menu.isCovered = true;
        menu.goCoverPlate.Show();
    }

    public static void OpenSettings() => OpenPanel<SettingsPanel>();

    public static void ShowCloseGame() => TextWindow.ShowWindow(
        Texts.Of("ExitGame_hl"), Texts.Of("ExitGame_desc"), [new TextButtonData(Texts.Of("Quit"), static () => Host.Current.Quit())]);

    protected override void Build()
    {
        instance = this;
        isLandscape = BaseRotationHandler.IsLandscape;
        var stage = new SceneObject("Stage").Add(new BattleStage());
        var menu = Kit.Box(Screens, "Menu");
        menu.Add(new FollowSize(isLandscape ? leastWide : leastHigh, static _ => { }));
        content = Kit.Box(menu, "Panels");
        navBar = Kit.Box(menu, "Tabs").Add(new MainNavBar { IsLandscape = isLandscape });
        navBar.Moved += MakeRoom;
        MakeRoom(1);
        var start = AddMainNavigation(stage);
        Add("Rules", new GameRulePanel { IsLandscape = isLandscape });
        var setup = Add("Fleet", new FleetSetupPanel { IsLandscape = isLandscape, IsInGameScene = false, Stage = stage });
        var settings = Add("Settings", new SettingsPanel { IsLandscape = isLandscape });
        navBar.AddTab("Battle", Icon.Ship, start, OpenPanel<MainNavigationPanel>);
        navBar.AddTab("Fleet", Icon.Grid, setup, static () =>
        {
            FleetSetupPanel.FleetSetupPanelType = FleetSetupPanelType.Extern;
            OpenPanel<FleetSetupPanel>();
        });
        navBar.AddTab("Settings", Icon.Settings, settings, OpenPanel<SettingsPanel>);
        goCoverPlate = Kit.Box(Owner, "Cover").Add(new FaceplateController());
        goCoverPlate.Show();
    }

    protected override void Started() => Run(ShowFirstPanel());

    protected override void Frame()
    {
        if (isLandscape == BaseRotationHandler.IsLandscape || isCovered || Panel.TransitionPlaying)
            return;
        panelBeforeTurn = Panel.CurrentPanel?.GetType();
        isLandscape = !isLandscape;
        Host.Current.Scenes.Load(BaseRotationHandler.StartScene);
    }

    protected override void Destroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    IEnumerator<Wait> ShowFirstPanel()
    {
        yield return Wait.EndOfFrame;
        (panels.Find(static panel => panel.GetType() == panelBeforeTurn) ?? panels[0]).PopIn();
        panelBeforeTurn = null;
        isCovered = false;
        goCoverPlate.Hide();
    }

    Panel AddMainNavigation(BattleStage stage)
    {
        if (!MainNavigationSnapPanel.MainNavigationUsesSnapPanels)
            return Add("Start", new MainNavigationPanel { IsLandscape = isLandscape });
        var water = Kit.Box(content, "Water").Element!;
        new SceneObject("Fleet").Add(new FleetRepresentator { Stage = stage, Water = water });
        return Add("Start", new MainNavigationSnapPanel { IsLandscape = isLandscape, Water = water });
    }

    T Add<T>(string name, T panel) where T : Panel
    {
        panels.Add(panel);
        var holder = Kit.Box(content, name);
        var group = holder.Add(new ElementGroup());
        panel.OnStartPopIn += seconds => Fade(0, 1, seconds);
        panel.OnStartPopOut += seconds => Fade(1, 0, seconds);
        return holder.Add(panel);

        void Fade(float from, float to, float seconds)
        {
            Tween.Kill(group);
            group.Opacity = from;
            group.FadeTo(to, seconds);
        }
    }

    void MakeRoom(float shown)
    {
        var room = MainNavBar.Thickness * shown;
        content.Element!.Fill(isLandscape ? room : 0, isLandscape ? 0 : room);
    }
}
