using Quarvel.Corvane.Networking;
using Quarvel.Corvane.Tests.Ui.Menu;

namespace Quarvel.Corvane.Tests.Net;

/// <summary>Real packets on the own machine, which take real time.</summary>
public sealed class WifiNetworkerTests : MenuTest
{
    [Theory]
    [InlineData(false, "Cancel")]
    [InlineData(true, "Close")]
    public void A_host_whose_match_comes_to_nothing_has_his_own_rules_back(bool hasGuest, string wayOut)
    {
        OpenMenu();
        Profile.SetDisplayName($"Ida {Environment.ProcessId}");
        ModeStart.HostWifi();
        Rest();
        if (hasGuest)
            ComeAndGo();
        Answer(wayOut);
        Assert.False(WindowManager.WindowIsVisible || CorvaneNetworkManager.IsAvailable || GameSetup.IsAvailable);
    }

    /// <summary>A guest who leaves before he has introduced himself.</summary>
    void ComeAndGo()
    {
        var guest = new SceneObject("Guest").Add(new LanNetworkManager());
        var isConnected = false;
        guest.Connected += () => isConnected = true;
        guest.SearchGameHosts();
        DiscoveredServer? found = null;
        Await(() => (found = guest.DiscoveredServers.FirstOrDefault(static server => server.GameName == Profile.DisplayName)) is not null, "the game is heard");
        guest.ConnectToHost(found!);
        Await(() => isConnected, "the guest is let in");
        Step(seconds: 0.5);
        guest.Stop();
        Await(() => Host.Scenes.FindAll<Label>().Exists(static label => label.Text == "Your opponent has ended the match."), "the host hears of it");
        Rest();
    }

    void Await(Func<bool> condition, string what)
    {
        for (var frame = 0; frame < 240 && !condition(); frame++)
        {
            Step();
            Thread.Sleep(16);
        }
        Assert.True(condition(), $"It never came to this: {what}.");
    }
}
