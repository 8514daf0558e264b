/*
 * Plays friend matches between two separate runs through FriendMatch: one side calls Host with a
 * room name, the other calls Join with the same name, and callbacks tell whether the room stands
 * or the effort was in vain. The tests cover the way into the match, rooms that fail or are closed
 * to a guest, a lost server, and a fleet that has to be placed again.
 */
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

namespace Brinewake.Tests;

/// <summary>Two friends have agreed to play. One opens a room, the other one follows.</summary>
public sealed class FriendMatchTests : TwoPlayerTest
{
    /// <summary>
    /// Counts failed attempts from both runs. The test framework makes a new object for each case,
    /// so it starts at 0.
    /// </summary>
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
        // The match against the computer is kept as a snapshot, which is why it can be found
        // again.
        Assert.Equal((0, true), (inVain, Of(Bo, static () => GSMSinglePlayer.GetSnapshot() is not null)));
    }

    [Fact]
    public void Nobody_else_gets_into_the_room_and_the_wait_for_the_friend_ends()
    {
        // The room is meant for an id that is not Bo's, so he is turned away while Ida goes on
        // waiting. After the further 20 seconds she gives up, and inVain goes from 0 to 1.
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
        // Ida already holds a room of this name, so Bo's has to fail through the second callback.
        In(Bo, () => FriendMatch.Host(null, "den", () => Assert.Fail("There is such a room."), () => inVain++));
        Step(seconds: 2);
        Assert.Equal((true, 1), (Of(Ida, static () => GameSetup.IsAvailable), inVain));
        In(Bo, static () => Assert.Equal((true, false), (WindowManager.CurrentWindow is TextWindow, GameSetup.IsAvailable)));
    }

    /// <summary>Before his room stands, and while he waits in it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_loses_the_server_lets_his_friend_go(bool isOpen)
    {
        In(Ida, () =>
        {
            var stands = false;
            FriendMatch.Host(null, "den", () => stands = true, () => inVain++);
            if (isOpen)
                StepUntil(() => stands, 10, "the room stands");
            LoseLine(Ida);
        });
        var hasBoWaited = false;
        In(Bo, () =>
        {
            AwaitLoss();
            FriendMatch.Join(null, "Ida", "den", onInVain: () => hasBoWaited = true);
        });
        foreach (var game in (SeparateRun[])[Ida, Bo])
        {
            In(game, () =>
            {
                // Ida is free by the shared count, Bo by his own flag, so neither can pass for the
                // other.
                StepUntil(() => game == Ida ? inVain == 1 : hasBoWaited, 60, $"{(game == Ida ? "Ida" : "Bo")} is free");
                Answer("Close");
                Assert.Equal((false, null), (GameSetup.IsAvailable, WindowManager.CurrentWindow));
            });
        }
        // Her callback may run once, and not again when the window is closed.
        Assert.Equal(1, inVain);
    }

    /// <summary>
    /// Bo is ready when Ida wants distance, so he has to place his ships once more. She changes her mind and waits. What he had placed is gone, and
    /// he has his whole time again.
    /// </summary>
    [Fact]
    public void Who_places_his_fleet_once_more_is_waited_for_and_both_see_the_same_ships()
    {
        GoToFleets();
        In(Bo, () =>
        {
            Player.MyPlayer!.Grid.PlaceFleet(FleetSetup.DefaultFleetSetup(FleetSetupType.Standard), isLocalPlayer: true, keepInBounds: false);
            Tap("START BATTLE");
        });
        Step(seconds: 30);
        In(Ida, () =>
        {
            // Two rounds: the first changes the rule, which costs Bo his placed fleet, and the
            // second changes it back.
            foreach (var _ in (bool[])[true, false])
            {
                Tap("FLEET OPTIONS");
                Step(seconds: 1);
                Tap("Keep distance/Switch");
                Answer("Close");
            }
            Tap("START BATTLE");
        });
        In(Bo, () =>
        {
            WaitFor<FleetSetupPanel>(10);
            // With the 30 seconds that went by before, he is past 78. That he can still place his
            // ships shows that his time began anew.
            Step(seconds: 48);
            Tap("RANDOM");
            Tap("START BATTLE");
        });
        foreach (var game in (SeparateRun[])[Ida, Bo])
            In(game, () => StepUntil(static () => State == GameState.Player1Turn, 20, "the match begins"));
        // Each run hashes its own view of both fleets. Sorting by player id puts them in the same
        // order, so the two strings can be compared as they are.
        Assert.Equal(Of(Ida, ListShips), Of(Bo, ListShips));

        static string ListShips() =>
            string.Concat(from player in Player.Both orderby player.PlayerId select player.Grid.GetFleetSetup().GetHash());
    }

    /// <summary>Both are in their match and place their ships.</summary>
    void GoToFleets()
    {
        // Bo joins after the room stands, since before that there would be nothing to enter. Ida,
        // who opened it, chooses the rules for both.
        var isOpen = false;
        In(Ida, () =>
        {
            FriendMatch.Host(null, "den", () => isOpen = true);
            StepUntil(() => isOpen, 10, "the room stands");
        });
        In(Bo, static () => FriendMatch.Join(null, "Ida", "den"));
        In(Ida, () =>
        {
            WaitFor<GameRulePanel>(20);
            Tap("OneShot");
            Tap("Continue");
        });
        foreach (var game in (SeparateRun[])[Ida, Bo])
            In(game, () => WaitFor<FleetSetupPanel>(30));
    }

    string IdOf(SeparateRun game) => Of(game, static () => BAASManager.Instance.Account.BaasId!);
}
