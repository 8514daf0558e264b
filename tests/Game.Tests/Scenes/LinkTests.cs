using Quarvel.Corvane.Tests.Ui.Menu;

namespace Quarvel.Corvane.Tests.Scenes;

/// <summary>Links that anybody can have written. What they bring from a server stands in the trials.</summary>
public sealed class LinkTests : MenuTest
{
    [Theory]
    [InlineData("brinewake:gift?giftcode=Ahoy%20there&championship", "giftcode=Ahoy there")]
    [InlineData("brinewake:gift?a=1+1&a=2&=3&b==4&c=5?6&%61b=7", "a=2 c=5?6 ab=7")]
    [InlineData("brinewake:gift?", "")]
    [InlineData("brinewake:gift", "")]
    [InlineData("brinewake:?x=%zz", "x=%zz")]
    public void Reads_what_stands_behind_the_first_question_mark(string link, string expected) => Assert.Equal(
        expected, string.Join(' ', DeepLinkingManager.ParseQueryString(link).Select(static entry => $"{entry.Key}={entry.Value}")));

    [Fact]
    public void Opens_a_way_to_play_from_any_screen_and_what_is_unknown_changes_nothing()
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        OpenMenu();
        TapAndRest("Tabs/Settings");
        foreach (var link in new[]
        {
            "", "https://example.org?championship=pwf", "brinewake:?championship=nowhere", "brinewake:?championship=pwf%0a", "brinewake:?championship=",
            $"brinewake:?championship=pwf&x={new string('x', 3000)}", $"brinewake:?giftcode={new string('7', 500)}", "brinewake:?referrer=%00",
        })
            Follow(link);
        Assert.Equal((true, null), (Panel.CurrentPanel is MenuPanel, WindowManager.CurrentWindow));
        Follow("BRINEWAKE:view?championship=BattleRatedSalvoMatch");
        Assert.IsType<MainNavigationSnapPanel>(Panel.CurrentPanel);
        Assert.Equal(ModeStart.Of(GameType.MultiPlayerBattleRatingMatch).View, MainNavigationSnapPanel.SelectedMainSnapPanelId);
    }

    [Fact]
    public void A_link_waits_for_the_menu_and_a_code_stands_in_no_log()
    {
        const string code = "7KQXM3WDT9HB";
        DeepLinkingManager.Instance.OnDeepLinkActivated($"brinewake:gift?giftcode={code}&championship=qm");
        Assert.Equal("qm", DeepLinkingManager.GetChampionshipIdToOpen());
        OpenMenu();
        StepUntil(static () => WindowManager.CurrentWindow is not null, 10, "the player hears that no server can take the code");
        Assert.Null(DeepLinkingManager.GetChampionshipIdToOpen());
        Assert.DoesNotContain(Said, static line => line.Contains(code, StringComparison.Ordinal));
    }

    [Fact]
    public void A_link_outlives_the_restart_after_a_long_absence()
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        OpenMenu();
        Host.Minimise();
        Step(seconds: 371);
        Follow("brinewake:view?championship=pwf");
        Assert.Equal("pwf", DeepLinkingManager.GetChampionshipIdToOpen());
        Host.Platform.BringToFront();
        Step(seconds: 6);
        Assert.Equal([BootSceneManager.BootScene, BaseRotationHandler.StartScene], Entered);
        Assert.Equal(ModeStart.Of(GameType.MultiPlayerPlayWithFriends).View, MainNavigationSnapPanel.SelectedMainSnapPanelId);
    }

    [Fact]
    public void Who_was_invited_becomes_a_friend_right_after_his_first_lesson()
    {
        OpenMenu();
        UserFlags.HasSeenTutorial = false;
        TutorialManager.BeginLesson();
        Step(seconds: 5);
        DeepLinkingManager.Instance.OnDeepLinkActivated("brinewake:referral?referrer=ida");
        GameSetup.LoadStartScene();
        StepUntil(static () => Panel.CurrentPanel is InputProfileDataScreen, 15, "he is asked who he is");
        Step(seconds: 3);
        Assert.Contains(Said, static line => line.Contains("Adding referrer as friend: ida", StringComparison.Ordinal));
    }

    void Follow(string link)
    {
        DeepLinkingManager.Instance.OnDeepLinkActivated(link);
        Step(seconds: 2.5);
    }
}
