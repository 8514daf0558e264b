/*
 * Runs a server in this process and checks that a season changes the welcome and the prices only
 * on its days, and that an invitation link leads to a page that opens the game. The season test
 * writes its own content, asks what a new player is told, and moves the server's clock past the
 * end of one entry after the other. Both tests read server properties through ReadProperty, which
 * signs in a new player for each question.
 */
using System.Globalization;
using Brinewake.Server.Content;

namespace Brinewake.Server.Tests;

/// <summary>What the turn of the year brings, and how players invite others.</summary>
public sealed class SeasonTests : ServerTest
{
    protected override string[] MakeSettings(DirectoryInfo folder) => ["--Seasons", "true", "--PublicAddress", "https://sea.example"];

    [Fact]
    public async Task In_its_days_a_season_brings_a_present_and_lower_prices_that_hold_in_the_shop()
    {
        using var folder = new EditedFolder(Get<ContentFiles>());
        folder.Write("properties", """{"customizationCost":{"t1":75,"t4":299},"bpBoostAds":5}""");
        var (today, week) = (Day(0), Day(7));
        folder.Write("seasons", $$"""
            {"christmas":{"from":"{{today}}","to":"{{week}}"},"christmasBonus":{"from":"{{today}}","to":"{{Day(1)}}","percent":20} }
            """);

        // Twenty percent off turns 75 into 60, and 299 into 239.2, of which 239 is left.
        Assert.Equal((true, 20L, """{"t1":60,"t4":239}"""), await Look());
        var line = await SignIn();
        await line.Call(new Give { Currencies = new() { [CurrencyId.FreeBlueprints] = 100 } });
        var wish = new UnlockDecorations(75, [new("Emblem", 75, 1)], CurrencyId.FreeBlueprints);
        // The amount must match the price of the day, so the full 75 is refused. With 60 it
        // passes, although the item in the list still says 75.
        Assert.Equal(Reason.OtherPrice, (await line.Call(wish)).Reason);
        Assert.True((await line.Call(wish with { RequestedAmount = 60 })).IsGood);

        // After two days the bonus that ended at Day(1) is over, while christmas runs on to
        // Day(7). After nine days both are over.
        Clock.Move(TimeSpan.FromDays(2));
        Assert.Equal((true, 0L, """{"t1":75,"t4":299}"""), await Look());
        Clock.Move(TimeSpan.FromDays(7));
        Assert.Equal((false, 0L, """{"t1":75,"t4":299}"""), await Look());

        string Day(int ahead) => Clock.GetUtcNow().AddDays(ahead).ToString("MM-dd", CultureInfo.InvariantCulture);

        async Task<(bool, long, string?)> Look()
        {
            var welcome = (await NewLine().SignIn(AnonymousId.New())).Read<Record>();
            return (welcome.ContainsKey("christmas"), new RecordReader(welcome).Long("christmasBonus", 0), await ReadProperty("customizationCost"));
        }
    }

    [Fact]
    public async Task An_invitation_leads_to_a_page_that_opens_the_game_and_cannot_be_made_to_do_more()
    {
        Assert.Equal("https://sea.example/invitation", await ReadProperty("baseurl"));
        using var browser = new HttpClient { BaseAddress = new(Address) };
        browser.DefaultRequestHeaders.AcceptLanguage.ParseAdd("de-AT,en;q=0.5");
        var page = await browser.GetStringAsync(
            "/invitation?referrer=a%22b%3Cscript%3E&source=friends_list&giftcode=free", TestContext.Current.CancellationToken);
        // The quote and the brackets stay percent-encoded and the ampersand becomes an entity, so
        // the referrer cannot end the attribute. The giftcode is dropped.
        Assert.Contains("href=\"brinewake:referral?referrer=a%22b%3Cscript%3E&amp;source=friends_list\"", page, StringComparison.Ordinal);
        Assert.Contains("Das Spiel öffnen", page, StringComparison.Ordinal);
        Assert.Contains("setzt deinen Freund auf deine Liste", page, StringComparison.Ordinal);
        // A link that names nobody promises no friend.
        Assert.DoesNotContain(
            "auf deine Liste", await browser.GetStringAsync("/invitation", TestContext.Current.CancellationToken), StringComparison.Ordinal);
    }

    async Task<string?> ReadProperty(string name)
    {
        var told = await (await SignIn()).Call(new GetGeneralParameters("googlePlay", 0, "2.1.10", [], [], []));
        return told.Read<GetGeneralParameters.Answer>().GlobalProperties.GetValueOrDefault(name) is Record property ? property["value"] as string : null;
    }
}
