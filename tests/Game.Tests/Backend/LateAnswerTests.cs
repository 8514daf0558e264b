/*
 * Checks that late answers neither undo newer knowledge nor land in the wrong account. The
 * constructor logs p1 in at recordVersion 3 with 5 gold. Tests then put several questions and use
 * PutOff to have a later one answered first. Answers are ranked by recordVersion, and a new login
 * starts that ranking afresh. ChangeTo and AttachDevice answer the logins that open another
 * account.
 */
namespace Quarvel.Corvane.Tests.Backend;

/// <summary>Answers that come when more is known than they tell, or when another account is open.</summary>
public sealed class LateAnswerTests : GameTest
{
    readonly PlayedServer server = new();
    readonly List<string> heard = [];

    public LateAnswerTests() : base(showsContent: false)
    {
        GameScenes.Connect(server).Init(null, static () => { });
        server.Tell("""{"profileId":"p1","recordVersion":3,"currency":{"Gold":{"balance":5}}}""");
        Step(3);
    }

    [Fact]
    public void What_is_older_than_the_known_changes_nothing()
    {
        Ask();
        Ask();
        // The first question goes to the back, so version 5 arrives first and version 4 after it.
        server.PutOff();
        server.Tell("""
            {"response":{"recordVersion":5,"statistics":{"battleRating":1200},"currencyMap":{"Gold":{"balance":50}},"attributes":{"FAKECHAT":""}}}
            """);
        server.Tell("""
            {"response":{"recordVersion":4,"statistics":{"battleRating":1100,"rankedQMGames":2},"currencyMap":{"Gold":{"balance":5}},
            "attributes":{"ALLOWHIDEFLEETSETUP":"1"}}}
            """);
        Step();
        // From version 4 only the 2 ranked games count, because version 5 did not mention them.
        // Its 5 gold and rating of 1100 are outdated. Its attribute is too: version 5 told the
        // attributes without it, and that means it is off.
        Assert.Equal(
            (50, 1200, 2, false),
            (GoldCurrency.Amount, BattleRatingMatchSettings.BattleRating, QuickMatchSettings.CurrentRankedQMGames,
                Options.GameOptions.AllowHideFleetSetup));

        Ask();
        server.Tell("""{"response":{"currencyMap":{"Gold":{"balance":60}}}}"""); // from a server that does not number them
        Step();
        Assert.Equal(60, GoldCurrency.Amount);

        // It has returned to an older copy, which is true from now on.
        BAASManager.Instance.Reconnect(static () => { }, HearError);
        server.Tell("""{"profileId":"p1","recordVersion":2,"currency":{"Gold":{"balance":1}}}""");
        Step();
        Ask();
        // Version 3 is lower than the 5 from before, but higher than the 2 of the latest login, so
        // its 2 gold count.
        server.Tell("""{"response":{"recordVersion":3,"currencyMap":{"Gold":{"balance":2}}}}""");
        Step();
        Assert.Equal(2, GoldCurrency.Amount);
    }

    [Fact]
    public void A_session_that_the_line_has_renewed_tells_how_the_player_stands_from_now_on()
    {
        Ask();
        server.Tell("""{"response":{"recordVersion":9,"statistics":{"disableCustomImage":1},"currencyMap":{"Gold":{"balance":9}}}}""");
        Step();
        Assert.True(CustomPortraits.DisableImageUpload);
        // The line renews the session without the game having asked. It takes effect at once, with
        // no Step, and lowers the known version from 9 to 2.
        server.Renew("""{"profileId":"p1","recordVersion":2,"statistics":{"disableCustomImage":0},"currency":{"Gold":{"balance":1}}}""");
        Assert.Equal((1, false), (GoldCurrency.Amount, CustomPortraits.DisableImageUpload));
        Ask();
        // Measured against the old 9 this would be dropped, and 1 gold would remain.
        server.Tell("""{"response":{"recordVersion":3,"currencyMap":{"Gold":{"balance":2}}}}""");
        Step();
        Assert.Equal(2, GoldCurrency.Amount);
    }

    /// <summary>Each new identity is answered like a login.</summary>
    [Fact]
    public void A_new_name_outlives_an_answer_from_before_it()
    {
        BAASManager.Instance.LinkEmailAccount("ida@example.org", "secret", static () => { }, HearError);
        BAASManager.Instance.ChangeUniqueDisplayName("Bo", null, false, Profile.SetDisplayName, HearError);
        // The link was asked first but is answered last. Its login answer still names Ida at
        // version 4, while Bo was confirmed at version 5.
        server.PutOff();
        server.Tell("""{"response":{"uniqueName":"Bo","recordVersion":5}}""");
        server.Tell("""{"profileId":"p1","playerName":"Ida","recordVersion":4}""");
        Step(2);
        Assert.Equal("Bo", Profile.DisplayName);
    }

    /// <summary>What is asked after each login may be answered when he has already added one.</summary>
    [Fact]
    public void A_new_address_outlives_an_answer_from_before_it()
    {
        server.AsksForParameters = true;
        BAASManager.Instance.GetGeneralParameters(static () => { }, HearError);
        BAASManager.Instance.LinkEmailAccount("ida@example.org", "secret", static () => { }, HearError);
        server.PutOff();
        server.Tell("""{"profileId":"p1","recordVersion":5,"identities":{"Email":"ida@example.org"}}""");
        // Empty identities would normally mean that no address is linked. At version 4 they are
        // older than the link at version 5 and must not remove it.
        server.Tell("""{"recordVersion":4,"identities":{}}""");
        Step(2);
        Assert.True(BAASManager.IsRegisteredWithEmail);
    }

    [Fact]
    public void Who_has_changed_his_account_while_he_bought_finds_the_ship_when_he_comes_back()
    {
        BAASManager.Instance.UnlockBlueprintWithFreeBlueprints(
            new Blueprint(UnitType.Cruiser, FleetType.German), paid => heard.Add($"{paid}"), HearError);
        // Has to be read now, while the purchase is the question in front. ChangeTo moves it back
        // behind the logins.
        var id = server.AskedId;
        ChangeTo("p2");
        // This answers p1's purchase while p2 is open.
        server.Tell("""{"response":{"consumed":600,"currencyMap":{"FreeBlueprints":{"balance":10}}}}""");
        Step();
        // The paid callback and HearError write into the same list, so its single entry also
        // proves that the caller was not told of a payment.
        Assert.Equal((0, "You are not logged in to the server. The settings show your account."), (FreeBlueprintCurrency.Amount, Assert.Single(heard)));
        Assert.Empty(BAASManager.Instance.FindLeftPurchases());
        ChangeTo("p1");
        // The purchase was left with p1 under its own id, where p2 could not see it.
        Assert.Equal(id, Assert.Single(BAASManager.Instance.FindLeftPurchases()).Id);
    }

    /// <summary>What is sent waits for the disk, and in that frame the other account opens.</summary>
    [Fact]
    public void No_match_of_one_account_is_told_in_another()
    {
        BAASManager.Instance.LoginWithEmail("ida@example.org", "secret", static _ => { }, HearError);
        server.Tell("""{"profileId":"p2"}""");
        // No Step lies between the login answer and the report, so the match still belongs to p1
        // when ReportMatches is called.
        MatchCalls.Add(WrittenCall.Of(new AwardEventTickets(7)));
        BAASManager.Instance.ReportMatches();
        Step(3);
        AttachDevice("p2");
        Assert.False(server.AwaitsAnswer);
        ChangeTo("p1");
        // The report was held back under p2 and goes out with its 7 once p1 is open again.
        Assert.Equal(7L, server.Asked["xp"]);
    }

    /// <summary>By his address. What was asked before is answered later.</summary>
    void ChangeTo(string account)
    {
        BAASManager.Instance.LoginWithEmail("ida@example.org", "secret", static _ => { }, HearError);
        // Login questions are known by "kind". Others are put off until one is in front, so a
        // login must be open or the loop does not end.
        while (!server.Asked.ContainsKey("kind"))
            server.PutOff();
        server.Tell($$"""{"profileId":"{{account}}"}""");
        Step(3);
        // The login by address is followed by a second one for the device, which needs the same
        // account in its answer.
        AttachDevice(account);
    }

    /// <summary>After a login by something else.</summary>
    void AttachDevice(string account)
    {
        while (!server.Asked.ContainsKey("kind"))
            server.PutOff();
        server.Tell($$"""{"profileId":"{{account}}"}""");
        Step(3);
    }

    /// <summary>
    /// Serves only as a question whose answer can carry the player's standing. The tickets do not
    /// matter here.
    /// </summary>
    void Ask() => BAASManager.Instance.ClaimEventTickets(static () => { }, HearError);

    void HearError(ErrorDetails error) => heard.Add(ErrorWindow.GetRawErrorMessage(error));
}
