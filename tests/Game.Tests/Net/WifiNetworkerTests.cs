using Quarvel.Corvane.Tests.Ui.Menu;

namespace Quarvel.Corvane.Tests.Net;

/// <summary>Real packets on the own machine, which take real time.</summary>
public sealed class WifiNetworkerTests : MenuTest
{
    [Theory]
    [InlineData(null, "Cancel", "Your game is open: others on your network can see it now. Waiting for somebody to join…")]
    [InlineData("", "Close", "Your opponent has ended the match.")]
    [InlineData("1.0.0", "Close", "These versions do not work together.")]
    public void A_host_whose_match_comes_to_nothing_has_his_own_rules_back(string? guestVersion, string wayOut, string told)
    {
        OpenMenu();
        Profile.SetDisplayName($"Ida {Environment.ProcessId}");
        ModeStart.HostWifi();
        Rest();
        if (guestVersion is not null)
            Visit(guestVersion);
        Await(() => IsShown(told), $"the host reads \"{told}\"");
        Rest();
        Answer(wayOut);
        Assert.False(WindowManager.WindowIsVisible || CorvaneNetworkManager.IsAvailable || GameSetup.IsAvailable);
    }

    [Fact]
    public void A_host_who_leaves_says_why()
    {
        OpenMenu();
        Profile.SetDisplayName($"Ida {Environment.ProcessId}");
        ModeStart.HostWifi();
        Rest();
        object? heard = null;
        Visit().Received += (type, content) => heard = type == "SEND_DISCOREASON" ? content : heard;
        CorvaneNetworkManager.RPC_SendDisconnectReason(NetworkDisconnectReason.OpponentAborted);
        Await(() => heard is not null, "the guest is told");
        Assert.Equal(new Record { ["reason"] = (long)NetworkDisconnectReason.OpponentAborted }, heard);
    }

    [Fact]
    public void Whoever_joins_and_says_no_more_than_his_name_keeps_nobody_out()
    {
        OpenMenu();
        Profile.SetDisplayName($"Ida {Environment.ProcessId}");
        ModeStart.HostWifi();
        Rest();
        Visit("99.0.0");
        Await(static () => GameSetup.Instance.Player2Data is not null, "the host knows him");
        StepUntil(static () => !CorvaneNetworkManager.OpponentIsConnected, 16, "the host gives up on him");
        Visit("99.0.0");
        Await(static () => GameSetup.Instance.Player2Data is not null, "the next one is heard");
    }

    [Fact]
    public void Whoever_joins_a_game_that_says_nothing_is_told_so()
    {
        OpenMenu();
        var host = new SceneObject("Host").Add(new LanNetworkManager());
        var name = $"Bo {Environment.ProcessId}";
        var (isOpen, game) = (false, new Record { ["n"] = name, ["rt"] = 1L, ["fst"] = 1L, ["v"] = "99.0.0" });
        Await(() => isOpen = isOpen || host.StartGameHost(game), "a game is open"); // once: a second time its ports may be taken
        ModeStart.JoinWifi();
        CorvaneNetworkManager.ConnectToGame(Find(name, new SceneObject("Seeker").Add(new LanNetworkManager())));
        Await(static () => CorvaneNetworkManager.OpponentIsConnected, "it lets the player in");
        StepUntil(() => IsShown("The other computer no longer answers."), 16, "he is told");
        Rest();
        Answer("Close");
        Assert.False(CorvaneNetworkManager.IsAvailable || GameSetup.IsAvailable);
    }

    /// <summary>A guest without a version leaves before he has introduced himself.</summary>
    void Visit(string version)
    {
        var guest = Visit();
        if (version.Length > 0)
            guest.SendMessage("SEND_PLAYERDATA", new HumanPlayerData { Name = "Bo", AppVersion = version }.ToDictionary());
        else
            guest.Stop();
    }

    LanNetworkManager Visit()
    {
        var guest = new SceneObject("Guest").Add(new LanNetworkManager());
        var isConnected = false;
        guest.Connected += () => isConnected = true;
        guest.ConnectToHost(Find(Profile.DisplayName, guest));
        Await(() => isConnected, "the guest is let in");
        guest.SendMessage("SEND_CHATMESSAGE", new Record());
        Await(static () => CorvaneNetworkManager.OpponentIsConnected, "he is heard");
        return guest;
    }

    DiscoveredServer Find(string name, LanNetworkManager seeker)
    {
        seeker.SearchGameHosts();
        DiscoveredServer? found = null;
        Await(() => (found = seeker.DiscoveredServers.FirstOrDefault(server => server.GameName == name)) is not null, "the game is heard");
        return found!;
    }

    bool IsShown(string text) => Host.Scenes.FindAll<Label>().Exists(label => label.Text == text);

    void Await(Func<bool> condition, string what)
    {
        for (var frame = 0; frame < 900 && !condition(); frame++)
        {
            Step();
            Thread.Sleep(16);
        }
        Assert.True(condition(), $"It never came to this: {what}.");
    }
}
