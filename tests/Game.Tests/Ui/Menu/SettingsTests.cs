namespace Quarvel.Corvane.Tests.Ui.Menu;

public sealed class SettingsTests : MenuTest
{
    [Fact]
    public void A_switch_is_stored_at_once()
    {
        OpenMenu();
        TapAndRest("Tabs/Settings");
        TapAndRest("Effects/Switch");
        RestartProcess();
        Assert.False(Options.GameOptions.EnableSound);
    }

    [Fact]
    public void Flat_ships_come_with_a_restart_to_which_the_player_agrees()
    {
        OpenMenu();
        TapAndRest("Tabs/Settings");
        FindAndTap("Flat ships for slow machines/Switch");
        Answer("No");
        Assert.Equal((false, false), (Find<CheckSliderButton>("Flat ships for slow machines/Switch").IsOn, Options.IsLowDisplaySettings));
        Assert.Empty(Entered);

        FindAndTap("Flat ships for slow machines/Switch");
        Answer("Yes");
        WaitForMenu();
        Assert.Equal([BootSceneManager.BootScene, BaseRotationHandler.StartScene], Entered);
        Assert.IsType<MainNavigationPanel>(Panel.CurrentPanel);
    }

    [Fact]
    public void Only_switches_that_change_something_are_offered()
    {
        OpenMenu();
        TapAndRest("Tabs/Settings");
        Assert.Equal([true, true, false], Offered());
        FindAndTap("Moving water/Switch");
        Assert.Equal([true, false, false], Offered());

        RestartProcess();
        OpenMenu(DisplaySettings.Low);
        TapAndRest("Tabs/Settings");
        Assert.Equal([false, false, true], Offered());

        bool[] Offered() => [Find("Moving water").Active, Find("Moving water under the boards").Active, Find("Quick start in the menu").Active];
    }

    [Fact]
    public void Badges_can_be_hidden_or_cleared_together()
    {
        var ship = Profile.Instance.Blueprints.GetOrAdd((UnitType.Carrier, FleetType.German, 0), static () => new(UnitType.Carrier, FleetType.German));
        ship.State = BlueprintState.Unlocked;
        OpenMenu();
        TapAndRest("Tabs/Settings");
        var mark = Find("Tabs/Ships/Icon/Badge/Mark");
        Assert.True(mark.Active);
        FindAndTap("Red badges/Switch");
        Assert.False(mark.Active);
        FindAndTap("Red badges/Switch");
        Assert.True(mark.Active);
        FindAndTap("Mark all as seen");
        Answer("Yes");
        Assert.Equal((false, BlueprintState.UnlockedAndWatched), (mark.Active, ship.State));
    }
}
