namespace Quarvel.Corvane.Tests.Ui.Menu;

public sealed class RestartTests : MenuTest
{
    [Theory]
    [InlineData(369, 370, true, "", false)]
    [InlineData(370, 370, true, "", true)]
    [InlineData(370, 0, true, "", false)]
    [InlineData(370, 370, false, "", false)]
    [InlineData(370, 370, true, "plays", false)]
    [InlineData(370, 370, true, "waits for a friend", false)]
    public void A_long_absence_from_the_menu_restarts_the_game(int seconds, int longest, bool isArmed, string meanwhile, bool restarts)
    {
        OpenMenu();
        RemoteConfigManager.RestartTimeoutInSeconds = longest;
        RestartHandler.IsArmed = isArmed;
        if (meanwhile == "plays")
            _ = GameStateManager.Instance;
        else if (meanwhile.Length > 0)
            ModeStart.HostWifi();
        Host.Minimise();
        Step(seconds: 1);
        // Told twice, the first time counts.
        Host.Minimise();
        Step(seconds: seconds - 1);
        Host.Minimise(false);
        Host.Minimise(false);
        Step(seconds: 5);
        Assert.Equal(restarts ? [BootSceneManager.BootScene, BaseRotationHandler.StartScene] : [], Entered);
    }

    [Fact]
    public void Asked_for_several_times_it_restarts_once_until_the_menu_is_reached()
    {
        OpenMenu();
        RestartHandler.RestartApplication();
        RestartHandler.RestartApplication();
        Step(seconds: 0.2);
        RestartHandler.RestartApplication();
        Step(seconds: 5);
        Assert.Equal([BootSceneManager.BootScene, BaseRotationHandler.StartScene], Entered);
        Assert.False(RestartHandler.IsRestarting);

        RestartHandler.RestartApplication();
        Step(seconds: 5);
        Assert.Equal([BootSceneManager.BootScene, BaseRotationHandler.StartScene], Entered);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_invitation_that_was_being_prepared_does_not_hold_up_the_next_one(bool hasLink)
    {
        OpenMenu();
        var (links, sheet) = (new PlayedLinks(), new PlayedSheet());
        (Invitations.Links, Invitations.Sheet) = (links, sheet);
        var invitation = new Invitation("menu", "Ahoy", "Come aboard", "plate.png");
        Assert.True(invitation.Send(static () => { }));
        if (hasLink)
            links.Answer!("http://short", null);
        RestartHandler.RestartApplication();
        Step(seconds: 10);
        Assert.Empty(sheet.Sent);
        Assert.True(invitation.Send(static () => { }));
    }

    [Fact]
    public void In_the_middle_of_a_match_it_leaves_nothing_of_it_behind()
    {
        OpenMenu();
        StartMatch();
        Step(seconds: 10);
        Assert.True(GameStateManager.IsAvailable);
        RestartHandler.RestartApplication();
        Step(seconds: 5);
        Assert.Equal((false, false), (GameStateManager.IsAvailable, GameSetup.IsAvailable));
        Assert.IsType<MainNavigationSnapPanel>(Panel.CurrentPanel);
    }
}
