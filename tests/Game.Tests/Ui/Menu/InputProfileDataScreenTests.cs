namespace Quarvel.Corvane.Tests.Ui.Menu;

public sealed class InputProfileDataScreenTests : MenuTest
{
    [Fact]
    public void A_newcomer_says_who_he_is_and_goes_on_to_the_menu()
    {
        OpenMenu();
        InputProfileDataScreen.Show();
        Rest();
        TapAndRest("Choices/Name/Change");
        Type("Li");
        Answer("OK");
        Answer("Close"); // two letters are no name
        Assert.Equal("", Profile.Instance.ChosenName);
        Tap("Input");
        Type("na");
        Answer("OK");
        Assert.Equal("Lina", Profile.Instance.ChosenName);
        Assert.Equal("Lina", Find<Label>("Choices/Name/Name").Text);
        TapAndRest("Choices/Name/Change");
        Tap("Input");
        Type(" B");
        Answer("OK");
        Assert.Equal("Lina B", Find<Label>("Choices/Name/Name").Text);

        TapAndRest("Choices/Flag/Change");
        Tap("Search");
        Type("alban");
        Rest();
        TapAndRest("AL");
        TapAndRest("Choices/Portrait/Change");
        TapAndRest("PortraitPerson_3");
        Assert.Equal(("AL", AvatarType.PortraitPerson_3), (Profile.Instance.CountryCode, Profile.Instance.ActiveAvatar!.AvatarType));
        Assert.Equal("Albania", Find<Label>("Choices/Flag/Country").Text);
        TapAndRest("Choices/Continue");
        Assert.IsType<MainNavigationSnapPanel>(Panel.CurrentPanel);
    }
}
