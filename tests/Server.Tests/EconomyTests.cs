/*
 * Checks what the shop scripts and rewards do to a player's balances: each is booked once, at the
 * server's price, and for what was really reached. A test signs in a player, fills his purse with
 * Give, calls scripts by name with the JSON a game would send, and compares both the answer and
 * the balance read by Count. Calls with the same id stand for one call repeated, those without one
 * for new calls. Tests that need known prices or codes put edited content in place first, and
 * those that depend on time move Clock instead of waiting.
 */
using Brinewake.Server.Content;
using Brinewake.Server.Storage;

namespace Brinewake.Server.Tests;

public class EconomyTests : ServerTest
{
    /// <summary>
    /// These four stop right after the key of the price, and each use adds the amount and the
    /// closing brace, so Ship + "900}" is a whole request. More fields can be put in between.
    /// </summary>
    const string Ship = """{"ut":0,"ft":2,"unit":"Battleship US","requestedBlueprints":""";
    const string Paint = """{"ut":4,"ft":2,"level":3,"unit":"Destroyer US","colorId":"# 1012","cost":""";
    /// <summary>
    /// The right sum is 300 + 75 = 375. The 300 belongs to frame 700, which OpenShop puts in tier
    /// 4.
    /// </summary>
    const string Adornments = """{"currency":"Gold","decorations":[{"type":"Frame","cost":300,"id":700},{"type":"Emblem","cost":75,"id":1}],"requestedAmount":""";
    const string HitMarker = """{"currency":"EventCoins","eventReward":{"type":"HitMarker","cost":300,"id":5},"requestedAmount":""";

    /// <summary>Each is sent twice, as after a lost answer. None means that it was refused.</summary>
    [Theory]
    [InlineData("UnlockShipWithFreeBlueprints", Ship + "900}", "FreeBlueprints", 1000, 100, "\"consumed\":900")]
    [InlineData("UnlockShipWithFreeBlueprints", Ship + "900}", "FreeBlueprints", 899, 899, "\"consumed\":0")]
    [InlineData("UnlockShipWithFreeBlueprints", Ship + "900,\"unprocupbs\":\"5\"}", "FreeBlueprints", 899, 4, "\"consumed\":900")]
    [InlineData("UnlockShipWithFreeBlueprints", Ship + "-900}", "FreeBlueprints", 899, 899, null)]
    [InlineData("ConsumeFreeBlueprints", "{\"requestedBlueprints\":30}", "FreeBlueprints", 30, 0, "\"consumed\":30")]
    [InlineData("UnlockPaintJobWithFreeBlueprints", Paint + "100}", "FreeBlueprints", 250, 150, "\"consumed\":100")]
    [InlineData("UnlockPaintJobWithFreeBlueprints", Paint + "100}", "FreeBlueprints", 99, 99, "\"consumed\":0")]
    [InlineData("UnlockPaintJobWithFreeBlueprints", Paint + "1}", "FreeBlueprints", 250, 250, null)]
    [InlineData("UnlockEmblemWithFreeBlueprints", """{"requestedBlueprints":75,"et":1,"name":"Anchor"}""", "FreeBlueprints", 75, 0, "\"consumed\":75")]
    [InlineData("UnlockEmblemWithFreeBlueprints", """{"requestedBlueprints":75,"et":2,"name":"None"}""", "FreeBlueprints", 75, 75, null)]
    [InlineData("UnlockDecorations", Adornments + "375}", "Gold", 400, 25, "\"consumed\":375")]
    [InlineData("UnlockDecorations", Adornments + "375}", "Gold", 374, 374, "\"error\":")]
    [InlineData("UnlockDecorations", Adornments + "2}", "Gold", 400, 400, null)]
    [InlineData("UnlockEventReward", HitMarker + "300}", "EventCoins", 300, 0, "\"consumed\":300")]
    [InlineData("UnlockEventReward", HitMarker + "300}", "EventCoins", 10, 10, "\"error\":")]
    [InlineData("UnlockEventReward", HitMarker + "0}", "EventCoins", 300, 300, null)]
    [InlineData("PurchaseTokenChangeUserName", "{}", "Gold", 150, 50, "\"tokenChangeUserName\":1")]
    [InlineData("PurchaseTokenChangeUserName", "{}", "Gold", 99, 99, "\"error\":")]
    [InlineData("PurchaseTokenChangeCustomPortrait", "{}", "Gold", 100, 0, "\"tokenChangeCustomPortrait\":1")]
    [InlineData("PurchaseTokenChangeCustomPortrait", """{"cost":50}""", "Gold", 100, 100, null)]
    [InlineData("PurchaseUserItem", """{"itemId":"boosters","quantity":2}""", "Gold", 150, 50, "\"items\":{\"boosters\":2}")]
    [InlineData("PurchaseUserItem", """{"itemId":"boosters","quantity":2}""", "Gold", 99, 99, "\"items\":{}")]
    [InlineData("PurchaseUserItem", """{"itemId":"boosters","quantity":-2}""", "Gold", 150, 150, null)]
    [InlineData("PurchaseUserItem", """{"itemId":"gold","quantity":1}""", "Gold", 150, 150, null)]
    public async Task A_purchase_costs_its_price_once(string script, string request, string currency, long before, long after, string? told)
    {
        // The prices in the rows hold for the content that OpenShop writes. Finds sent along are
        // added before paying: 899 + 5 - 900 = 4, where 899 alone buys nothing.
        using var folder = OpenShop();
        var line = await SignIn();
        await Give(line, currency, before);
        // Both tries carry the id "a" and must get the same kind of answer, the second without
        // paying again.
        for (var tries = 0; tries < 2; tries++)
        {
            var answer = await line.Call(script, new Document(request), "a");
            // Too small a balance is still a good answer that tells of nothing consumed or of an
            // error. A wrong price or item is refused, and then the text holds a reason_code.
            Assert.Equal(told is not null, answer.IsGood);
            Assert.Contains(told ?? "reason_code", answer.Text, StringComparison.Ordinal);
        }
        Assert.Equal(after, await Count(line, currency));
    }

    [Fact]
    public async Task A_paint_is_sold_once_for_each_ship()
    {
        using var folder = OpenShop();
        var line = await SignIn();
        await Give(line, CurrencyId.FreeBlueprints, 1000);
        // The second entry repeats the first as a new call. It is told 100 consumed like the
        // first, but the balance stays at 900; another paint or another ship costs again.
        foreach (var (ship, paint, left) in new[] { (2, 1012, 900), (2, 1012, 900), (2, 1013, 800), (3, 1012, 700) })
        {
            var answer = await line.Call("UnlockPaintJobWithFreeBlueprints", new { cost = 100, ut = 4, ft = ship, colorId = $"# {paint}" });
            Assert.Contains("\"consumed\":100", answer.Text, StringComparison.Ordinal);
            Assert.Equal(left, await Count(line, CurrencyId.FreeBlueprints));
        }
    }

    [Fact]
    public async Task What_was_found_counts_once_whichever_call_brings_it()
    {
        var line = await SignIn();
        // 25 found and 10 spent leave 15. The next call brings the same finds under the same id,
        // so it just spends: 15 - 5 = 10.
        await Unlock(10, "\"unprocupbs\":\"25\",\"unprocupbsId\":\"a\"", 15);
        await Unlock(5, "\"unprocupbs\":\"25\",\"unprocupbsId\":\"a\"", 10);
        // A new id counts anew: 10 + 9 - 1 = 18. The step after it spends 1 and may add no more
        // than 5000 less the 25 + 9 = 34 already counted.
        await Unlock(1, "\"unprocupbs\":\"9\",\"unprocupbsId\":\"b\"", 18);
        // Nobody finds so much in so short a time.
        await Unlock(1, "\"unprocupbs\":\"900000\",\"unprocupbsId\":\"c\"", 17 + 5000 - 34);

        async Task Unlock(int plans, string finds, long left)
        {
            // The last two of the three braces write one, which closes the request that Ship
            // opened.
            await line.Call("UnlockShipWithFreeBlueprints", new Document($"{Ship}{plans},{finds}}}"));
            Assert.Equal(left, await Count(line, CurrencyId.FreeBlueprints));
        }
    }

    [Fact]
    public async Task An_award_is_paid_once_and_only_for_what_was_reached()
    {
        var line = await SignIn();
        // The amounts in the request are claims of the game and must not matter: xp1200 and xp3800
        // together pay 75, not 10000.
        var ask = new Document("""{"currency":"Gold","extraData":{"xp1200":9999,"xp3800":1}}""");
        Assert.Equal(Reason.NotReached, (await line.Call("AwardMilestoneRewardCurrency", ask)).Reason);
        Assert.Equal(Reason.NotReached, (await line.Call("v_2_1_0/ClaimRankPromotionReward", new { rank = 3 })).Reason);
        await line.Call(new ReportFinds { GainedXp = 3800 });

        // One call pays both milestones together. The second call has no id of its own to repeat,
        // so it is the record that knows they are paid.
        Assert.Equal((75, 75), await Award("AwardMilestoneRewardCurrency", ask, CurrencyId.Gold));
        Assert.Equal((null, 75), await Award("AwardMilestoneRewardCurrency", ask, CurrencyId.Gold));
        // The reference names one milestone, yet the whole window of 75 is doubled, and the amount
        // of 5000 is ignored.
        var twice = new Document("""{"currency":"Gold","reference":"xp3800","amount":5000}""");
        Assert.Equal((75, 150), await Award("DoubleCurrencyAward", twice, CurrencyId.Gold));
        Assert.Equal((null, 150), await Award("DoubleCurrencyAward", twice, CurrencyId.Gold));

        // Rank 3 pays 125 once. Rank 5 then pays 225 for what is still unclaimed, which makes 350.
        foreach (var (rank, claimed, balance) in new[] { (3, 125L, 125L), (3, 0L, 125L), (5, 225L, 350L) })
        {
            var told = (await line.Call("v_2_1_0/ClaimRankPromotionReward", new { rank })).Read<Promotion>();
            Assert.Equal((claimed, balance), (told.ClaimedUniBlueprints, await Count(line, CurrencyId.FreeBlueprints)));
        }

        // Each window doubles what it shows, whichever was paid last.
        var milestone = new Document("""{"currency":"FreeBlueprints","extraData":{"xp400":20}}""");
        Assert.Equal((20, 370), await Award("AwardMilestoneRewardCurrency", milestone, CurrencyId.FreeBlueprints));
        // The milestone was paid last, but lvl3 is doubled first and still brings its own 125.
        // From 370 the balances run 495, 515 and 740.
        foreach (var (reference, paid, balance) in new[] { ("lvl3", 125, 495), ("xp400", 20, 515), ("lvl5", 225, 740) })
        {
            var watched = new Document($$"""{"currency":"FreeBlueprints","reference":"{{reference}}"}""");
            Assert.Equal((paid, balance), await Award("DoubleCurrencyAward", watched, CurrencyId.FreeBlueprints));
        }

        // The parts of the tuple are evaluated from left to right, so the balance is read after
        // the call has paid.
        async Task<(long? Awarded, long Balance)> Award(string script, Document request, string currency) =>
            ((await line.Call(script, request)).Read<Awarded>().Amount, await Count(line, currency));
    }

    /// <summary>By that a game knows the first answer, when it comes again, from what it has heard since.</summary>
    [Fact]
    public async Task An_answer_says_from_which_version_of_the_record_it_is()
    {
        var line = NewLine();
        var welcome = VersionOf(await line.SignIn(AnonymousId.New()));
        var ask = new { gainedXp = 1200 };
        // The same request under two ids is two reports, so the version has to rise between them.
        var first = VersionOf(await line.Call(ReportFinds.Name, ask, "a"));
        var second = VersionOf(await line.Call(ReportFinds.Name, ask, "b"));
        Assert.True(welcome < first && first < second);
        // Repeating "a" must bring back the version of its first answer, although the record has
        // moved on. The heartbeat shows the current one and does not raise it.
        Assert.Equal((first, second), (VersionOf(await line.Call(ReportFinds.Name, ask, "a")), VersionOf(await line.Call(new Heartbeat()))));

        static long VersionOf(Answer answer) => (long)answer.Read<Record>()[Protocol.RecordVersion]!;
    }

    [Theory]
    [InlineData("v_2_1_0/ClaimRankPromotionReward", """{"rank":-2147483648}""")]
    [InlineData("AwardMilestoneRewardCurrency", """{"currency":"Gold","extraData":{"xp01200":1,"xp+1200":1,"xp 1200":1}}""")]
    [InlineData("UnlockPaintJobWithFreeBlueprints", """{"cost":100,"ut":-1,"colorId":"#"}""")]
    [InlineData("UnlockDecorations", """{"requestedAmount":0,"decorations":[null],"currency":"Gold"}""")]
    [InlineData("UnlockDecorations", """{"requestedAmount":0,"decorations":[],"currency":"Gold"}""")]
    [InlineData("v_2_1_0/ConsumeBlueprintBoosts", """{"consumingBlueprints":[null]}""")]
    [InlineData("ConsumeFreeBlueprints", """{"requestedBlueprints":1,"unprocupbs":"-9"}""")]
    [InlineData("DoubleCurrencyAward", """{"currency":"Gold","reference":"xp1200","amount":9}""")]
    public async Task Nobody_gets_rich_by_a_strange_request(string script, string request)
    {
        // The player first earns all that is due to him: 25 for the milestone and 25 for doubling
        // it. A strange request must leave him at 50 Gold and no blueprints.
        var line = await SignIn();
        await line.Call(new ReportFinds { GainedXp = 1200 });
        await line.Call("AwardMilestoneRewardCurrency", new Document("""{"currency":"Gold","extraData":{"xp1200":25}}"""));
        await line.Call("DoubleCurrencyAward", new { currency = "Gold", reference = "xp1200" });
        // It may be refused or answered with nothing, but must not end as Failed. That covers null
        // entries, negative finds and other spellings of 1200, which would pay twice if they
        // counted as milestones of their own.
        Assert.NotEqual(Reason.Failed, (await line.Call(script, new Document(request))).Reason);
        Assert.Equal((50, 0), (await Count(line, CurrencyId.Gold), await Count(line, CurrencyId.FreeBlueprints)));
    }

    /// <summary>Who signs in for the first time tells all of it with his scores.</summary>
    [Fact]
    public async Task What_was_gained_before_there_was_a_line_comes_with_the_scores()
    {
        var line = await SignIn();
        // The finds and the experience ride on a call without any scores and must both count: 5
        // blueprints at once, and 1200 experience for the milestone below.
        await line.Call(new ProcessOfflineScores([]) { Unprocupbs = 5, UnprocupbsId = "a", GainedXp = 1200 });
        Assert.Equal(5, await Count(line, CurrencyId.FreeBlueprints));
        Assert.Equal(25, (await line.Call("AwardMilestoneRewardCurrency", new Document("""{"currency":"Gold","extraData":{"xp1200":25}}""")))
            .Read<Awarded>().Amount);
    }

    [Fact]
    public async Task A_clock_that_was_a_week_ahead_holds_back_no_reward_for_long()
    {
        var line = await SignIn();
        Clock.Move(TimeSpan.FromDays(7));
        // This report comes while the clock stands seven days ahead. After the clock is set back,
        // 400 + 800 must reach 1200 within the hour, not after the week has passed.
        await line.Call(new ReportFinds { GainedXp = 400 });
        Clock.Move(TimeSpan.FromDays(-7));
        await line.Call(new ReportFinds { GainedXp = 800 });
        Clock.Move(TimeSpan.FromHours(1));
        Assert.Equal(25, (await line.Call("AwardMilestoneRewardCurrency", new Document("""{"currency":"Gold","extraData":{"xp1200":25}}""")))
            .Read<Awarded>().Amount);
    }

    [Fact]
    public async Task Videos_pay_up_to_their_daily_limit()
    {
        var line = await SignIn();
        for (var day = 1; day <= 2; day++)
        {
            // Code 2 pays 25 Gold four times a day. Up to then code 1 comes 8 seconds after a paid
            // video and is refused; the next round begins at 10 seconds and is paid. From the
            // fifth round on code 2 pays nothing, so code 1 no longer follows too closely and is
            // paid.
            for (var videos = 0; videos < 6; videos++)
            {
                Assert.Equal(videos < 4, await IsPaid(2));
                Clock.Move(TimeSpan.FromSeconds(8));
                Assert.Equal(videos >= 4, await IsPaid(1)); // nobody watches a film in so little time
                Clock.Move(TimeSpan.FromSeconds(2));
            }
            // 4 videos at 25 make 100 a day, and the second day must start with a fresh limit.
            Assert.Equal(day * 100, await Count(line, CurrencyId.Gold));
            Clock.Move(TimeSpan.FromDays(1));
        }

        async Task<bool> IsPaid(int code) =>
            (await line.Call("AwardRewardedVideo", new { code })).Text.Contains("\"valid\"", StringComparison.Ordinal);
    }

    /// <summary>Nobody shall watch a sixth video for nothing.</summary>
    [Fact]
    public async Task With_the_last_booster_of_a_day_a_game_hears_that_there_is_no_more()
    {
        var line = await SignIn();
        for (var video = 1; video <= 6; video++)
        {
            var told = (await line.Call(new AwardRewardedVideo(1))).Read<AwardRewardedVideo.Answer>();
            // The fifth answer carries both: it is paid and already says that there are no more.
            // The sixth says just the latter.
            Assert.Equal((video <= 5, video >= 5), (told.Valid is true, told.NoMoreBoosters is true));
            // Without this pause a video would be refused for coming too soon, and the limit would
            // not be tested.
            Clock.Move(TimeSpan.FromSeconds(10));
        }
    }

    [Fact]
    public async Task A_booster_covers_the_next_finds_and_a_super_booster_one()
    {
        var line = await SignIn();
        await Give(line, CurrencyId.Boosters, 1);
        await Give(line, CurrencyId.SuperBoosters, 2);
        // The one booster covers five finds, three here and two in the next call. Each super
        // booster covers a single find, so the third has no amtIap.
        Assert.Equal("""[{"ut":600,"ft":0,"amtAds":10,"amtIap":50},{"ut":2,"ft":3,"amtAds":10,"amtIap":50},{"ut":2,"ft":3,"amtAds":10}]""", await Boost(3));
        // Three finds are sent, but the booster has just two left, and the uncovered find is
        // missing from the answer.
        Assert.Equal("""[{"ut":600,"ft":0,"amtAds":10},{"ut":2,"ft":3,"amtAds":10}]""", await Boost(3));
        Assert.Equal("[]", await Boost(1));

        async Task<string> Boost(int finds)
        {
            // Numbers come partly as text, as in "600", and must be read alike. The first find
            // differs from the rest, so that the order of the answer can be seen.
            string[] found = ["""{"ut":"600","ft":0,"ca":2}""", .. Enumerable.Repeat("""{"ut":2,"ft":3,"ca":"40"}""", finds - 1)];
            var answer = await line.Call("v_2_1_0/ConsumeBlueprintBoosts", new Document($"{{\"consumingBlueprints\":[{string.Join(',', found)}]}}"));
            return Json.Write(answer.Read<Record>()["blueprintBoosts"]);
        }
    }

    [Fact]
    public async Task A_gift_waits_whole_until_it_is_opened_and_is_given_once()
    {
        using var folder = new EditedFolder(Get<ContentFiles>());
        // The code is written here with hyphens and mixed case, while below it is typed in other
        // ways. All must meet in the same code.
        folder.Write("awards", """
            {"giftCodes":{"7KQX-m3wd-T9HB":{"gold":50,"uniBlueprints":25,"emblem":12,
                "headline":"Ahoy!","translations":{"de":{"headline":"Ahoi!"}}},"OLDOLDOLDOLD":{"until":"2020-01-01T00:00:00Z"}}}
            """);
        var own = AnonymousId.New();
        var line = NewLine();
        Assert.True((await line.SignIn(own)).Read<Told>().GiftCodeIsAvailable);
        // The valid code is sent twice in different spellings. As long as the gift is unopened,
        // the second time is no error.
        foreach (var (code, status) in new[]
        {
            ("none", "codeUnknown"), ("oldoldoldold", "codeExpired"), (" 7kqx m3wd-t9hb", "codeValid"), ("7KQXM3WDT9HB", "codeValid"),
        })
            Assert.Equal(status, (await line.Call(new SubmitGiftCode(code))).Read<SubmitGiftCode.Answer>().Result.Status);
        // Submitting a code only lays the gift aside; nothing is paid before AwardGift.
        Assert.Equal(0, await Count(line, CurrencyId.Gold));

        // Single, although the code was sent twice. The sign-in is what brings the gift to the
        // game.
        var gift = Assert.Single((await line.SignIn(own)).Read<Told>().Gifts!);
        Assert.Equal((50, 25, 12), (gift.Gold, gift.Blueprints, gift.Emblem));
        // There is no French translation, so the headline of the gift itself is used.
        Assert.Equal(("Ahoi!", "Ahoy!"), (gift.In("de").Headline, gift.In("fr").Headline));
        // The 9000 blueprints claimed by the game are ignored, and the 25 of the content are paid.
        Assert.Equal(gift.Id, (await line.Call(new AwardGift(gift.Id, Ubps: 9000))).Read<AwardGift.Answer>().Gift?.Id);
        Assert.Null((await line.Call(new AwardGift(gift.Id))).Read<AwardGift.Answer>().Gift);
        Assert.Equal((50, 25), (await Count(line, CurrencyId.Gold), await Count(line, CurrencyId.FreeBlueprints)));
        Assert.Null((await line.SignIn(own)).Read<Told>().Gifts);
        // Once opened, the code is told as used and no longer as valid.
        Assert.Equal("codeUsed", (await line.Call(new SubmitGiftCode(gift.Id))).Read<SubmitGiftCode.Answer>().Result.Status);
    }

    /// <summary>He is heard again an hour later, or once a clock that went wrong is right.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-5)]
    public async Task Who_tries_codes_is_soon_no_longer_heard_and_a_short_one_holds_for_nobody(int hours)
    {
        using var folder = new EditedFolder(Get<ContentFiles>());
        folder.Write("awards", """{"giftCodes":{"7KQXM3WDT9HB":{"gold":50}}}""");
        var line = await SignIn();
        var most = Get<ServerSettings>().GuessesForAccount;
        // Wrong codes get a good answer, so it is the count that closes the door. After that even
        // the right code is refused with TooManyCalls.
        for (var guess = 0; guess < most; guess++)
            Assert.True((await line.Call(new SubmitGiftCode($"GUESS{guess}"))).IsGood);
        Assert.Equal(Reason.TooManyCalls, (await line.Call(new SubmitGiftCode("7KQXM3WDT9HB"))).Reason);
        // With -5 the guesses lie in the future. They must not count until the clock has caught up
        // with them.
        Clock.Move(TimeSpan.FromHours(hours));
        Assert.Equal("codeValid", (await line.Call(new SubmitGiftCode("7KQXM3WDT9HB"))).Read<SubmitGiftCode.Answer>().Result.Status);

        // The code stands in the content just as it is typed, yet is answered as unknown, because
        // four letters are too few.
        folder.Write("awards", """{"giftCodes":{"AHOY":{"gold":50}}}""");
        Assert.Equal("codeUnknown", (await line.Call(new SubmitGiftCode("AHOY"))).Read<SubmitGiftCode.Answer>().Result.Status);
    }

    [Fact]
    public async Task An_invitation_is_paid_once_and_only_after_its_match()
    {
        var line = await SignIn();
        var ask = new { CTA = "TryQuickMatch" };
        Assert.Equal(Reason.NotReached, (await line.Call("AwardCallToActionCurrency", ask)).Reason);
        // The booking of a finished quick match is stored directly, so no match has to be played.
        // The award goes by such a booking for this player.
        await Get<Commits>().Store(database => database.Bookings.Add(
            new Booking { Player = line.Line.ProfileId!, Script = "ChampionshipFinishQuickmatch", Id = "a", Answer = "{}" }));
        // The first call pays 75. The second gets an answer without an amount, and the balance
        // stays.
        foreach (var awarded in new long?[] { 75, null })
        {
            Assert.Equal(awarded, (await line.Call("AwardCallToActionCurrency", ask)).Read<Awarded>().Amount);
            Assert.Equal(75, await Count(line, CurrencyId.Gold));
        }
    }

    /// <summary>
    /// These three name just the fields that the tests read from larger answers. The defaults stand
    /// for what an answer leaves out.
    /// </summary>
    sealed record Told(Gift[]? Gifts = null, bool GiftCodeIsAvailable = false);
    sealed record Promotion(long ClaimedUniBlueprints);
    /// <summary>
    /// The amount stays null when the answer has no "awarded", which is how the tests tell an award
    /// already paid from one of 0.
    /// </summary>
    sealed record Awarded([property: System.Text.Json.Serialization.JsonPropertyName("awarded")] long? Amount = null);

    static Task<Answer> Give(TestLine line, string currency, long amount) =>
        line.Call(new Give { Currencies = new() { [currency] = amount } });

    /// <summary>
    /// A currency the player has never had may be missing from the answer and counts as 0, so tests
    /// can ask for it without giving any first.
    /// </summary>
    static async Task<long> Count(TestLine line, string currency) =>
        (await line.Call(new Give())).Read<Give.Answer>().Currencies.GetValueOrDefault(currency);

    /// <summary>
    /// The caller must dispose of the folder, and does so with using, so that the prices hold until
    /// the test ends.
    /// </summary>
    EditedFolder OpenShop()
    {
        var folder = new EditedFolder(Get<ContentFiles>());
        folder.Write("properties", """{"customizationCost":{"t1":75,"t4":300},"eventRewardCost":{"t8":300}}""");
        folder.Write("adornments", """{"adornments":[{"kind":"Frame","id":700,"name":"Gilt","tier":4,"picture":"gilt.png"}]}""");
        folder.Write("constants", """{"GoldCost":{"tokenChangeUserName":100,"tokenChangeCustomPortrait":100}}""");
        // A booster costs 50 Gold, so two of them turn 150 into 50, and 99 is one short.
        folder.Write("shop", """
            {
                "paintByShip": [650, 650, 250, 250, 50], "paintByKind": {"1": 50},
                "items": {"boosters": {"currency": "Gold", "price": 50, "brings": {"BPBoostAds": 1}}}
            }
            """);
        return folder;
    }
}
