namespace Quarvel.Corvane.Interface;

/// <summary>
/// The screens outside a match. When the window turns or the language changes they are made anew, beneath whatever dialog shows.
/// </summary>
public sealed class StartInterfaceManager : InterfaceManager
{
    static StartInterfaceManager? instance;
    BattleStage stage = null!;
    SceneObject menu = null!;
    SceneObject content = null!;
    FaceplateController goCoverPlate = null!;
    bool isCovered = true;
    bool isOutdated;

    /// <summary>With what the menu was made. A slow login tells of it later.</summary>
    (bool Tournaments, bool RatedEvent) offered;

    public static StartInterfaceManager? Instance => instance.Alive();

    static (bool Tournaments, bool RatedEvent) Offered => (EliminationMatchSettings.IsEnabled, BattleRatingMatchSettings.IsEnabled);

    /// <summary>The type of the first panel.</summary>
    public static Type MainNavigation =>
        MainNavigationSnapPanel.MainNavigationUsesSnapPanels ? typeof(MainNavigationSnapPanel) : typeof(MainNavigationPanel);

    public static Panel? GetPanel(Type type) => Instance?.FindPanel(type);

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

    /// <summary>Opens the panel of a tab. From there the way back leads to the first tab.</summary>
    public static void OpenTab(Type type)
    {
        if (GetPanel(type) is { } panel)
            Panel.CurrentPanel?.OpenPanel(panel, type == MainNavigation ? null : GetPanel(MainNavigation));
    }

    /// <summary>Moves the main navigation to the mode with this short name; names of modes that do not exist change nothing.</summary>
    public static void OnChangeView(string id)
    {
        switch (GetPanel(typeof(MainNavigationPanel)))
        {
            case MainNavigationPanel pages:
                pages.SetPageById(id);
                break;
            case MainNavigationSnapPanel ways:
                ways.SetViewOnViewId(id);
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

    /// <summary>Opens the settings at one of their panes.</summary>
    public static void OpenSettings<T>() where T : SettingsPage
    {
        if (GetPanel(typeof(MenuPanel)) is not MenuPanel menu)
            return;
        menu.Choose<T>();
        OpenPanel(menu);
    }

    /// <summary>Who asks for the main navigation gets the one that shows.</summary>
    public override Panel? FindPanel(Type type)
    {
        var panel = base.FindPanel(type == typeof(MainNavigationPanel) ? MainNavigation : type);
        if (panel is null)
            Host.Current.Log.Error($"Panel Type <{type.Name}> not found in StartInterface List!");
        return panel;
    }

    /// <summary>The menu's way out leads out of the game.</summary>
    public override void Leave() => TextWindow.ShowWindow(
        Texts.Of("ExitGame_hl"), Texts.Of("ExitGame_desc"),
        [new TextButtonData(Texts.Of("Windows/Cancel"), isClose: true), new TextButtonData(Texts.Of("Quit"), static () => Host.Current.Quit())]);

    protected override void Build()
    {
        instance = this;
        GameSetup.Starting += OnMatchStarting;
        EliminationMatchSettings.BracketWanted += OpenBracket;
        EliminationMatchTalk.OnMatchAccepted += OpenDraft;
        GameSetup.RulesWanted += OpenPanel<GameRulePanel>;
        RoomMatchmaker.Began += MatchmakingWindow.ShowWindow;
        BAASManager.On_LocalDataUpdated += Outdate;
        Localization.Changed += Outdate;
        WindowManager.LinkedWindows["NewsWindow"] = static _ => NewsWindow.ShowWindow(WindowPriority.Alert);
        InstructionsWindow.Link();
        SoundpacksWindow.Link();
        ProfilePanel.Link();
        WindowManager.LinkedWindows["Settings"] = static pane =>
        {
            if (pane == "Account")
                OpenSettings<AccountsPage>();
            else
                OpenSettings<GameOptionsPage>();
        };
        WindowManager.LinkedWindows["Statistics"] = static _ => OpenPanel<StatisticsPanel>();
        WindowManager.LinkedWindows["Login"] = static _ => EmailAccount.LogInAgain();
        stage = new SceneObject("Stage").Add(new BattleStage());
        if (MainNavigationSnapPanel.MainNavigationUsesSnapPanels)
            new SceneObject("Fleet").Add(new FleetRepresentator { Stage = stage });
        BuildMenu();
        Kit.Box(Owner, "Talk").Add(new ChatView());
        goCoverPlate = Kit.Box(Owner, "Cover").Add(new FaceplateController());
        goCoverPlate.Show();
    }

    protected override bool TakeKeys() => ChatView.TakeKeys();

    protected override void Started() => Run(ShowFirstPanel());

    protected override void Frame()
    {
        var isTurned = IsLandscape != BaseRotationHandler.IsLandscape;
        isOutdated |= offered != Offered;
        // A film pays the screen on which it was asked for.
        if ((isTurned || isOutdated) && !isCovered && !WindowManager.AreHeldBack && !Panel.TransitionPlaying && Panel.CurrentPanel is { } shown)
            Renew(shown);
        base.Frame();
    }

    static void MakeRoomForFleet(bool keepsTabs)
    {
        FleetRepresentator.ShowFleet(false);
        if (keepsTabs)
            MainNavBar.Show();
        else
            MainNavBar.Hide();
    }

    void Outdate() => isOutdated = true;

    static void OnMatchStarting(GameSetup setup)
    {
        FastPassButton.SetFastPass(setup);
        CoverScreen();
    }

    protected override void Destroyed()
    {
        GameSetup.Starting -= OnMatchStarting;
        EliminationMatchSettings.BracketWanted -= OpenBracket;
        EliminationMatchTalk.OnMatchAccepted -= OpenDraft;
        GameSetup.RulesWanted -= OpenPanel<GameRulePanel>;
        RoomMatchmaker.Began -= MatchmakingWindow.ShowWindow;
        BAASManager.On_LocalDataUpdated -= Outdate;
        Localization.Changed -= Outdate;
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    void BuildMenu()
    {
        offered = Offered;
        menu = Kit.Box(Screens, "Menu");
        content = Kit.Box(menu, "Panels");
        var navBar = Kit.Box(menu, "Tabs").Add(new MainNavBar { IsLandscape = IsLandscape });
        navBar.Moved += MakeRoom;
        MakeRoom(1);
        Offer<MainNavigationPanel>(content, "Start");
        Offer<MainNavigationSnapPanel>(content, "Start");
        Offer<GameRulePanel>(content, "Rules");
        Offer<BattleRatedGamePanel>(content, "Rated");
        Offer(content, "Fleet", () => new FleetSetupPanel { Stage = stage, Coming = MakeRoomForFleet });
        Offer<BlueprintsPanel>(content, "Ships");
        Offer<ProfilePanel>(content, "Profile");
        Offer<InputProfileDataScreen>(content, "Newcomer");
        Offer<StatisticsPanel>(content, "Statistics");
        Offer<MenuPanel>(content, "Settings");
        Offer<InboxPanel>(content, "Inbox");
        Offer<PWFParentPanel>(content, "Friends");
        Offer<LeaderboardPanel>(content, "Ranking");
        Offer<HallOfFamePanel>(content, "Hall of fame");
        AddTab("Battle", Icon.Target, MainNavigation);
        AddTab("Fleet", Icon.Grid, typeof(FleetSetupPanel), static () => FleetSetupPanel.FleetSetupPanelType = FleetSetupPanelType.Extern);
        AddTab("Ships", Icon.Ship, typeof(BlueprintsPanel))
            .Wear(new BadgeSum { CompletedBlueprints = true, NewPaintJobs = true, ShipWithinReach = true });
        navBar.ProfileButton = AddTab("Profile", Icon.Person, typeof(ProfilePanel));
        navBar.ProfileButton.Wear(new BadgeSum { NoUserName = true, Emblems = true, Frames = true, OuterFrames = true, NamePlates = true });
        AddTab("Ranking/Ranking", Icon.Ranking, typeof(LeaderboardPanel));
        AddTab("Settings", Icon.Settings, typeof(MenuPanel));

        NavBarButton AddTab(string term, Icon icon, Type panel, Action? prepare = null) => navBar.AddTab(term, icon, panel, () =>
        {
            prepare?.Invoke();
            OpenTab(panel);
        });
    }

    /// <summary>Makes the menu anew, because the window has turned, or because it shows another player's data or another language.</summary>
    void Renew(Panel shown)
    {
        isOutdated = false;
        var (old, isBarVisible, state) = (menu, MainNavBar.IsVisible, new ScreenState(shown.Owner));
        IsLandscape = BaseRotationHandler.IsLandscape;
        BuildMenu();
        if (!isBarVisible)
            MainNavBar.HideInstant();
        var panel = Renewed(shown);
        old.Destroy();
        panel!.Return(state);
    }

    /// <summary>The counterpart of a panel in the new layout, with the same way back.</summary>
    Panel? Renewed(Panel? old)
    {
        if (old.Alive() is null || FindPanel(old!.GetType()) is not { } panel)
            return null;
        panel.PreviousPanel = Renewed(old.PreviousPanel);
        panel.TakePages(old);
        return panel;
    }

    /// <summary>Once: whoever comes back from another match stays in the menu.</summary>
    static void OpenBracket()
    {
        EliminationMatchSettings.ShowCurrentGameOnStartScene = false;
        WindowManager.CurrentWindow?.OnButtonBackground(); // it would hide the bracket
        OpenTournaments(EliminationMatchLobbyPanelViewType.GameLobbyView);
    }

    static void OpenDraft() => OpenTournaments(EliminationMatchLobbyPanelViewType.CreateGameView);

    static void OpenTournaments(EliminationMatchLobbyPanelViewType view)
    {
        EliminationMatchLobbyPanel.CurrentPanelViewType = view;
        var mode = ModeStart.Of(GameType.MultiPlayerPlayWithFriendsEliminationMatch);
        if (mode.IsThere)
            mode.Begin();
    }

    IEnumerator<Wait> ShowFirstPanel()
    {
        yield return Wait.EndOfFrame;
        if (InputProfileDataScreen.IsWanted)
            InputProfileDataScreen.Show();
        else
            GetPanel(typeof(MainNavigationPanel))!.PopIn();
        if (EliminationMatchSettings.ShowCurrentGameOnStartScene)
            OpenBracket();
        CallToActionNavigator.ExecutePendingNavigation(Follow); // what the player has chosen last goes before the bracket
        isCovered = false;
        goCoverPlate.Hide();
    }

    /// <summary>Who has accepted an invitation has agreed to a match: in the rated event, too, the search begins by itself.</summary>
    static void Follow(CallToActionType invitation)
    {
        ModeStart.Try(invitation);
        if (Panel.SelectedPanel is BattleRatedGamePanel ratedEvent)
            ratedEvent.SearchesOnArrival = true;
    }

    void MakeRoom(float shown)
    {
        var room = MainNavBar.Thickness * shown;
        content.Element!.Fill(IsLandscape ? room : 0, IsLandscape ? 0 : room);
    }
}
