/*
 * Plays the server and the video advertiser by hand to check what a video earns: doubled
 * blueprints after a promotion, tickets from a button, a larger daily gift. The constructor
 * connects to the played server, answers with a profile id and lends a video that waits for its
 * end. A test then opens a window or a button, sends the video's notices through End and answers
 * the game's requests with Tell, with steps in between so that the game can act on them.
 */
using Brinewake.Gallery;
using Quarvel.Corvane.Tests.Backend;

namespace Quarvel.Corvane.Tests.Ui.Shared;

/// <summary>Buttons that bring money for a video. A lent one stands in for those that nobody brings yet.</summary>
public sealed class VideoButtonTests : GameTest
{
    readonly PlayedServer server = new();
    readonly PlayedAd video;

    public VideoButtonTests() : base(culture: "en-US")
    {
        GameScenes.Connect(server).Init(null, static () => { });
        server.Tell("""{"profileId":"p1"}""");
        Step(3);
        // With EndsAtOnce off the video stays open until a test tells its notices, so what happens
        // meanwhile can be checked too.
        video = PlayedAdvertiser.Lend(new() { EndsAtOnce = false }).Video!;
    }

    [Fact]
    public void A_promotion_pays_and_a_video_pays_it_once_more()
    {
        PromotionWindow.ShowWindow(rank: 12);
        Step(seconds: 0.5);
        // Tell answers the waiting request and gives back what the game had sent, so one line
        // checks both directions.
        Assert.Equal(12, QVHelper.SafeIntCast(server.Tell("""{"response":{"valid":true,"claimedUniBlueprints":150,"claimedRank":12}}""")["rank"]));
        Step(seconds: 5);
        Assert.Equal("+150", Find<Label>("UniBlueprints/Amount").Text);
        Tap("Double it");
        End(AdNotice.Rewarded, AdNotice.Closed);
        Assert.Equal("""{"currency":"FreeBlueprints","reference":"lvl12","amount":150}""", Json.Write(server.Tell("""{"response":{"awarded":150}}""")));
        Step(seconds: 2);
        // The 150 of the promotion and the 150 awarded for the video are shown as one sum, 300.
        Assert.Equal("+300", Find<Label>("UniBlueprints/Amount").Text);
        Assert.False(Find("Double it").Active);
    }

    [Fact]
    public void A_promotion_has_room_for_its_longest_name_a_ship_and_a_video()
    {
        Localization.Choose("ru");
        FreeBlueprintCurrency.Set(1200);
        PromotionWindow.ShowWindow(rank: 7, amount: 150);
        Step(seconds: 5);
        Assert.True(Find("Words/Ship").Active && Find("Words/Double it").Active);
        Tap("Buttons/Close");
        Step(seconds: 1);
        Assert.False(WindowManager.WindowIsVisible);
    }

    [Fact]
    public void Without_videos_or_money_a_promotion_only_congratulates()
    {
        AdsManager.Kill();
        PromotionWindow.ShowWindow(rank: 12);
        Step(seconds: 0.5);
        server.Tell("""{"response":{"valid":true,"claimedUniBlueprints":150,"claimedRank":12}}""");
        Step(seconds: 5);
        Assert.Equal((true, false), (Find("UniBlueprints").Active, Find("Double it").Active));
        Tap("Close");
        Step(seconds: 1);
        PromotionWindow.ShowWindow(rank: 13);
        Step(seconds: 0.5);
        // The claim of rank 13 is refused, so no money is shown, and the window says what is
        // waiting instead.
        server.Refuse(Reason.NotReached);
        Step(seconds: 1);
        Assert.False(Find("UniBlueprints").Active);
        Assert.StartsWith("325 universal blueprints are waiting", Find<Label>("Waiting").Text, StringComparison.Ordinal);
    }

    /// <summary>
    /// The player stands at rank 5. A claim is pending while both the server's rank and the one
    /// claimed here are below that: 4 and 1 are, 4 and 5 are not, 5 and 1 are not. Without a rank
    /// from the server nothing is pending either.
    /// </summary>
    [Theory]
    [InlineData(null, 1, false)]
    [InlineData(4, 1, true)]
    [InlineData(4, 5, false)]
    [InlineData(5, 1, false)]
    public void A_promotion_that_nobody_has_claimed_waits_for_the_menu(int? paid, int claimedHere, bool isPending)
    {
        Profile.Data.ExperiencePoints = RuleSetSettings.Instance.GetExperiencePointsNeedForRank(5);
        Profile.Instance.Init();
        UserEventPendingRewards.LatestClaimedLocalRank = claimedHere;
        UserEventPendingRewards.ImportFromStatistics(paid is { } rank ? new() { ["claimedRankReward"] = (long)rank } : []);
        Assert.Equal(isPending, UserEventPendingRewards.IsPending);
    }

    [Fact]
    public void Tickets_can_be_tried_for_again_until_a_video_was_watched()
    {
        List<string> heard = [];
        AwardRewardedVideoButton.OnCurrencyAwarded += (currency, amount, code) => heard.Add($"{amount} {currency} for {code}");
        var button = AwardRewardedVideoButton.Make(Interface, "Test", "EventTicketDailyWindowMore");
        Assert.False(button.Owner.Active);
        button.Init(CurrencyType.BattleRatedGameTickets, code: 3, amount: 2);
        Tap("Video");
        Assert.False(button.Owner.Active);
        // A video that could not be shown uses nothing up: once the message is closed the button
        // is back, or the second tap on Video would fail.
        End(AdNotice.DisplayFailed);
        Step(seconds: 0.5);
        Tap("Buttons/Close");
        Step(seconds: 0.5);
        Tap("Video");
        End(AdNotice.Rewarded, AdNotice.Closed);
        server.Tell("""{"response":{"valid":true,"currencyMap":{"BRGameTicket":{"balance":2}}}}""");
        Step();
        Assert.Equal((false, 2), (button.Owner.Active, BattleRatedGameTicketCurrency.Amount));
        Assert.Equal(["2 BattleRatedGameTickets for 3"], heard);
    }

    [Fact]
    public void A_gift_of_tickets_has_grown_by_its_video_also_after_an_interruption()
    {
        RewardedVideoReward.DailyBattleRatedGameTicketsBonus = 1;
        DailyGiftsWindow.ShowWindow(5);
        Step(seconds: 4);
        Tap("Words/Video");
        End(AdNotice.Rewarded, AdNotice.Closed);
        server.Tell("""{"response":{"valid":true,"currencyMap":{"BRGameTicket":{"balance":6}}}}""");
        Step(seconds: 2);
        TextWindow.ShowWindow("Storm", "ahead", priority: WindowPriority.Alert);
        Step(seconds: 1);
        Tap("TextWindow/Content/Buttons/Close");
        Step(seconds: 2);
        Assert.IsType<DailyGiftsWindow>(WindowManager.CurrentWindow);
        // 5 tickets and the bonus of 1 make 6, and the gift still says so after the alert has
        // covered it and gone.
        Assert.Equal("+6", Find<Label>("BattleRatedGameTickets/Amount").Text);
    }

    /// <summary>
    /// Passes the notices on in the order given, then lets the game run a step to handle them.
    /// </summary>
    void End(params AdNotice[] notices)
    {
        Array.ForEach(notices, video.Tell);
        Step();
    }
}
