using Quarvel.Corvane.Tests.Backend;

namespace Quarvel.Corvane.Tests.Profiles;

public sealed class MilestoneTests : GameTest
{
    readonly PlayedServer server = new();

    readonly List<RewardExperienceMilestoneData> told = [];

    public MilestoneTests() : base(showsContent: false) => ExperienceMilestones.Received += told.Add;

    [Fact]
    public void A_reward_is_asked_for_until_the_server_has_answered()
    {
        Assert.Equal([2400L, 3000L, 3800L], ExperienceMilestones.GetMilestonesInRange(1700, 3800).Select(static milestone => milestone.Experience));
        Reach(1200); // nobody answers
        RestartProcess(saves: true);
        ExperienceMilestones.Received += told.Add;
        Connect();
        Reach(3799);
        Assert.Equal("""{"currency":"Gold","extraData":{"xp1200":25}}""", Json.Write(server.Refuse(Reason.NotReached)));
        Assert.Equal("""{"currency":"FreeBlueprints","extraData":{"xp400":20,"xp2400":30}}""", Json.Write(server.Tell("""{"response":{}}""")));
        Step();

        Reach(3800);
        server.Reply(new Answer(200, Reason.None, "<html>"));
        Step();
        ExpectError("not readable");
        // The server may have paid: it is asked the same again, though more has come since.
        Reach(7800);
        Assert.Equal(["xp1200", "xp3800"], ((Record)server.Tell("""{"response":{"awarded":75}}""")["extraData"]!).Keys);
        server.Refuse(Reason.NotReached); // blueprints
        Step();
        Assert.Equal(new RewardExperienceMilestoneData(3800, RewardType.Gold, 75), told[^1]);
        Reach(7800);
        Assert.Equal(["xp7800"], ((Record)server.Tell("""{"response":{"awarded":50}}""")["extraData"]!).Keys);
        server.Tell("""{"response":{"awarded":50}}""");
        Step();
        Assert.Equal([(7800, 50), (5600, 50)], told.TakeLast(2).Select(static reward => (reward.Experience, reward.Amount)));
        Reach(7800);
        Assert.False(server.AwaitsAnswer);
    }

    /// <summary>Another account has taken its notes from this device, and the server knows only what it was asked first.</summary>
    [Fact]
    public void Who_comes_back_to_his_account_is_paid_for_each_milestone_though_an_answer_was_lost()
    {
        Connect();
        Reach(1200);
        server.Refuse(Reason.NoAnswer);
        server.Refuse(Reason.NoAnswer);
        Step();
        Profile.Forget();
        Connect();
        Reach(3800);
        Assert.Equal(["xp1200"], ((Record)server.Tell("""{"response":{"awarded":25}}""")["extraData"]!).Keys);
        Assert.Equal(["xp400"], ((Record)server.Tell("""{"response":{"awarded":20}}""")["extraData"]!).Keys);
        Step(2);
        Assert.Equal(["xp3800"], ((Record)server.Tell("""{"response":{"awarded":50}}""")["extraData"]!).Keys);
        Assert.Equal(["xp2400"], ((Record)server.Tell("""{"response":{"awarded":30}}""")["extraData"]!).Keys);
        Step(2);
        Assert.Equal([(1200, 25), (400, 20), (3800, 50), (2400, 30)], told.Select(static reward => (reward.Experience, reward.Amount)));
        Assert.False(server.AwaitsAnswer);
    }

    /// <summary>Nothing else would remind him of it before his next match.</summary>
    [Fact]
    public void Once_a_silent_server_is_back_it_is_asked_again()
    {
        BuiltInContent.Register(Host.Assets);
        UserFlags.HasSeenTutorial = true;
        GameScenes.Connect(server);
        GameScenes.Start();
        StepUntil(() => server.AwaitsAnswer, 5, "the game signs in");
        server.Tell("""{"profileId":"p1"}""");
        StepUntil(static () => StartInterfaceManager.Instance is not null, 5, "the menu comes");
        Reach(1200);
        Step(seconds: 25); // all that he has won has gone up
        server.Refuse(Reason.NoAnswer);
        server.Refuse(Reason.NoAnswer);
        Step();
        Assert.False(server.AwaitsAnswer);
        server.FindAgain();
        server.Tell("""{"profileId":"p1"}""");
        StepUntil(() => server.AwaitsAnswer, 5, "the game asks for the reward");
        Assert.Equal("""{"currency":"Gold","extraData":{"xp1200":25}}""", Json.Write(server.Asked));
    }

    [Fact]
    public void Each_adornment_of_a_climb_is_told_and_had_once()
    {
        BuiltInContent.Register(Host.Assets);
        Reach(4699);
        Reach(9000);
        Reach(9000);
        Assert.Equal(["Lighthouse", "Scroll"], told.Select(static reward => reward.Adornment!.LocalizedTitle));
        Assert.Equal((true, DurableOwnType.Earned), (Profile.Instance.Emblems.Get(101)!.IsNew, Profile.Instance.NamePlates.Get(101)!.OwnType));
        Assert.Single(Profile.Instance.Emblems);
    }

    [Fact]
    public void An_invitation_leads_to_its_mode_once()
    {
        var modes = new List<CallToActionType>();
        CallToActionNavigator.SetPendingNavigation(CallToActionType.TryQuickMatch);
        for (var visit = 0; visit < 2; visit++)
            CallToActionNavigator.ExecutePendingNavigation(modes.Add);
        Assert.Equal([CallToActionType.TryQuickMatch], modes);
    }

    [Fact]
    public void An_invitation_is_rewarded_when_its_match_was_played()
    {
        Assert.Equal(CallToActionType.TryQuickMatch, CallToActionHelper.GetCallToAction(GameType.SinglePlayer));
        Assert.Equal(CallToActionType.None, CallToActionHelper.GetCallToAction(GameType.MultiPlayerQuickmatch));
        CallToActionHelper.MarkCTAStarted(CallToActionType.TryQuickMatch, GameType.SinglePlayer);
        CallToActionHelper.CheckCTACompletion(GameType.SinglePlayer);
        Assert.Equal(CallToActionType.None, CallToActionHelper.GetPendingRewardType());
        CallToActionHelper.CheckCTACompletion(GameType.MultiPlayerQuickmatch);
        Assert.Equal(CallToActionType.TryQuickMatch, CallToActionHelper.GetPendingRewardType());
        CallToActionHelper.OnProcessConstants(new() { ["TryQuickMatch"] = new Record { ["amount"] = 100L } });
        Assert.Equal(
            (100, "Gold", GameType.SinglePlayer),
            (CallToActionHelper.GetRewardAmount(CallToActionType.TryQuickMatch),
            CallToActionHelper.GetRewardCurrencyName(CallToActionType.TryQuickMatch),
                CallToActionHelper.GetCTASourceGameType(GameType.None)));
        CallToActionHelper.ClearCTAState(CallToActionType.TryQuickMatch);
        Assert.Equal((CallToActionType.None, CallToActionType.None), (CallToActionHelper.GetPendingRewardType(), CallToActionHelper.GetStartedCTA()));
    }

    static void Reach(long experience)
    {
        Profile.Data.ExperiencePoints = experience;
        Profile.Instance.Init();
        ExperienceMilestones.HandleMilestoneAutoRewardClaiming();
    }

    void Connect()
    {
        GameScenes.Connect(server).Init(null, static () => { });
        server.Tell("""{"profileId":"p1"}""");
        Step(3);
    }
}
