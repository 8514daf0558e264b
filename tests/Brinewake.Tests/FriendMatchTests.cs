using Brinewake.Server.Scripts;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

namespace Brinewake.Tests;

/// <summary>Two friends have agreed to play. One opens a room, the other one follows.</summary>
public sealed class FriendMatchTests : TwoPlayerTest
{
    int inVain;

    [Fact]
    public void Who_is_in_a_match_against_the_computer_follows_a_friend_and_finds_it_again()
    {
        var (ida, bo) = (IdOf(Ida), IdOf(Bo));
        In(Bo, () => StartMatch(RuleType.OneShot));
        var isOpen = false;
        In(Ida, () =>
        {
            FriendMatch.Host(bo, "den", () => isOpen = true, () => inVain++);
            StepUntil(() => isOpen, 10, "the room stands");
        });
        In(Bo, () =>
        {
            FriendMatch.Join(ida, "Ida", "den", onInVain: () => inVain++);
            WaitFor<GameRulePanel>(20);
        });
        In(Ida, () => WaitFor<GameRulePanel>());
        Assert.Equal((0, true), (inVain, Of(Bo, static () => GSMSinglePlayer.GetSnapshot() is not null)));
    }

    [Fact]
    public void Nobody_else_gets_into_the_room_and_the_wait_for_the_friend_ends()
    {
        In(Ida, () => FriendMatch.Host("somebody else", "den", null, () => inVain++));
        Step(seconds: 2);
        In(Bo, () => FriendMatch.Join(null, null, "den"));
        Step(seconds: 2);
        In(Bo, static () => Assert.Equal((true, false), (WindowManager.CurrentWindow is TextWindow, GameSetup.IsAvailable)));
        Assert.Equal((0, true), (inVain, Of(Ida, static () => GameSetup.IsAvailable)));
        Step(seconds: 20);
        In(Ida, static () => Assert.Equal((true, false), (WindowManager.CurrentWindow is TextWindow, GameSetup.IsAvailable)));
        Assert.Equal(1, inVain);
    }

    [Fact]
    public void Whose_room_does_not_open_reads_why()
    {
        In(Ida, static () => FriendMatch.Host(null, "den"));
        Step(seconds: 2);
        In(Bo, () => FriendMatch.Host(null, "den", () => Assert.Fail("There is such a room."), () => inVain++));
        Step(seconds: 2);
        Assert.Equal((true, 1), (Of(Ida, static () => GameSetup.IsAvailable), inVain));
        In(Bo, static () => Assert.Equal((true, false), (WindowManager.CurrentWindow is TextWindow, GameSetup.IsAvailable)));
    }

    [Fact]
    public void Who_loses_the_server_lets_his_friend_go()
    {
        In(Ida, () =>
        {
            Get<TrialSwitch>().Add(new TrialRule(CreateRoom.Name) { Status = 503, Reason = Reason.NoAnswer });
            FriendMatch.Host(null, "den", null, () => inVain++);
            StepUntil(() => inVain == 1, 60, "the friend can be told");
            Answer("Close");
            Assert.Equal((1, false), (inVain, GameSetup.IsAvailable));
        });
    }

    string IdOf(SeparateRun game) => Of(game, static () => BAASManager.Instance.Account.BaasId!);
}
