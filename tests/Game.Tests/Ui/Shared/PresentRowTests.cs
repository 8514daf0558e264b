using Quarvel.Corvane.Tests.Backend;

namespace Quarvel.Corvane.Tests.Ui.Shared;

/// <summary>What was won is told once, to the one who has won it, whatever comes between.</summary>
public sealed class PresentRowTests : GameTest
{
    readonly PlayedServer server = new();
    bool isIdle = true;

    public PresentRowTests() : base(culture: "en-US") => Begin();

    static int? ShownRank => WindowManager.CurrentWindow is { WindowData.Arguments: PromotionWindow.Promotion(var rank, _) } ? rank : null;

    [Fact]
    public void A_present_comes_again_until_its_player_has_closed_it()
    {
        UserEventPendingRewards.NotePromotion(5);
        Step(seconds: 1);
        Assert.Equal(5, ShownRank);
        isIdle = false;
        WindowManager.KillAllWindows();
        Step(seconds: 1);
        Assert.Null(ShownRank);
        RestartProcess(saves: true);
        Begin();
        Step(seconds: 1);
        Assert.Equal(5, ShownRank);
        Close();
        Step(seconds: 1);
        Assert.Null(ShownRank);
        Assert.Empty(Presents.Waiting);
    }

    [Fact]
    public void Each_account_sees_its_own_and_the_first_one_inherits_what_was_won_before()
    {
        isIdle = false;
        UserEventPendingRewards.NotePromotion(5);
        LogIn("ida");
        Assert.Equal("ida", Assert.Single(Presents.Waiting).Account);
        LogIn("bo");
        Assert.Empty(Presents.Waiting);
        UserEventPendingRewards.NotePromotion(3);
        LogIn("ida");
        Assert.Equal(5, Assert.Single(Presents.Waiting).Read.Int("rank", 0));
    }

    [Fact]
    public void Of_two_that_were_paid_together_each_raises_the_balance_by_its_own()
    {
        GoldCurrency.Set(100);
        foreach (var amount in (int[])[50, 20])
            Presents.Note(PresentKind.Milestone, new RewardExperienceMilestoneData(100, RewardType.Gold, amount).ToDictionary());
        foreach (var (before, after) in ((string, string)[])[("30", "80"), ("80", "100")])
        {
            StepUntil(static () => WindowManager.WindowIsVisible, 2, "the next window shows");
            Assert.Equal(before, Find<Label>("GoldDisplay/Amount").Text);
            StepUntil(() => Find<Label>("GoldDisplay/Amount").Text == after, 8, "the balance has risen");
            Step(seconds: 1);
            WindowManager.CurrentWindow!.OnButtonClose();
            Step(seconds: 0.5);
        }
    }

    void Begin()
    {
        GameScenes.Connect(server).Init(null, static () => { });
        isIdle = true;
        Interface.Add(new PresentRow { IsIdle = () => isIdle });
    }

    void LogIn(string account)
    {
        BAASManager.Instance.LoginWithEmail($"{account}@example.org", "secret", static _ => { }, static error => Assert.Fail(Json.Write(error)));
        server.Tell($$"""{"profileId":"{{account}}"}""");
        Step(5);
    }

    void Close()
    {
        Press(Key.Escape);
        Step(seconds: 0.5);
        Press(Key.Escape);
    }
}
