namespace Quarvel.Corvane.Tests.Ui.Shared;

/// <summary>Other players in lists, and how some of them are chosen.</summary>
public sealed class PlayerListTests : GameTest
{
    readonly PlayedFriends server;

    public PlayerListTests()
    {
        BAASManager.RegisteredBAASId = "ida";
        server = new SceneObject("Server").Add(new PlayedFriends());
    }

    [Fact]
    public void A_row_follows_what_its_player_does()
    {
        var entry = Kit.Box(Interface, "Row", 400, PlayerEntry.Height).Add(new PlayerEntry());
        entry.Init(new HumanPlayerData { Id = "bo", Name = "Bo", OnlineStatus = UserOnlineStatus.Offline, LastOnline = Host.Clock.Now.AddHours(-50) });
        Assert.Equal("2 days ago", Words());
        GlobalChatManager.RaiseEventFriendOnlineStatusChanged("cy", UserOnlineStatus.Online);
        Assert.Equal("2 days ago", Words());
        entry.Init(new HumanPlayerData { Id = "bo", Name = "Bo", OnlineStatus = UserOnlineStatus.Offline, LastOnline = Host.Clock.Now.AddMinutes(-2) });
        Step(seconds: 60);
        Assert.Equal("3 minutes ago", Words());
        GlobalChatManager.RaiseEventFriendOnlineStatusChanged("bo", UserOnlineStatus.Playing);
        Assert.Equal((Texts.Of("System/state_playing"), UserOnlineStatus.Playing), (Words(), entry.PlayerData!.OnlineStatus));
        entry.Challenge = ChallengeMark.Refused;
        GlobalChatManager.RaiseEventFriendOnlineStatusChanged("bo", UserOnlineStatus.Online);
        Assert.Equal(Texts.Of("System/state_refused"), Words());

        string Words() => Find<Label>("State/Note").Text;
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "Di")]
    [InlineData(2, "Bo, Cy")]
    public void As_many_are_chosen_as_the_caller_takes(int most, string chosen)
    {
        string? got = null;
        var players = new[] { "Bo", "Cy", "Di" }.Select(static name => new HumanPlayerData { Id = name, Name = name }).ToArray();
        SelectPlayerWindow.ShowWindow(players, "Who?", most, some => got = Join(some), WindowPriority.None);
        Step(seconds: 0.5);
        foreach (var row in new[] { "Row0", "Row1", "Row2" })
            Tap(row);
        Tap("OK");
        Step(seconds: 0.5);
        Assert.Equal(chosen, got);
    }

    [Fact]
    public void A_search_brings_strangers_and_leaves_whom_the_last_one_has_found_only_when_they_are_chosen()
    {
        Blacklist.AddUser("rude", "Bob");
        IReadOnlyList<HumanPlayerData>? chosen = null;
        FriendsListWindow.ShowWindow(3, FriendListType.Default, some => chosen = some, WindowPriority.None);
        Step(seconds: 0.5);
        Search("bo");
        Step(seconds: 0.5);
        Tap("Close");
        Step(seconds: 0.5);
        Assert.Equal((0, "bo"), (server.Searches, Find<TextField>("Search/Search").Text));

        server.Found = ["Bob", "Bobby"];
        Search("bob");
        Tap("Row1");
        Step(seconds: 3.1);
        server.Found = ["Boris"];
        Search("bor");
        Assert.Equal("Bo, Bobby, Boris", Join(Find<FriendsListController>("Content/Players").Players));
        Tap("OK");
        Step(seconds: 0.5);
        Assert.Equal("Bobby", Join(chosen!));
    }

    [Fact]
    public void A_search_that_is_faster_than_the_friends_and_one_that_comes_too_early_bring_their_players()
    {
        server.IsSlow = true;
        FriendsListWindow.ShowWindow(3, FriendListType.Default, null, WindowPriority.None);
        Step(seconds: 0.5);
        server.Found = ["Bobby"];
        Search("bob ");
        Assert.Equal("Bobby", Listed());
        server.TellFriends!();
        Step();
        Assert.Equal("Bo, Bobby", Listed());
        Assert.Equal("Bobby", Assert.Single(Host.Scenes.FindAll<PlayerEntry>()).PlayerData!.Name);
        server.Found = ["Boris"];
        Search("bor");
        Assert.Equal(1, server.Searches);
        Step(seconds: 3.1);
        Assert.Equal((2, "Bo, Boris"), (server.Searches, Listed()));

        string Listed() => Join(Find<FriendsListController>("Content/Players").Players);
    }

    [Theory]
    [InlineData("di", true)]
    [InlineData("bo", false)]
    [InlineData("wifi:1", false)]
    public void An_opponent_becomes_a_friend_with_one_click(string id, bool isOffered)
    {
        FriendsList.AddFriend("bo");
        GameSetup.Create().Player2Data = new HumanPlayerData { Id = id, Name = "Di" };
        AddFriendButton.Make(Interface);
        Step();
        var button = Find("Add friend");
        Assert.Equal(isOffered, button.Active);
        if (!isOffered)
            return;
        Tap(button);
        Assert.Equal((true, false), (FriendsList.HasFriend(id), button.Active));
    }

    static string Join(IEnumerable<HumanPlayerData> players) => string.Join(", ", players.Select(static player => player.Name));

    void Search(string name)
    {
        Find<TextField>("Search/Search").Text = "";
        Tap("Search/Search");
        Type(name);
        Press(Key.Enter);
        Step();
    }

    /// <summary>The player's only friend is Bo.</summary>
    sealed class PlayedFriends : BAASManager
    {
        public string[] Found { get; set; } = [];
        public int Searches { get; private set; }

        /// <summary>Whether the friends wait until they are told.</summary>
        public bool IsSlow { get; set; }
        public Action? TellFriends { get; private set; }

        protected override bool HasSession => true;

        public override void AddFriend(string friendId, Action onSuccess, Action<ErrorDetails> onError)
        {
            FriendsList.AddFriend(friendId);
            onSuccess();
        }

        public override void GetFriendslist(Action<List<Record>> onSuccess, Action<ErrorDetails> onError)
        {
            TellFriends = () => onSuccess([new() { ["playerId"] = "bo", ["name"] = "Bo" }]);
            if (!IsSlow)
                TellFriends();
        }

        public override void SearchPlayersWithPresence(string substringName, Action<List<Record>> onSuccess, Action<ErrorDetails> onError)
        {
            Searches++;
            onSuccess([.. Found.Select(static name => new Record { ["profileId"] = name, ["profileName"] = name })]);
        }
    }
}
