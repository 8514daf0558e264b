namespace Quarvel.Corvane.Tests.Ui.Menu;

public sealed class ConsentTests : MenuTest
{
    [Theory]
    [InlineData("de", "Yes", true)]
    [InlineData("de", "No", false)]
    [InlineData("us", null, true)]
    [InlineData(null, null, true)]
    public void Who_lives_where_the_law_wants_it_is_asked_once(string? country, string? answer, bool isGiven)
    {
        OpenMenu();
        BAASManager.Instance.Account.CountryCode = country;
        var ended = 0;
        Ask();
        if (answer is not null)
        {
            Assert.Equal(0, ended);
            Tap($"Consent/Question/Answers/{answer}");
        }
        Assert.Equal((1, isGiven), (ended, UserEventGDPRCompliance.UserGaveConsent));
        RestartProcess();
        OpenMenu();
        Ask();
        Assert.Equal((2, isGiven), (ended, UserEventGDPRCompliance.UserGaveConsent));

        void Ask()
        {
            UserEventGDPRCompliance.HandleEvent(GDPRConsent.Instance!.Show, () => ended++);
            Step(2);
        }
    }
}
