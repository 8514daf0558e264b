using System.Globalization;

namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>A language of which only one screen is translated.</summary>
public sealed class SelectLanguageWindowTests : MenuTest
{
    readonly PlayedLanguage danish = new("Danish", ("General", """{ "Effects": "Lyde" }"""), ("Windows", """{ "OK": "Godt" }"""));

    public override void Dispose()
    {
        danish.Dispose();
        base.Dispose();
    }

    [Fact]
    public void The_menu_speaks_the_chosen_language_at_once_and_from_then_on()
    {
        OpenMenu();
        TapAndRest("Tabs/Settings");
        Choose("da", "Close");
        Assert.Equal("Effects", Word("Effects"));
        Choose("da", "OK");
        Assert.IsType<MenuPanel>(Panel.CurrentPanel);
        Assert.Equal(("Lyde", "Music"), (Word("Effects"), Word("Music")));
        Choose("en", "Godt");
        Assert.Equal("Effects", Word("Effects"));
        Choose("da", "OK");

        RestartProcess();
        Assert.Equal("da", Localization.Current.LanguageCode);

        string Word(string setting) => Find<Label>($"{setting}/Entry").Text;
    }

    [Fact]
    public void Languages_bear_their_own_names_and_the_one_that_holds_is_marked()
    {
        SelectLanguageWindow.ShowWindow();
        Rest();
        Assert.Equal(("Dansk", "English"), (Find<Label>("da/Name").Text, Find<Label>("en/Name").Text));
        Answer("OK");
        Localization.Choose("xx");
        Assert.Equal("en", Localization.Current.LanguageCode);
    }

    [Theory]
    [InlineData("da-DK", "da")]
    [InlineData("sw-KE", "en")]
    public void A_first_start_speaks_the_language_of_the_system(string system, string spoken)
    {
        Localization.SystemLanguage = CultureInfo.GetCultureInfo(system);
        Assert.Equal(spoken, Localization.Current.LanguageCode);
    }

    void Choose(string code, string answer)
    {
        SelectLanguageWindow.ShowWindow();
        Rest();
        TapAndRest($"Languages/List/Content/{code}");
        Answer(answer);
    }
}
