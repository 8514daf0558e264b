namespace Quarvel.Corvane.Tests.Ui.Menu;

public sealed class SelectCountryWindowTests : GameTest
{
    [Fact]
    public void A_flag_is_found_by_a_part_of_its_name_with_accents_or_without()
    {
        var told = new List<string>();
        Profile.On_ProfileCountryFlagChanged += told.Add;
        SelectCountryWindow.ShowWindow();
        Step(seconds: 0.5);
        // His own flag is in view at once.
        Assert.True(Find<Label>("US/Name").Owner.ActiveInTree);
        Type("zéal");
        Step(seconds: 0.5);
        Tap("NZ");
        Step(seconds: 0.5);
        SelectCountryWindow.ShowWindow();
        Step(seconds: 0.5);
        Type("finl");
        Press(Key.Enter);
        Step(seconds: 0.5);
        Assert.False(WindowManager.WindowIsVisible);
        Assert.Equal(["NZ", "FI"], told);
        Assert.Equal("FI", Profile.Instance.CountryCode);
    }

    [Fact]
    public void A_screen_that_turns_during_a_search_leaves_room_for_all_flags()
    {
        SelectCountryWindow.ShowWindow();
        Step(seconds: 0.5);
        Type("finl");
        Host.Screen.Resize(540, 960);
        Step(seconds: 0.5);
        Host.Screen.Resize(960, 540);
        Step(seconds: 0.5);
        Assert.InRange(Find<ScrollView>("List").Owner.Element!.Height, 200, 540);
    }
}
