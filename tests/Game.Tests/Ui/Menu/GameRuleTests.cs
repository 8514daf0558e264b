namespace Quarvel.Corvane.Tests.Ui.Menu;

public sealed class GameRuleTests : MenuTest
{
    [Fact]
    public void The_second_of_two_quick_clicks_chooses_nothing_on_the_screen_that_comes()
    {
        OpenMenu();
        Tap("SINGLE PLAYER");
        StepUntil(static () => Panel.CurrentPanel is GameRulePanel, 5, "the rules come");
        var (rules, place) = (Profile.Instance.CurrentRuleType, Find("FourShot").Element!);
        TapAt(place.ToScreen(place.Area.Center));
        Rest();
        Assert.Equal(rules, Profile.Instance.CurrentRuleType);
        TapAndRest("FourShot");
        Assert.NotEqual(rules, Profile.Instance.CurrentRuleType);
    }

    [Fact]
    public void Choices_stay_for_the_next_visit_even_without_a_match()
    {
        OpenMenu();
        TapAndRest("SINGLE PLAYER");
        Tap("Hard");
        Tap("FourShot");
        Tap("Classic");
        TapAndRest("Keep distance/Switch");
        TapAndRest("Header/Back");
        var profile = Profile.Instance;
        Assert.Equal(
            (Difficulty.Hard, RuleType.FourShot, FleetSetupType.Classic, true),
            (profile.CurrentDifficulty, profile.CurrentRuleType, profile.CurrentFleetSetupType, profile.CurrentRuleSetExtensionKeepDistanceEnabled));
    }

    [Fact]
    public void A_Russian_fleet_keeps_its_distance_whatever_the_player_wants()
    {
        OpenMenu();
        TapAndRest("SINGLE PLAYER");
        TapAndRest("Russian");
        Assert.True(Find<CheckSliderButton>("Keep distance/Switch").IsOn);
        TapAndRest("Keep distance/Switch");
        Assert.True(WindowManager.WindowIsVisible);
        Assert.True(Find<CheckSliderButton>("Keep distance/Switch").IsOn);
        Answer("Close");
        TapAndRest("Header/Back");
        Assert.True(Profile.Instance.CurrentRuleSetExtensionKeepDistanceEnabled);
        TapAndRest("SINGLE PLAYER");
        TapAndRest("Classic");
        Assert.False(Find<CheckSliderButton>("Keep distance/Switch").IsOn);
    }

    [Fact]
    public void Two_at_one_screen_have_no_salvo_and_leave_it_to_who_plays_alone()
    {
        Profile.SetCurrentRuleType(RuleType.Salvo);
        OpenMenu();
        Drag(new(1100, 100), new(800, 100));
        Rest();
        TapAndRest("TWO AT ONE SCREEN");
        Assert.False(Find("Pane/Salvo").Active);
        TapAndRest("Header/Back");
        Assert.Equal(RuleType.Salvo, Profile.Instance.CurrentRuleType);
        TapAndRest("TWO AT ONE SCREEN");
        TapAndRest("Pane/Chain");
        TapAndRest("Header/Back");
        Assert.Equal(RuleType.Chain, Profile.Instance.CurrentRuleType);
    }
}
