using System.Diagnostics;
using System.Net;
using System.Text;
using Brinewake.Tests;
using LiteNetLib;
using LiteNetLib.Utils;

namespace Quarvel.Corvane.Tests.Net;

/// <summary>Real packets on the own machine, which take real time.</summary>
public sealed class LanNetworkManagerTests : GameTest
{
    readonly LanNetworkManager host = new("trial");
    readonly List<string> heard = [];
    readonly List<string> lost = [];

    public LanNetworkManagerTests()
    {
        OwnMachine.TakeFreePorts();
        new SceneObject("Host").Add(host);
        host.Received += (type, content) => heard.Add($"{type} {Json.Write(content)}");
        host.Lost += _ => lost.Add("host");
        Open(host, "Ida");
    }

    [Fact]
    public void A_cut_of_eight_seconds_costs_no_word_and_a_long_one_is_told_to_both()
    {
        var address = FindHost();
        using var road = new UnsteadyRoad(address);
        var guest = new SceneObject("Guest").Add(new LanNetworkManager("trial"));
        var isConnected = false;
        guest.Connected += () => isConnected = true;
        guest.Lost += _ => lost.Add("guest");
        guest.ConnectToHost(new DiscoveredServer { Address = road.Address, GameName = "Ida" });
        Wait(() => isConnected, 5);
        road.IsCut = true;
        guest.SendMessage("said", "in the cut");
        Pass(8);
        road.IsCut = false;
        Wait(() => heard.Count > 0, 2);
        Assert.Equal(["said \"in the cut\""], heard);
        Assert.Empty(lost);

        road.IsCut = true;
        Wait(() => lost.Count == 2, 17);
        Assert.Equal(["guest", "host"], lost.Order());

        // The match that the host's player has lost is still on his screen.
        host.Connected += () => Assert.Fail("A stranger is let in.");
        var stranger = new SceneObject("Stranger").Add(new LanNetworkManager("trial"));
        stranger.Lost += cause => lost.Add($"{cause}");
        stranger.ConnectToHost(new DiscoveredServer { Address = address, GameName = "Ida" });
        Wait(() => lost.Count == 3, 5);
        Assert.Equal("ConnectionRefused", lost[^1]);
    }

    /// <summary>Else the match would end for the guest alone, and only later for the host.</summary>
    [Fact]
    public void Whoever_is_no_longer_heard_knows_it_although_he_still_hears()
    {
        using var road = new UnsteadyRoad(FindHost());
        var guest = new SceneObject("Guest").Add(new LanNetworkManager("trial"));
        var isConnected = false;
        guest.Connected += () => isConnected = true;
        guest.Lost += cause => lost.Add($"{cause}");
        guest.ConnectToHost(new DiscoveredServer { Address = road.Address, GameName = "Ida" });
        Wait(() => isConnected, 5);
        Greet(guest);
        road.IsGuestMute = true;
        guest.SendMessage("said", "by the way", isAwaited: false);
        Assert.True(guest.IsHeard);
        guest.SendMessage("said", "the last shot");
        Wait(() => lost.Count == 2, 17);
        Assert.Equal(["ConnectionLost", "host"], lost.Order());
        Assert.False(guest.IsHeard);
    }

    /// <summary>He leaves while nothing gets through. Only he knows whether the last word was there before.</summary>
    [Theory]
    [InlineData(true, 18)]
    [InlineData(false, 1)]
    public void Whoever_has_gone_still_tells_what_he_has_heard(bool hasArrived, double seconds)
    {
        using var road = new UnsteadyRoad(FindHost());
        var guest = new SceneObject("Guest").Add(new LanNetworkManager("trial"));
        var isConnected = false;
        guest.Connected += () => isConnected = true;
        guest.Received += (type, _) => heard.Add(type);
        guest.ConnectToHost(new DiscoveredServer { Address = road.Address, GameName = "Ida" });
        Wait(() => isConnected, 5);
        Greet(guest);
        Pass(0.5);
        (road.IsGuestMute, road.IsCut) = (hasArrived, !hasArrived);
        heard.Clear();
        host.SendMessage("the last shot", null);
        Wait(() => heard.Count > 0, 1);
        guest.Stop();
        Pass(seconds);
        (road.IsGuestMute, road.IsCut) = (false, false);
        Wait(() => lost.Count > 0 && !host.IsAsking, 10);
        Assert.Equal(["host"], lost);
        Assert.Equal(hasArrived, host.IsHeard);
    }

    /// <summary>The host has not left, whatever the end of the line looks like.</summary>
    [Fact]
    public void Of_two_who_join_in_the_same_moment_one_is_turned_away()
    {
        var address = FindHost();
        for (var guest = 0; guest < 2; guest++)
        {
            var manager = new SceneObject("Guest").Add(new LanNetworkManager("trial"));
            manager.Lost += cause => lost.Add($"{cause}");
            manager.ConnectToHost(new DiscoveredServer { Address = address, GameName = "Ida" });
        }
        Thread.Sleep(300); // the host's game is busy, and finds both at its door
        Wait(() => lost.Count > 0, 5);
        Assert.Equal(["ConnectionRefused"], lost);
    }

    [Fact]
    public void Of_two_open_games_a_guest_comes_into_the_one_that_he_chooses()
    {
        var other = new SceneObject("Other host").Add(new LanNetworkManager("trial"));
        other.Received += (type, _) => heard.Add($"{type} Bo");
        Open(other, "Bo");
        var guest = new SceneObject("Guest").Add(new LanNetworkManager("trial"));
        guest.Connected += () => guest.SendMessage("hello", null);
        guest.SearchGameHosts();
        Wait(() => guest.DiscoveredServers.Count == 2, 5);
        guest.ConnectToHost(guest.DiscoveredServers.Single(static server => server.GameName == "Bo"));
        Wait(() => heard.Count > 0, 5);
        Assert.Equal(["hello Bo"], heard);
    }

    [Fact]
    public void Whoever_joins_and_says_nothing_keeps_nobody_out()
    {
        var address = FindHost();
        var meetings = 0;
        host.Connected += () => meetings++;
        var silent = new SceneObject("Silent").Add(new LanNetworkManager("trial"));
        silent.Connected += () => heard.Add("let in");
        silent.ConnectToHost(new DiscoveredServer { Address = address, GameName = "Ida" });
        Wait(() => heard.Count > 0, 5);
        Assert.Equal(address, FindHost());
        var guest = new SceneObject("Guest").Add(new LanNetworkManager("trial"));
        guest.Connected += () => guest.SendMessage("said", "hello");
        guest.ConnectToHost(new DiscoveredServer { Address = address, GameName = "Ida" });
        Wait(() => heard.Count > 1, 5);
        Assert.Equal(["let in", "said \"hello\""], heard);
        Assert.Equal(1, meetings);
        Assert.Empty(lost);
    }

    [Fact]
    public void A_stranger_who_sends_anything_is_heard_only_where_he_makes_sense()
    {
        var address = FindHost();
        var stranger = new NetManager(new EventBasedNetListener()) { IPv6Enabled = false, MaxFragmentsCount = ushort.MaxValue };
        Assert.True(stranger.Start());
        try
        {
            var chance = new Random(5);
            for (var packet = 0; packet < 2000; packet++)
            {
                var noise = new byte[chance.Next(1, 1200)];
                chance.NextBytes(noise);
                stranger.SendUnconnectedMessage(noise, address);
            }
            var key = new NetDataWriter();
            key.Put("trial");
            key.Put((ushort)3);
            key.Put([0xff, 0xff]); // in the place of a name
            var peer = stranger.Connect(address, key);
            Wait(() => peer.ConnectionState == ConnectionState.Connected, 5);
            Say(peer, "", "not json");
            Say(peer, "open", "[");
            peer.Send([200], DeliveryMethod.ReliableOrdered);
            Say(peer, "fine", "7");
            string[] known = [" null", "open null", "fine 7"];
            Wait(() => heard.Count == known.Length, 5);
            Assert.Equal(known, heard);

            Say(peer, "huge", $"\"{new string('x', 10_000_000)}\"");
            Wait(() => heard.Count > known.Length, 3);
            Assert.Equal(known, heard);
        }
        finally
        {
            stranger.Stop();
        }
    }

    [Fact]
    public void Whoever_talks_without_a_pause_is_sent_away()
    {
        var guest = new SceneObject("Guest").Add(new LanNetworkManager("trial"));
        guest.Lost += _ => lost.Add("guest");
        guest.Connected += () =>
        {
            for (var word = 0; word < 600; word++)
                guest.SendMessage("hello", null);
        };
        guest.ConnectToHost(new DiscoveredServer { Address = FindHost(), GameName = "Ida" });
        Wait(() => lost.Count == 2, 9);
        Assert.Equal((500, "guest host"), (heard.Count, string.Join(' ', lost.Order())));
    }

    [Fact]
    public void Whoever_makes_up_many_games_hides_nobody()
    {
        var questions = new EventBasedNetListener();
        var ear = new NetManager(questions) { IPv6Enabled = false, UnconnectedMessagesEnabled = true };
        var liar = new NetManager(new EventBasedNetListener()) { IPv6Enabled = false };
        Assert.True(ear.Start(IPAddress.Loopback, IPAddress.IPv6Loopback, LanAddresses.OpenPorts.Last()));
        Assert.True(liar.Start(IPAddress.Parse("127.0.0.2"), IPAddress.IPv6Loopback, 0));
        questions.NetworkReceiveUnconnectedEvent += (from, _, _) =>
        {
            for (var game = 0; game < 100; game++)
                liar.SendUnconnectedMessage(Encoding.UTF8.GetBytes($$"""{"n":"Bo","rt":1,"fst":1,"id":"{{game}}"}"""), from);
        };
        var seeker = new SceneObject("Seeker").Add(new LanNetworkManager("late"));
        try
        {
            seeker.SearchGameHosts();
            Wait(() => Listen() == 4, 5);
            var late = new SceneObject("Late host").Add(new LanNetworkManager("late"));
            Open(late, "Ida");
            Wait(() => Listen() == 5, 5);
            Assert.Equal(["Bo", "Bo", "Bo", "Bo", "Ida"], seeker.DiscoveredServers.Select(static server => server.GameName));
        }
        finally
        {
            ear.Stop();
            liar.Stop();
        }

        int Listen()
        {
            ear.PollEvents();
            return seeker.DiscoveredServers.Count;
        }
    }

    static void Open(LanNetworkManager manager, string name) =>
        Assert.True(manager.StartGameHost(new Record { ["n"] = name, ["rt"] = 1L, ["fst"] = 1L }));

    /// <summary>As every game does: before that the host does not take him for a guest.</summary>
    void Greet(LanNetworkManager guest)
    {
        guest.SendMessage("hello", null);
        Wait(() => heard.Count > 0 && guest.IsHeard, 5);
    }

    static void Say(NetPeer peer, string type, string json)
    {
        var writer = new NetDataWriter();
        writer.Put(type);
        writer.Put(Encoding.UTF8.GetBytes(json));
        peer.Send(writer, DeliveryMethod.ReliableOrdered);
    }

    /// <summary>Where the host is heard.</summary>
    IPEndPoint FindHost()
    {
        var seeker = new SceneObject("Seeker").Add(new LanNetworkManager("trial"));
        seeker.SearchGameHosts();
        Wait(() => seeker.DiscoveredServers.Count > 0, 5);
        var address = seeker.DiscoveredServers[0].Address;
        seeker.Stop();
        return address;
    }

    /// <summary>No longer than that, also where frames take long: a cut of 15 s would end the line.</summary>
    void Pass(double seconds)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < seconds; Thread.Sleep(16))
            Step();
    }

    /// <summary>Goes on for real seconds, or until it is so.</summary>
    void Wait(Func<bool> condition, double seconds)
    {
        for (var frame = 0; frame < seconds * 60 && !condition(); frame++)
        {
            Step();
            Thread.Sleep(16);
        }
    }
}
