using Quarvel.Corvane.Tests.Backend;
using Quarvel.Corvane.Tests.Ui.Menu;

namespace Quarvel.Corvane.Tests.Ui.Battle;

/// <summary>The results invite to another way to play, and later hand out what it has earned.</summary>
public sealed class OtherModeTests : MenuTest
{
    const CallToActionType Invitation = CallToActionType.TryQuickMatch;
    readonly PlayedServer server = new() { Welcome = "{\"profileId\":\"p1\"}" };

    [Fact]
    public void Who_accepts_stands_in_the_search_for_an_opponent()
    {
        ShowWaysOn();
        Assert.Equal("Your first one earns 75 gold", Find<Label>("Other mode/Words/Reward").Text);
        Tap("Other mode/Try");
        WaitForMenu();
        Assert.Equal(
            (Invitation, GameType.SinglePlayer), (CallToActionHelper.GetStartedCTA(), CallToActionHelper.GetCTASourceGameType(GameType.None)));
        Answer();
        Rest();
        Assert.IsType<MatchmakingWindow>(WindowManager.CurrentWindow);
    }

    [Fact]
    public void What_was_promised_is_due_after_the_first_such_match_however_it_began()
    {
        CallToActionHelper.CheckCTACompletion(GameType.MultiPlayerQuickmatch);
        ShowWaysOn();
        Assert.False(CallToActionHelper.HasPendingReward(Invitation));
        CallToActionHelper.CheckCTACompletion(GameType.MultiPlayerQuickmatch);
        Assert.True(CallToActionHelper.HasPendingReward(Invitation));
    }

    [Theory]
    [InlineData(Reason.NoAnswer, true)]
    [InlineData(Reason.NotReached, true)]
    [InlineData(Reason.DamagedRequest, false)]
    public void Only_a_refusal_takes_the_reward_away(int reason, bool isKept)
    {
        Earn();
        ShowWaysOn();
        Tap("Other mode/Try");
        if (!isKept)
            ExpectError("Failed to claim CTA reward: TryQuickMatch");
        Assert.Equal("TryQuickMatch", server.Refuse(reason)["CTA"]);
        Rest();
        Assert.Equal((isKept, isKept), (CallToActionHelper.HasPendingReward(Invitation), Host.Scenes.FindObject("Other mode") is not null));
        if (!isKept)
            return;
        Tap("Other mode/Try");
        server.Tell("""{"awarded":75,"currencyMap":{"Gold":{"balance":75}}}""");
        Rest();
        Assert.Equal((false, 75), (CallToActionHelper.HasPendingReward(Invitation), GoldCurrency.Amount));
        Assert.Equal("Reward received", Find<Label>("Other mode/Words/Description").Text);
    }

    [Theory]
    [InlineData(false, false, false, false)]
    [InlineData(true, true, false, false)]
    [InlineData(true, true, true, true)]
    public void It_offers_nothing_that_cannot_be_opened(bool isOnline, bool isSwitchedOff, bool hasEarned, bool isShown)
    {
        RemoteConfigManager.DisableTryOtherGameModesView = isSwitchedOff;
        if (hasEarned)
            Earn();
        ShowWaysOn(isOnline);
        Assert.Equal(isShown, Host.Scenes.FindObject("Other mode") is not null);
    }

    static void Earn()
    {
        CallToActionHelper.MarkCTAStarted(Invitation, GameType.SinglePlayer);
        CallToActionHelper.CheckCTACompletion(GameType.MultiPlayerQuickmatch);
    }

    /// <summary>Wins a match against the computer and reads its results to their end.</summary>
    void ShowWaysOn(bool isOnline = true)
    {
        Options.GameOptions.EnableDailyBattlesWindowInResultScreen = false;
        if (isOnline)
            GameScenes.Connect(server);
        OpenMenu();
        Options.GameOptions.EnableAutoSkipPagesInResultScreen = Options.GameOptions.EnableFastResultsScreen = true;
        WinMatch();
        StepUntil(() =>
        {
            if (WindowManager.WindowIsVisible)
                Press(Key.Escape);
            return Find<PagedView>("Results/Pages").Page == (int)ResultsPage.FinalView;
        }, 40, "the last page shows");
        Rest();
        Answer();
        Step();
    }

    /// <summary>The server has nothing to say, whatever it was asked.</summary>
    void Answer()
    {
        while (server.AwaitsAnswer)
            server.Tell("{}");
    }
}
