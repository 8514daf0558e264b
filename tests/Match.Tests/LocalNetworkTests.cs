using Quarvel.Corvane;
using Quarvel.Corvane.Chat;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

namespace Brinewake.Tests;

/// <summary>Two people at two computers in one network, without any server.</summary>
public sealed class LocalNetworkTests : RoadTest
{
    readonly SeparateRun ida;
    readonly SeparateRun bo;

    public LocalNetworkTests() => (ida, bo) = (StartRun("Ida"), StartRun("Bo"));

    [Fact]
    public void They_find_each_other_agree_on_the_rules_and_play()
    {
        In(ida, () =>
        {
            Begin("Ida");
            Tap("LOCAL NETWORK");
            Step(seconds: 1);
            Tap("Open");
            Step(seconds: 1);
        });
        In(bo, () =>
        {
            Begin("Bosse");
            Tap("LOCAL NETWORK");
            WaitInTime(
                () => Host.Scenes.FindAll<Label>().Exists(static label => label.Text == "Ida"
                    && label.Owner.GetInParents<WifiGameListWindow>() is not null), "Ida's game is listed");
            Step(seconds: 1);
            Tap("Ida");
        });
        In(ida, () =>
        {
            WaitInTime(static () => Panel.CurrentPanel is GameRulePanel && !Panel.TransitionPlaying, "Ida chooses the rules");
            Tap("Chain");
        });
        In(bo, () => WaitInTime(static () => Panel.CurrentPanel is GameRulePanel, "Bo sees the rules"));
        Talk();
        In(ida, () => Tap("Continue"));
        foreach (var game in (SeparateRun[])[ida, bo])
        {
            In(game, () =>
            {
                WaitInTime(static () => Panel.CurrentPanel is FleetSetupPanel && !Panel.TransitionPlaying, "the fleet is placed");
                Tap("RANDOM");
                Tap("START BATTLE");
            });
        }
        In(ida, () =>
        {
            WaitInTime(static () => State == GameState.Player1Turn, "Ida begins");
            Step(seconds: 1);
            Shoot(TilesOf(Enemy, withShip: true)[0]);
        });
        In(bo, () => WaitInTime(static () => Player.MyPlayer!.Grid.GetGridMarkerCount().Hits == 1, "Bo is hit"));
    }

    [Fact]
    public void Over_Bluetooth_one_opens_a_game_the_other_joins_it_and_hears_when_he_is_left()
    {
        In(ida, () => ChooseBluetooth("Ida", "Open a game"));
        In(bo, () => ChooseBluetooth("Bosse", "Join a game"));
        foreach (var game in (SeparateRun[])[ida, bo])
            In(game, () => WaitInTime(static () => Panel.CurrentPanel is GameRulePanel && !Panel.TransitionPlaying, "both see the rules"));
        Talk();
        In(ida, () => Tap("Continue"));
        foreach (var game in (SeparateRun[])[ida, bo])
            In(game, () => WaitInTime(static () => Panel.CurrentPanel is FleetSetupPanel && !Panel.TransitionPlaying, "the fleet is placed"));
        In(ida, () =>
        {
            Press(Key.Escape);
            Answer("Retreat");
            WaitFor<MainNavigationSnapPanel>();
        });
        In(bo, () =>
        {
            WaitInTime(() => IsShown("Your opponent has ended the match."), "Bo hears that Ida has left");
            Answer("Close");
            WaitFor<MainNavigationSnapPanel>();
        });
    }

    [Fact]
    public void Who_finds_nobody_over_Bluetooth_is_told_what_to_do() => In(bo, () =>
    {
        ChooseBluetooth("Bosse", "Join a game");
        StepUntil(() => IsShown("Let the other player open a game first, then join."), 40, "Bo is told");
        Answer("Close");
        Assert.False(CorvaneNetworkManager.IsAvailable);
    });

    bool IsShown(string text) => Host.Scenes.FindAll<Label>().Exists(label => label.Text == text);

    void Talk()
    {
        In(ida, static () =>
        {
            ChatClient.SendChatMessageToOpponent("Ahoy");
            Assert.Equal(ChatClient.ClientId, ChatClient.Instance!.StreamChat[0].PlayerData!.Id); // or her own word would look like his
        });
        In(bo, () =>
        {
            WaitInTime(static () => ChatClient.Instance!.StreamChat.Count > 0, "Bo hears Ida");
            var said = ChatClient.Instance!.StreamChat[0];
            Assert.Equal(("Ida", "Ahoy", false), (said.PlayerData!.Name, said.Message, said.PlayerData.Id == ChatClient.ClientId));
        });
    }

    void ChooseBluetooth(string name, string choice)
    {
        NetworkerTypes.OffersBluetooth = true;
        Begin(name, view: 7);
        Tap("BLUETOOTH");
        Answer(choice);
    }

    void Begin(string name, int view = 3)
    {
        Profile.SetDisplayName(name);
        MainNavigationSnapPanel.SelectedMainSnapPanelId = view;
        StartProgram();
        Step(seconds: 1);
    }

    /// <summary>Real packets need real time, so the games may not run ahead of it.</summary>
    void WaitInTime(Func<bool> condition, string what)
    {
        for (var frame = 0; frame < 1200 && !condition(); frame++)
        {
            Step();
            Thread.Sleep(5);
        }
        Assert.True(condition(), $"It never came to this: {what}.");
    }
}
