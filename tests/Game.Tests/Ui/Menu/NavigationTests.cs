using System.Numerics;

namespace Quarvel.Corvane.Tests.Ui.Menu;

public sealed class NavigationTests : MenuTest
{
    [Fact]
    public void The_tabs_open_their_panels_and_escape_leads_back_to_the_first()
    {
        OpenMenu();
        TapAndRest("Tabs/Settings");
        Assert.IsType<MenuPanel>(Panel.CurrentPanel);
        TapAndRest("Tabs/Fleet");
        Assert.IsType<FleetSetupPanel>(Panel.CurrentPanel);
        Assert.False(GameSetup.IsAvailable); // or the next choice of rules would start from an empty one
        TapAndRest("Tabs/Settings");
        Press(Key.Escape);
        Rest();
        Assert.IsType<MainNavigationSnapPanel>(Panel.CurrentPanel);
        Assert.False(WindowManager.WindowIsVisible);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_tabs_keep_their_places(bool isHigh)
    {
        if (isHigh)
            Host.Screen.Resize(540, 960);
        OpenMenu();
        var before = Places();
        TapAndRest("Tabs/Settings");
        Assert.Equal(before, Places());

        Vector2[] Places() => [.. Find("Menu/Tabs").Children.Select(PlaceOf)];
    }

    [Theory]
    [InlineData(false, DisplaySettings.High)]
    [InlineData(true, DisplaySettings.High)]
    [InlineData(false, DisplaySettings.Low)]
    public void Plans_lead_to_the_ships_for_which_they_are(bool isHigh, DisplaySettings settings)
    {
        if (isHigh)
            Host.Screen.Resize(540, 960);
        OpenMenu(settings);
        FreeBlueprintCurrency.Set(86);
        Step();
        TapAndRest("Balances/FreeBlueprintsDisplay");
        Assert.IsType<BlueprintsPanel>(Panel.CurrentPanel);
    }

    [Fact]
    public void The_fleet_leaves_and_comes_bow_first()
    {
        OpenMenu();
        var ship = Host.Scenes.Find<FleetRepresentator>()!.Owner.Find(nameof(UnitType.Battleship))!;
        foreach (var tab in new[] { "Tabs/Settings", "Tabs/Battle" })
        {
            Tap(tab);
            var (most, least) = (0f, 0f);
            for (var frame = 0; frame < 100; frame++)
            {
                var (wasSeen, from) = (ship.Active, ship.Pose.Position.Y);
                Step();
                var way = wasSeen && ship.Active ? ship.Pose.Position.Y - from : 0;
                (most, least) = (Math.Max(most, way), Math.Min(least, way));
            }
            Assert.True(most > 0.1f && least > -0.05f, $"{tab}: {least} to {most} in a frame");
        }
    }

    [Fact]
    public void A_name_that_breaks_the_rules_is_there_to_be_mended()
    {
        OpenMenu();
        TapAndRest("Guest");
        Type("Al");
        Press(Key.Enter);
        Rest();
        Answer("Close");
        Assert.Equal("Al", Find<TextField>("Input").Text);
        Type("Albert");
        Press(Key.Enter);
        Rest();
        Assert.Equal("Albert", Profile.DisplayName);
        Assert.False(WindowManager.WindowIsVisible);
    }

    [Fact]
    public void The_last_tab_touched_during_a_transition_wins()
    {
        OpenMenu();
        Tap("Tabs/Settings");
        Tap("Tabs/Battle");
        TapAndRest("Tabs/Fleet");
        Assert.IsType<FleetSetupPanel>(Panel.CurrentPanel);
    }

    [Fact]
    public void The_bar_goes_and_comes_once_however_often_it_is_told()
    {
        OpenMenu();
        var shown = 1f;
        Find<MainNavBar>("Menu/Tabs").Moved += part => shown = part;
        MainNavBar.Hide();
        MainNavBar.Hide();
        Rest();
        Assert.Equal(0, shown);
        MainNavBar.Show();
        Rest();
        Assert.Equal(1, shown);
        MainNavBar.HideInstant();
        Assert.Equal(0, shown);
        MainNavBar.Show();
        Rest();
        Assert.Equal(1, shown);
    }

    [Fact]
    public void Wheel_keys_and_names_move_the_choice_which_stays_and_begins_with_enter()
    {
        OpenMenu();
        List<int> heard = [];
        ((MainNavigationSnapPanel)Panel.CurrentPanel!).OnViewChanged += heard.Add;
        Host.Touches.Move(0, Host.PlaceOf(Find("TWO AT ONE SCREEN")));
        Host.Touches.Wheel(-30);
        Step();
        Assert.Empty(heard);
        Host.Touches.Wheel(-50);
        Step();
        foreach (var key in new[] { Key.Down, Key.Down, Key.Up })
        {
            Press(key);
            Step();
        }
        Assert.Equal([6, 3, 6], heard);
        RestartProcess(saves: true);
        OpenMenu();
        Press(Key.Enter);
        Rest();
        Assert.Equal((typeof(GameRulePanel), GameType.MultiPlayerHotSeated), (Panel.CurrentPanel?.GetType(), Profile.Instance.CurrentGameType));

        StartInterfaceManager.OnChangeView("SP");
        Assert.Equal(6, MainNavigationSnapPanel.SelectedMainSnapPanelId);
        StartInterfaceManager.OnChangeView("sp");
        Assert.Equal(5, MainNavigationSnapPanel.SelectedMainSnapPanelId);
    }

    [Fact]
    public void A_window_that_turns_gets_the_other_layout_beneath_its_dialogs()
    {
        OpenMenu();
        TapAndRest("SINGLE PLAYER");
        TapAndRest("Classic");
        TextInputWindow.ShowWindow("Name", "", "", static name => Profile.SetDisplayName(name), 0, WindowPriority.None);
        TextWindow.ShowWindow("Waiting", "");
        Rest();
        Type("Ida");
        Host.Screen.Resize(540, 960);
        Rest();
        Assert.False(Assert.IsType<GameRulePanel>(Panel.CurrentPanel).IsLandscape);
        Assert.Equal(FleetSetupType.Classic, Profile.Instance.CurrentFleetSetupType);
        Answer("OK");
        Assert.Equal("Ida", Profile.Instance.ChosenName);
        Answer("Close");
        Assert.Empty(Entered);
        Press(Key.Escape);
        Rest();
        Assert.IsType<MainNavigationSnapPanel>(Panel.CurrentPanel);
    }

    [Fact]
    public void Plain_pages_stay_open_when_the_window_turns()
    {
        OpenMenu(DisplaySettings.Low);
        TapAndRest("START");
        TapAndRest("LOCAL");
        Host.Screen.Resize(540, 960);
        Rest();
        Assert.IsType<LocalMultiplayerPage>(Panel.CurrentPanel!.CurrentPage);
        Press(Key.Escape);
        Rest();
        Press(Key.Escape);
        Rest();
        Assert.IsType<StartPage>(Panel.CurrentPanel!.CurrentPage);
    }

    [Fact]
    public void A_page_and_a_tab_touched_at_once_do_not_lock_the_menu()
    {
        OpenMenu(DisplaySettings.Low);
        Tap("START");
        TapAndRest("Tabs/Fleet");
        Assert.IsType<FleetSetupPanel>(Panel.CurrentPanel);
        Press(Key.Escape);
        Rest();
        Assert.IsType<MainNavigationPanel>(Panel.CurrentPanel);
    }

    [Fact]
    public void Plain_pages_lead_into_a_match_and_back()
    {
        OpenMenu(DisplaySettings.Low);
        Assert.IsType<MainNavigationPanel>(Panel.CurrentPanel);
        TapAndRest("START");
        TapAndRest("LOCAL");
        Press(Key.Escape);
        Rest();
        TapAndRest("SINGLE PLAYER");
        Assert.IsType<GameRulePanel>(Panel.CurrentPanel);
        Press(Key.Escape);
        Rest();
        // The menu is where it was left.
        TapAndRest("Header/Back");
        Press(Key.Escape);
        Rest();
        Answer("Quit");
        Assert.True(Host.IsQuitting);
    }

    [Theory]
    [InlineData(GameType.SinglePlayer, Difficulty.Hard, "Single player · Hard", typeof(FleetSetupPanel))]
    [InlineData(GameType.MultiPlayerHotSeated, Difficulty.None, "Two at one screen", typeof(GameRulePanel))]
    [InlineData(GameType.MultiPlayerBattleRatingMatch, Difficulty.None, null, null)]
    public void Quick_start_repeats_the_last_mode(GameType type, Difficulty difficulty, string? title, Type? panel)
    {
        Options.GameOptions.EnableQuickstartButton = true;
        var setup = GameSetup.Instance;
        (setup.GameType, setup.Difficulty) = (type, difficulty);
        FastPassButton.SetFastPass(setup);
        OpenMenu(DisplaySettings.Low);
        Assert.Equal(title is not null, Find("QUICK START").Active);
        if (title is null)
            return;
        Assert.Equal(title, Find("QUICK START").GetInTree<Label>()!.Text);
        TapAndRest("QUICK START");
        Assert.Equal(panel, Panel.CurrentPanel!.GetType());
        Assert.Equal(
            (type, difficulty == Difficulty.None ? Difficulty.Easy : difficulty),
            (Profile.Instance.CurrentGameType, Profile.Instance.CurrentDifficulty));
    }

    [Fact]
    public void Asked_twice_a_match_is_entered_once()
    {
        OpenMenu();
        TapAndRest("SINGLE PLAYER");
        TapAndRest("Rules/Screen/Panes/Pane/Continue");
        var start = Find<Button>("START BATTLE");
        start.Click();
        GameSetup.Instance.StartGame();
        GameSetup.Instance.StartGame();
        Step(seconds: 3);
        Assert.Equal([GameSetup.GameScene], Entered);
    }
}
