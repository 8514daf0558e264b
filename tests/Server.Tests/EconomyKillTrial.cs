/*
 * Checks that a purchase or reward booked just before the server dies is neither lost nor booked
 * again when the game repeats its call. Each entry of calls gets a player of its own with 1000 of
 * its currency. All calls are then sent while their answers are held back, the balances are polled
 * until each booking is done, and the server is killed and followed by another. The pending calls
 * must then end well with the balances unchanged.
 */
using System.Net.Http.Json;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Tests;

/// <summary>The server dies after it has sold or paid, and before it has said so.</summary>
public sealed class EconomyKillTrial
{
    /// <summary>
    /// After is what remains of 1000: the first ship costs 300 and brings 7 finds, so 1000 + 7 -
    /// 300 = 707. Rewards add instead, as the milestone with 1000 + 25 = 1025.
    /// </summary>
    static readonly (string Script, string Request, string Currency, long After)[] calls =
    [
        ("UnlockShipWithFreeBlueprints", """{"requestedBlueprints":300,"unprocupbs":"7","unprocupbsId":"x"}""", "FreeBlueprints", 707),
        ("ConsumeFreeBlueprints", """{"requestedBlueprints":300}""", "FreeBlueprints", 700),
        ("UnlockPaintJobWithFreeBlueprints", """{"cost":100,"ut":4,"colorId":"# 1012"}""", "FreeBlueprints", 900),
        ("UnlockEmblemWithFreeBlueprints", """{"requestedBlueprints":75,"et":1}""", "FreeBlueprints", 925),
        ("UnlockDecorations", """{"requestedAmount":75,"decorations":[{"type":"Emblem","cost":75,"id":1}],"currency":"Gold"}""", "Gold", 925),
        ("UnlockEventReward", """{"requestedAmount":20,"eventReward":{"type":"HitMarker","cost":20,"id":2},"currency":"EventCoins"}""", "EventCoins", 980),
        ("PurchaseTokenChangeUserName", "{}", "Gold", 900),
        ("PurchaseTokenChangeCustomPortrait", "{}", "Gold", 900),
        ("v_2_1_0/ConsumeBlueprintBoosts", """{"consumingBlueprints":[{"ut":2,"ft":1}]}""", "BPBoostIAP", 999),
        ("v_2_1_0/ClaimRankPromotionReward", """{"rank":3}""", "FreeBlueprints", 1125),
        ("AwardMilestoneRewardCurrency", """{"currency":"Gold","extraData":{"xp1200":25}}""", "Gold", 1025),
        ("AwardRewardedVideo", """{"code":2}""", "Gold", 1025),
        ("ChampionshipFinishSingleplayer",
            """{"score":5,"rscore":5,"gameResultFactor":1,"unprocupbs":"7","unprocupbsId":"x"}""", "FreeBlueprints", 1007),
        ("AwardGift", """{"id":"AHOYAHOYAHOY"}""", "Gold", 1050),
    ];

    [Fact]
    public async Task Whoever_asks_again_finds_what_he_has_bought_and_has_paid_once()
    {
        var content = Directory.CreateTempSubdirectory("brinewake");
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Content"), "*.json"))
            File.Copy(file, Path.Combine(content.FullName, Path.GetFileName(file)));
        // The code is added to a copy of the content, which the server reads from its start, so
        // the edit must come before it.
        await Edit("awards", "\"giftCodes\": {}", "\"giftCodes\": {\"AHOYAHOYAHOY\":{\"gold\":50}}");
        await using var servers = await ServerGroup.Start(1, "--Content", content.FullName);
        var lines = await Task.WhenAll(calls.Select(async call =>
        {
            var line = new TestLine(servers.Addresses[0]);
            Assert.True((await line.SignIn(AnonymousId.New())).IsGood);
            // All players are prepared alike, though the experience matters just to the rank and
            // milestone entries and the code to the gift.
            await line.Call(new Give { Currencies = new() { [call.Currency] = 1000 } });
            await line.Call(new ReportFinds { GainedXp = 1700 });
            await line.Call(new SubmitGiftCode("AHOYAHOYAHOY"));
            // Set after the preparing calls. Fifteen spans of ten seconds make 150 seconds, in
            // which the old server has to die and the next one to answer.
            line.Line.Patience = [.. Enumerable.Repeat(TimeSpan.FromSeconds(10), 15)];
            return line;
        }));

        using (var http = new HttpClient())
        {
            // The rules must be in place before the first call goes out, or an answer could slip
            // through.
            foreach (var (script, _, _, _) in calls)
                await http.PostAsJsonAsync(servers.Addresses[0] + "/trial/answer", new TrialRule(script) { IsLost = true }, TestContext.Current.CancellationToken);
        }
        var answering = calls.Zip(lines, static (call, line) => line.Call(call.Script, new Document(call.Request), "a")).ToList();
        foreach (var ((script, _, currency, after), line) in calls.Zip(lines))
        {
            // Give is not among the scripts with lost answers, so the balance can be asked. Until
            // the booking shows, it must be exactly 1000; anything else but After is a wrong
            // booking.
            while (await Count(line, currency) is var balance && balance != after)
                Assert.True(balance == 1000, $"{script} left {balance}.");
        }
        // All is booked and nobody has been told: this is the moment the trial needs, and it must
        // be proved before the kill.
        Assert.DoesNotContain(answering, static answer => answer.IsCompleted);
        // KillOldest is awaited before Add begins, so the next server starts when the old one is
        // gone.
        await servers.Add(await servers.KillOldest());

        var answers = await Task.WhenAll(answering);
        foreach (var ((script, _, currency, after), line, answer) in calls.Zip(lines, answers))
        {
            Assert.True(answer.IsGood, $"{script}: {answer.Text}");
            // The script stands on both sides so that a failure names it.
            Assert.Equal((script, after), (script, await Count(line, currency)));
            await line.DisposeAsync();
        }
        content.Delete(recursive: true);

        async Task Edit(string name, string old, string better)
        {
            var file = Path.Combine(content.FullName, name + ".json");
            var text = await File.ReadAllTextAsync(file);
            // Replace would silently change nothing if the text were missing, and the gift would
            // fail much later for no visible reason.
            Assert.Contains(old, text, StringComparison.Ordinal);
            await File.WriteAllTextAsync(file, text.Replace(old, better, StringComparison.Ordinal));
        }
    }

    /// <summary>
    /// An empty Give changes nothing and answers with the balances. The indexer is enough here, as
    /// each player was given the currency he is asked about.
    /// </summary>
    static async Task<long> Count(TestLine line, string currency) =>
        (await line.Call(new Give())).Read<Give.Answer>().Currencies[currency];
}
