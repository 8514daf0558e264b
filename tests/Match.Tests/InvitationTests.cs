using Brinewake.Line;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

namespace Brinewake.Tests;

/// <summary>A message in the inbox leads into the room of the friend who has sent it.</summary>
public sealed class InvitationTests : TwoPlayerTest
{
    [Theory]
    [InlineData("den", true)]
    [InlineData("gone", false)]
    public void An_invitation_leads_to_the_friends_rules_as_long_as_he_waits(string invitedTo, bool isThere)
    {
        In(Ida, () =>
        {
            NetworkerTypes.Online = static () => new OnlineNetworker();
            var setup = GameSetup.Create();
            (setup.GameType, setup.RuleType, setup.FleetSetupType) = (GameType.MultiPlayerPlayWithFriends, RuleType.Chain, FleetSetupType.Standard);
            CorvaneNetworkManager.SetNetworker(NetworkerType.Online);
            CorvaneNetworkManager.CreateCustomGame("den", GameType.MultiPlayerPlayWithFriends, null);
            Step(seconds: 1);
        });
        In(Bo, () =>
        {
            NetworkerTypes.Online = static () => new OnlineNetworker();
            Profile.SetCurrentFleetSetupType(FleetSetupType.Russian);
            Step();
            Tap("Tabs/Settings");
            Step(seconds: 1);
            MessageServiceManager.OnMessagesReceived(
            [
                new()
                {
                    ["key"] = "invitation", ["pid"] = "ida", ["dsplnm"] = "Ida", ["roomn"] = invitedTo, ["rt"] = (long)RuleType.Chain,
                    ["fst"] = (long)FleetSetupType.Standard,
                },
            ]);
            Tap("Entries/Inbox");
            Step(seconds: 1);
            Tap("Join");
            if (isThere)
            {
                WaitFor<GameRulePanel>(15);
                Assert.Equal(FleetSetupType.Standard, GameSetup.Instance.FleetSetupType);
                // His seat is given to another visit, as if his line had been silent for too long.
                LineOf(Bo).Call(new JoinRoom("V 3.0", "den"), static answer => Assert.True(answer.IsGood, answer.Text));
                StepUntil(() => Host.Scenes.FindAll<Label>().Exists(static label => label.Text.StartsWith("The connection to the server", StringComparison.Ordinal)), 15, "Bo is told");
                Answer("Close");
                StepUntil(static () => Panel.CurrentPanel is not GameRulePanel && !GameSetup.IsAvailable, 5, "he is in the menu again");
                return;
            }
            StepUntil(() => Host.Scenes.FindAll<Label>().Exists(static label => label.Text.StartsWith("Nobody is waiting there", StringComparison.Ordinal)), 15, "Bo is told");
            Assert.Equal((false, FleetSetupType.Russian), (GameSetup.IsAvailable, Profile.Instance.CurrentFleetSetupType));
        });
    }
}
