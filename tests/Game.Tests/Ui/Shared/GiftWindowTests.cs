using Quarvel.Corvane.Tests.Backend;

namespace Quarvel.Corvane.Tests.Ui.Shared;

public sealed class GiftWindowTests : GameTest
{
    readonly PlayedServer server = new();

    public GiftWindowTests() : base(culture: "en-US")
    {
        BuiltInContent.Register(Host.Assets);
        GameScenes.Connect(server).Init(null, static () => { });
        server.Tell("""{"profileId":"p1"}""");
        Step(3);
    }

    [Fact]
    public void A_gift_speaks_its_players_language_and_says_which_ship_it_completes()
    {
        Localization.Choose("de");
        Show(new("a")
        {
            Headline = "Ahoy!", Translations = new() { ["de"] = new("Ahoi!", "Zur Regatta") }, UniBlueprints = 150, Emblem = 12,
        });
        Assert.Equal(("Ahoi!", "Zur Regatta"), (Find<Label>("Words/Title").Text, Find<Label>("Words/Description").Text));
        Assert.False(Find("Words/Ship").Active);
        Open("""{"id":"a","uniBlueprints":150,"emblem":12}""", blueprints: 150);
        Assert.True(Find("Words/Ship").Active);
        Tap("Wear");
        Assert.Equal((12, Texts.Of("Windows/Worn")), (Profile.GetPlayerData().EmblemId, Find<Label>("Words/Thanks").Text));
        Tap("Buttons/Close");
        Step(seconds: 1);

        Show(new("b") { Headline = "Ahoy!", Gold = 10 });
        Assert.Equal("Ahoy!", Find<Label>("Words/Title").Text);
        Open("""{"id":"b","gold":10}""", blueprints: 150);
        Assert.Equal(Texts.Of("Windows/All of it is yours"), Find<Label>("Words/Thanks").Text);
    }

    void Show(Gift gift)
    {
        GiftWindow.ShowWindow(gift);
        Step(seconds: 4);
    }

    void Open(string gift, int blueprints)
    {
        Tap("Words/Claim");
        server.Tell($$$"""{"response":{"gift":{{{gift}}},"currencyMap":{"FreeBlueprints":{"balance":{{{blueprints}}} } } } }""");
        Step(seconds: 4);
    }
}
