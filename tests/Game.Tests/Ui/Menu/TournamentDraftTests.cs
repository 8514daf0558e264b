using Brinewake.Gallery;

namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>A private tournament before it begins, on a made-up server.</summary>
public sealed class TournamentDraftTests : MenuTest
{
    public TournamentDraftTests()
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        BAASManager.RegisteredBAASId = "ida";
        Allow(true);
        OpenMenu();
        MadeUpServer.Start([.. "Ann Bo Cy Dot Eve".Split(' ').Select(static name => new Record
        {
            ["playerId"] = name, ["name"] = name, ["online"] = name != "Eve",
            ["activity"] = new Record
            {
                ["onlineStatus"] = (long)(name == "Eve" ? UserOnlineStatus.Offline : name == "Bo" ? UserOnlineStatus.EliminationMatchInLobby : UserOnlineStatus.Online),
            },
        })]);
        (EnterLobbyCover.HasCoverUnlocked, UserFlags.IsLobbyChatGiven) = (true, true);
    }

    static EliminationMatchData Match => EliminationMatchData.Current!;

    [Fact]
    public void A_host_fills_the_seats_with_friends_who_are_free_and_asks_them_until_all_have_said_yes()
    {
        Open();
        TapAndRest("Participants/Content/Row1");
        Assert.Equal(["Ann", "Bo", "Cy", "Dot"], Host.Scenes.FindAll<FriendsListPlayerEntry>().Select(static entry => entry.PlayerData!.Name!).Order());
        foreach (var entry in Host.Scenes.FindAll<FriendsListPlayerEntry>().Take(3).ToList())
            Tap(entry.Owner);
        Answer("OK");
        Assert.Equal(["ida", "Ann", "Bo", "Cy"], Match.GetAllParticipantsIds());
        TapAndRest("Buttons/Invite");
        Assert.Equal(["Ann", "Bo", "Cy"], Match.InvitedPlayersIds);
        Hear(GlobalChatManager.HandleEliminationMatchInvitationDeclineReceived, "Ann");
        Hear(GlobalChatManager.HandleEliminationMatchInvitationSystemRejection, "Bo", "<b>anything</b>");
        Assert.Equal((Texts.Of("Tournaments/does not take part"), Texts.Of("System/rejection_user_not_able")), (StateOf("Ann"), StateOf("Bo")));
        Step(seconds: 10);
        Assert.Empty(Match.InvitedPlayersIds);
        TapAndRest("Buttons/Invite");
        Assert.Equal(["Ann", "Bo", "Cy"], Match.InvitedPlayersIds);
        Match.ReadyPlayersIds.AddRange(["Ann", "Bo", "Cy"]);
        Hear(GlobalChatManager.HandleEliminationMatchInvitationAcceptionReceived, "Ann");
        Host.Screen.Resize(540, 960);
        Rest();
        TapAndRest("Buttons/Begin");
        Answer("Close");
        Assert.NotNull(Find("Buttons/Begin"));
        Hear(GlobalChatManager.HandleEliminationMatchInvitationDeclineReceived, "Cy");
        Assert.Equal(["Ann", "Bo"], Match.ReadyPlayersIds);
    }

    /// <summary>After a new start the game no longer knows where she was.</summary>
    [Fact]
    public void A_host_finds_again_what_she_has_prepared()
    {
        Open();
        Match.AddParticipant(new HumanPlayerData { Id = "Ann", Name = "Ann" });
        EliminationMatchLobbyPanel.Forget();
        ModeStart.Of(GameType.MultiPlayerPlayWithFriendsEliminationMatch).Begin();
        Rest();
        Assert.Equal(EliminationMatchLobbyPanelViewType.CreateGameView, EliminationMatchLobbyPanel.CurrentPanelViewType);
    }

    [Fact]
    public void Its_rules_are_not_the_players_own_and_nobody_loses_his_seat_by_a_smaller_size()
    {
        Profile.SetCurrentRuleType(RuleType.FourShot);
        var own = (Profile.Instance.CurrentRuleType, Profile.Instance.CurrentFleetSetupType);
        Open();
        TapAndRest("Counts/FiveShot"); // beside the one that it begins with, so he sees both
        TapAndRest("Content/Salvo");
        FindAndTap("Rules/Content/Fleets/Russian");
        var chosen = Match.GameRules;
        Assert.Equal((RuleType.Salvo, FleetSetupType.Russian, true), (chosen.RuleType, chosen.FleetSetupType, chosen.KeepDistance));
        Assert.Equal(own, (Profile.Instance.CurrentRuleType, Profile.Instance.CurrentFleetSetupType));
        TapAndRest("Sizes/8");
        foreach (var name in (string[])["Ann", "Bo", "Cy", "Dot"])
            Match.AddParticipant(new HumanPlayerData { Id = name, Name = name });
        TapAndRest("Sizes/4");
        Answer("Close");
        Assert.Equal(8, Match.MaxParticipants);
        Host.Screen.Resize(540, 960);
        Rest();
        Assert.Equal(5, Host.Scenes.FindAll<PlayerMatchEntry>().Count);
        Tap(RowOf("Bo"));
        TapAndRest("Buttons/Remove");
        Assert.False(Match.HasParticipant("Bo"));
    }

    /// <summary>A host may ask again and again, and others at the same time.</summary>
    [Fact]
    public void Whoever_is_invited_answers_once_and_plays_in_one_tournament()
    {
        foreach (var (host, size) in ((string, int)[])[("Ann", 4), ("Ann", 4), ("Bo", 4), ("Ann", 8)])
            Invite(host, size);
        Assert.Single(WindowManager.Instance!.WaitingRequests);
        Answer("Take part");
        Rest();
        Assert.Equal(("Ann", 8, false), (Match.MatchOwnerId, Match.MaxParticipants, WindowManager.WindowIsVisible));
        Match.MatchId = "cup";
        Match.Round1 = new([KeyValuePair.Create("Game1", new MatchGameStateData("ida", "Ann") { GameState = MatchGameState.Matching })]);
        Invite("Cy", 4);
        Assert.False(WindowManager.WindowIsVisible);
        Match.Round1["Game1"].GameState = MatchGameState.ResultPlayer2Won;
        Invite("Cy", 4);
        Answer("Take part");
        Assert.Equal(("Cy", "cup"), (Match.MatchOwnerId, EliminationMatchData.PreviousMatchId));

        void Invite(string host, int size)
        {
            GlobalChatManager.HandleEliminationMatchInvitationReceived(new ChatMessage
            {
                PlayerData = new HumanPlayerData { Id = host, Name = host, AppVersion = Constants.AppVersion },
                Message = Json.Write(new EliminationMatchData { MaxParticipants = size }.GetShortenedCopy().ToDictionary()),
            });
            Rest();
        }
    }

    [Fact]
    public void Without_tournaments_the_menu_has_no_way_there()
    {
        Assert.True(IsInMenu());
        Allow(false);
        Rest();
        Assert.False(IsInMenu());
        ModeStart.Of(GameType.MultiPlayerPlayWithFriends).Begin();
        Rest();
        Assert.DoesNotContain(Host.Scenes.FindAll<NormalToggleButton>(), static tab => tab.Owner.Name == "TabTournaments");
    }

    bool IsInMenu() => Host.Scenes.FindObject(static part => part.Name == "TOURNAMENT") is not null;

    void Open()
    {
        ModeStart.Of(GameType.MultiPlayerPlayWithFriendsEliminationMatch).Begin();
        Rest();
        TapAndRest("Headings/TabCreateGameView");
    }

    void Hear(Action<ChatMessage> take, string from, string? text = null)
    {
        take(new ChatMessage { ReceiverId = from, Message = text });
        Step(2);
    }

    static void Allow(bool isEnabled) => EliminationMatchSettings.OnProcessConstants(
        new Record { ["EliminationMatchSettings"] = new Record { ["BetaEnabled"] = isEnabled } });

    SceneObject RowOf(string name) => Host.Scenes.FindAll<PlayerMatchEntry>().Find(entry => entry.PlayerData!.Name == name)!.Owner;
    string StateOf(string name) => RowOf(name).GetInTree<UserOnlineStateDisplay>()!.Owner.GetInTree<Label>()!.Text;
}
