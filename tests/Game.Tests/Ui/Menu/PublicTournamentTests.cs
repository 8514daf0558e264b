using Brinewake.Gallery;

namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>Tournaments that anybody may join, on a made-up server.</summary>
public sealed class PublicTournamentTests : MenuTest
{
    readonly MadeUpServer server;

    public PublicTournamentTests()
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        BAASManager.RegisteredBAASId = "ida";
        EliminationMatchSettings.OnProcessConstants(new Record
        {
            ["EliminationMatchSettings"] = new Record { ["BetaEnabled"] = true }, ["ChatChannels"] = new Record { ["lobbyElimination"] = "cups" },
        });
        OpenMenu();
        server = MadeUpServer.Start([]);
        (EnterLobbyCover.HasCoverUnlocked, UserFlags.IsLobbyChatGiven) = (true, true);
        ModeStart.Of(GameType.MultiPlayerPlayWithFriendsEliminationMatch).Begin();
        Rest();
    }

    [Fact]
    public void Whoever_joins_sees_the_others_come_and_go_until_it_begins_also_when_the_window_turns()
    {
        TapAndRest("Headings/TabPublicMatchesView");
        Assert.NotNull(Find("Message/Try again"));
        (server.PublicTournaments, server.Waiting) = ([Cup("a"), Cup("b")], [new() { Id = "ida", Name = "Ida" }]);
        TapAndRest("Message/Try again");
        TapAndRest("Row0/Join");
        Assert.Equal(("a", 1), (EliminationMatchSettings.StoredMatchmakingId, PublicMatchmaking.Participants.Count));
        Hear(ServerSystemMessageType.EliminationMatchmakingUpdateAddParticipant, "a", "ann");
        Hear(ServerSystemMessageType.EliminationMatchmakingUpdateAddParticipant, "a", "ann");
        Hear(ServerSystemMessageType.EliminationMatchmakingUpdateAddParticipant, "b", "bo");
        Host.Screen.Resize(540, 960);
        Rest();
        Assert.Equal("2 of 4 captains are here", Find<Label>("Count/Players").Text);
        Hear(ServerSystemMessageType.EliminationMatchmakingUpdateRemoveParticipant, "a", "ann");
        Assert.Equal("1 of 4 captains are here", Find<Label>("Count/Players").Text);
        ServerSystemMessage.RaiseEvent_ReceivedServerSystemMessage(Message(
            ServerSystemMessageType.EliminationMatchmakingUpdateMatchCreated, new Record { ["matchId"] = "m1", ["ownerId"] = "ann" }));
        Rest();
        Assert.Equal(("m1", false), (EliminationMatchData.Current?.MatchId, EliminationMatchmakingView.IsActive()));
        Assert.Equal(EliminationMatchLobbyPanelViewType.GameLobbyView, EliminationMatchLobbyPanel.CurrentPanelViewType);
    }

    [Fact]
    public void Whoever_comes_back_after_a_while_finds_what_has_been_opened_since()
    {
        server.PublicTournaments = [Cup("a")];
        TapAndRest("Headings/TabPublicMatchesView");
        server.PublicTournaments = [Cup("a"), Cup("b")];
        ComeBackLater();
        TapAndRest("Headings/TabPublicMatchesView");
        Assert.NotNull(Find("Row1/Join"));
    }

    /// <summary>He has not heard whether their tournament has begun.</summary>
    [Fact]
    public void Whoever_comes_back_after_a_while_is_called_by_nobody_from_before()
    {
        Promote(Json.Write(Cup("a").ToDictionary()));
        Assert.NotNull(Find("Row0/Join"));
        ComeBackLater();
        Assert.Throws<OutOfReachException>(() => Find("Row0/Join"));
    }

    [Fact]
    public void Without_the_chat_the_lobby_is_there_only_while_one_waits_in_it()
    {
        (server.PublicTournaments, server.Waiting) = ([Cup("a")], [new() { Id = "ida", Name = "Ida" }]);
        Press(Key.Escape);
        Rest();
        Options.GameOptions.EnableLobbyChat = false;
        ModeStart.Of(GameType.MultiPlayerPlayWithFriendsEliminationMatch).Begin();
        Rest();
        for (var i = 0; i < 2; i++)
        {
            Assert.Equal((false, false), (IsShown("Headings/TabLobbyView"), IsShown("LobbyView/Lobby")));
            TapAndRest("Row0/Join");
            Assert.Equal((true, true, false), (IsShown("Headings/TabLobbyView"), IsShown("Lobby/Matchmaking"), IsShown("Lobby/Talk")));
            TapAndRest("Buttons/Wait no longer");
        }

        bool IsShown(string path) =>
            Host.Scenes.FindObject(part => part.ActiveInTree && part.Path.EndsWith(path, StringComparison.Ordinal)) is not null;
    }

    /// <summary>Of whom the server hears nothing, his seat is somebody else's.</summary>
    [Fact]
    public void Whose_line_was_lost_asks_for_a_seat_again()
    {
        server.PublicTournaments = [Cup("a")];
        PublicMatchmaking.Begin(Cup("a"));
        server.IsLineOpen = false;
        Step(2);
        server.Waiting = [new() { Id = "ann", Name = "Ann" }, new() { Id = "ida", Name = "Ida" }];
        server.IsLineOpen = true;
        Step(2);
        Assert.Equal(2, PublicMatchmaking.Participants.Count);
    }

    [Fact]
    public void Who_talks_while_he_waits_writes_on_where_he_was()
    {
        (server.PublicTournaments, server.Waiting) = ([Cup("a")], [new() { Id = "ida", Name = "Ida" }]);
        EliminationMatchmakingView.Show(Cup("a"));
        Rest();
        var line = Find<TextField>("Input/Words");
        Tap(line.Owner);
        Type("Aoy");
        Press(Key.Left);
        Press(Key.Left);
        Hear(ServerSystemMessageType.EliminationMatchmakingUpdateAddParticipant, "a", "ann");
        Type("h");
        Assert.Equal("Ahoy", line.Text);
    }

    /// <summary>The server does not hear that he has gone: the next start tells it again.</summary>
    [Fact]
    public void Who_leaves_the_lobby_waits_no_longer_and_his_seat_is_not_forgotten()
    {
        server.PublicTournaments = [Cup("a")];
        PublicMatchmaking.Begin(server.PublicTournaments[0]);
        Press(Key.Escape);
        Rest();
        Assert.Equal((false, "a"), (EliminationMatchmakingView.IsActive(), EliminationMatchSettings.StoredMatchmakingId));
    }

    /// <summary>As after a new start of the game.</summary>
    [Fact]
    public void Who_is_through_with_his_tournament_finds_its_bracket_until_he_has_left_it()
    {
        EliminationMatchData.Current = new EliminationMatchData
        {
            MatchId = "m1",
            Round1 = new([KeyValuePair.Create("Game1", new MatchGameStateData("ida", "ann") { GameState = MatchGameState.ResultPlayer2Won })]),
        };
        ComeBackLater();
        TapAndRest("Headings/Leave");
        ComeBackLater();
        Assert.Equal(EliminationMatchLobbyPanelViewType.LobbyView, EliminationMatchLobbyPanel.CurrentPanelViewType);
    }

    [Fact]
    public void A_call_to_others_leads_them_into_the_same_tournament_once()
    {
        server.PublicTournaments = [Cup("a")];
        Promote(Json.Write(Cup("b").ToDictionary()));
        Assert.NotNull(Find("Row0/Join"));
        Hear(ChatMessageType.ChannelInfoEliminationMatchBegun, "server", """{"players":["ann"]}""");
        Assert.Throws<OutOfReachException>(() => Find("Row0/Join"));
        Promote(Json.Write(Cup("a").ToDictionary()));
        Promote("no record");
        TapAndRest("Row1/Join");
        Assert.Equal("a", PublicMatchmaking.Setup?.Id);
        TapAndRest("Buttons/Call others");
        Assert.False(Find<NormalButton>("Buttons/Call others").IsInteractable);
        Step(seconds: RemoteConfigManager.EliminationMatchPromotionButtonLockDelay);
        Assert.True(Find<NormalButton>("Buttons/Call others").IsInteractable);
    }

    /// <summary>Coming back stops the clock; the second absence is shorter.</summary>
    [Fact]
    public void Who_keeps_a_public_tournament_waiting_can_be_sent_away()
    {
        var handler = Kit.Box(Panel.CurrentPanel!.Owner, "Absence").Add(new PlayerInactivityHandler());
        var kicked = new List<string?>();
        PlayerInactivityHandler.OnKick += Note;
        handler.Arm(new HumanPlayerData { Id = "ann", Name = "Ann", OnlineStatus = UserOnlineStatus.EliminationMatchInLobby }, "game");
        Assert.Equal((false, false), Shown());
        Be(UserOnlineStatus.Offline, seconds: 40);
        Be(UserOnlineStatus.EliminationMatchPlaying, seconds: 40);
        Assert.Equal((false, false), Shown());
        Be(UserOnlineStatus.Online, seconds: 18);
        Assert.Equal((true, false), Shown());
        Step(seconds: 3);
        Assert.Equal((false, true), Shown());
        handler.OnButtonKick();
        PlayerInactivityHandler.OnKick -= Note;
        Assert.Equal(["ann"], kicked);
        Be(UserOnlineStatus.EliminationMatchInLobby, seconds: 1);
        Be(UserOnlineStatus.Offline, seconds: 31);
        Assert.Equal((false, true), Shown());

        void Note(HumanPlayerData player) => kicked.Add(player.Id);

        (bool Counts, bool Kicks) Shown() => (handler.Owner.FindInTree("Countdown")!.Active, handler.Owner.FindInTree("Kick")!.Active);

        void Be(UserOnlineStatus status, double seconds)
        {
            handler.OnUserOnlineStatusChanged("ann", status);
            Step(seconds: seconds);
        }
    }

    void ComeBackLater()
    {
        Press(Key.Escape);
        Step(seconds: 60);
        ModeStart.Of(GameType.MultiPlayerPlayWithFriendsEliminationMatch).Begin();
        Rest();
    }

    void Promote(string words) => Hear(ChatMessageType.ChannelInfoEliminationMatchPromotion, "ann", words);

    void Hear(ChatMessageType type, string speaker, string words)
    {
        GlobalChatManager.RaiseEventChannelInfoReceived(EliminationMatchSettings.LobbyChannelInfoId!, new ChatMessage
        {
            ChatMessageType = type, Message = words, PlayerData = new HumanPlayerData { Id = speaker, Name = "<b>Ann" },
        });
        Rest();
    }

    void Hear(ServerSystemMessageType type, string matchmaking, string player)
    {
        ServerSystemMessage.RaiseEvent_ReceivedServerSystemMessage(Message(type, new Record
        {
            ["matchmakingId"] = matchmaking, ["userSummary"] = new HumanPlayerData { Id = player, Name = player }.ToDictionary(),
        }));
        Step(2);
    }

    static ServerSystemMessage Message(ServerSystemMessageType type, Record data) =>
        new(Json.Write(new Record { ["type"] = type.ToString(), ["data"] = data }), default, null);

    static PublicEliminationMatchSetupData Cup(string id) =>
        new() { Id = id, RuleType = RuleType.Streak, FleetSetupType = FleetSetupType.Standard, MaxPlayers = 4 };
}
