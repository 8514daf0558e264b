namespace Quarvel.Corvane.Tests.Ui.Menu;

public sealed class MenuPanelTests : MenuTest
{
    [Fact]
    public void An_opened_pane_stays_when_the_window_turns_and_when_the_player_returns()
    {
        OpenMenu();
        StartInterfaceManager.OpenSettings<AccountsPage>();
        Rest();
        Assert.IsType<AccountsPage>(Panel.CurrentPanel!.CurrentPage);
        TapAndRest("Headings/Help");
        Host.Screen.Resize(540, 960);
        Rest();
        TapAndRest("Tabs/Battle");
        TapAndRest("Tabs/Settings");
        Assert.IsType<HelpPage>(Panel.CurrentPanel!.CurrentPage);
        Assert.Equal("Help", Assert.Single(Find("Headings").GetAllInTree<NormalToggleButton>(), static heading => heading.IsOn).Owner.Name);
    }
}
