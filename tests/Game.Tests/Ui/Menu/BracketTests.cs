using Quarvel.Corvane.Tests.Backend;
using static Brinewake.Wire.MatchGameState;

namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>What a running tournament shows each of its players, and how he gets into his game.</summary>
public sealed class BracketTests : GameTest
{
    public BracketTests()
    {
        BAASManager.RegisteredBAASId = "me";
        EliminationMatchGameLobbyView.MatchDataUpdated = true;
    }

    [Theory]
    [InlineData(Matching, Matching, "bo", "<b>Bo</b> is here. Your game can begin.", true)]
    [InlineData(Matching, Matching, "cy", "Your opponent is Cy, who is away right now.", true)] // he has the game open, and is elsewhere
    [InlineData(Matching, Matching, "di", "Your opponent is Di.", true)] // nobody has told yet whether he is there
    [InlineData(Playing, Matching, "bo", "<b>Bo</b> is here. Your game can begin.", false)]
    [InlineData(ResultPlayer1Won, Playing, "bo", "You are through. Next you will face Cy or Di.", false)]
    [InlineData(ResultPlayer2Won, Playing, "bo", "You are out. 3 players are still in.", false)]
    [InlineData(ResultPlayer2WonPlayer1Surrendered, Playing, "bo", "You did not play your game to its end.", false)]
    public void The_player_learns_whom_he_meets_and_what_he_can_do(
        MatchGameState own, MatchGameState other, string opponent, string news, bool canStart)
    {
        Show(Make(own, other, opponent));
        Assert.Equal(news, ReadNews());
        Assert.Equal(canStart ? 1 : 0, Interface.GetAllInTree<NormalButton>().Count(static button => button.Owner.Name == "START"));
    }

    [Fact]
    public void Whoever_has_lost_his_way_learns_that_his_game_goes_on_without_him_unless_he_has_surrendered()
    {
        Show(Make(Matching, Matching));
        GlobalChatManager.RaiseEventFriendOnlineStatusChanged("bo", UserOnlineStatus.EliminationMatchPlaying);
        Assert.Equal("Your game against <b>Bo</b> goes on without you. Return at once!", ReadNews());
        EliminationMatchSettings.SurrenderedGame = new TournamentRoom("cup", 1, 1);
        GlobalChatManager.RaiseEventFriendOnlineStatusChanged("bo", UserOnlineStatus.EliminationMatchPlaying);
        Assert.Equal("You did not play your game to its end.", ReadNews());
    }

    /// <summary>The way into the game gives his row free.</summary>
    [Fact]
    public void An_opponent_who_keeps_a_public_tournament_waiting_can_be_sent_away()
    {
        var match = Make(Matching, Matching, "di");
        match.IsPublicMatch = true;
        var kicked = new List<string?>();
        PlayerInactivityHandler.OnKick += Note;
        Show(match);
        Step(seconds: EliminationMatchSettings.PlayerInactivitySeconds / 2);
        Find("Round1Game1").GetInParents<EliminationMatchGameLobbyView>()!.Owner.Destroy();
        Show(match); // as after a look at something else
        Step(seconds: EliminationMatchSettings.PlayerInactivitySeconds / 2);
        Tap("Player2Away/Kick");
        Tap("Round1Game1/START");
        PlayerInactivityHandler.OnKick -= Note;
        Assert.Equal(["di"], kicked);

        void Note(HumanPlayerData player) => kicked.Add(player.Id);
    }

    [Fact]
    public void A_bracket_has_its_size_from_its_first_frame_on()
    {
        EliminationMatchData.Current = Make(Matching, Matching);
        Interface.Get<Element>()!.After(0, () => Kit.Column(Interface).Add(new EliminationMatchGameLobbyView()).Init(static () => { }));
        Step();
        var size = Find("Round1Game1").Element!.Size;
        Step();
        Assert.Equal(size, Find("Round1Game1").Element!.Size);
    }

    [Fact]
    public void Whoever_could_not_start_may_try_again()
    {
        Show(Make(Matching, Matching));
        for (var i = 0; i < 2; i++)
        {
            Tap("Round1Game1/START");
            Step(seconds: 1);
            Tap("Buttons/Close"); // without a server nobody can be met
            Step(seconds: 1);
        }
    }

    [Fact]
    public void A_reported_result_changes_the_bracket_that_is_shown_and_no_other()
    {
        Show(Make(Matching, Playing));
        var next = Make(Matching, ResultPlayer2Won);
        next.Round2 = new([KeyValuePair.Create("Game1", new MatchGameStateData { Player2Id = "di", GameState = WaitingForPlayers })]);
        EliminationMatchData.Current = next;
        var final = Find("Round2Game1").Get<GameMatchEntry>()!;
        Interface.GetInTree<EliminationMatchGameOverview>()!.UpdateView(next);
        Step();
        Assert.Equal("di", final.MatchGameStateData!.Player2Id);
        Assert.False(final.BothPlayersExist());
    }

    [Fact]
    public void What_was_said_before_anybody_looked_is_there()
    {
        EliminationMatchData.Current = Make(Matching, Matching);
        var pane = Kit.Column(Interface);
        pane.Active = false;
        var view = pane.Add(new EliminationMatchGameLobbyView());
        view.InitChat(new ChannelHistory([]), "talk");
        pane.Active = true;
        view.Init(static () => { });
        Step(seconds: 0.5);
        Tap("Head/Chat");
        Step();
        Assert.Equal("talk", Interface.GetInTree<ChatChannelView>()!.ChannelId);
    }

    [Fact]
    public void A_bracket_that_is_read_while_nobody_looks_is_there_when_he_comes_back()
    {
        EliminationMatchGameLobbyView.MatchDataUpdated = false;
        var server = new PlayedServer();
        GameScenes.Connect(server).Init(null, static () => { });
        server.Tell("""{"profileId":"me"}""");
        Step(3);
        EliminationMatchData.Current = Make(Matching, Matching);
        var pane = Kit.Column(Interface);
        var view = pane.Add(new EliminationMatchGameLobbyView());
        view.Init(static () => { });
        pane.Active = false;
        var told = new Record { ["matchId"] = "cup", ["version"] = 1L, ["matchState"] = Make(Matching, Matching).ToDictionary() };
        server.Tell($$"""{"channelId":"talk","channel":{"messages":[]},"match":{{Json.Write(told)}}}""");
        Step(2);
        pane.Active = true;
        view.Init(static () => { });
        Step(2);
        Assert.True(Find("Round1Game1").Get<GameMatchEntry>()!.IsHighlighted());
    }

    [Fact]
    public void Without_the_chat_nobody_talks_in_a_tournament()
    {
        var match = Make(Matching, Matching);
        Show(match);
        Tap("Head/Chat");
        Options.GameOptions.EnableLobbyChat = false;
        Interface.GetInTree<EliminationMatchGameLobbyView>()!.DrawContent();
        Step();
        Assert.Empty(Interface.GetAllInTree<ChatInput>());
        Assert.DoesNotContain(Interface.GetAllInTree<Button>(), static button => button.Owner.Name == "Chat");
    }

    [Fact]
    public void Whoever_was_sent_away_leaves_the_tournament_once_he_has_read_it()
    {
        Show(Make(ResultPlayer2WonPlayer1Kicked, Matching));
        Assert.True(EliminationMatchData.IsAvailable);
        Tap("Close");
        Step(seconds: 1);
        Assert.Equal((false, "cup"), (EliminationMatchData.IsAvailable, EliminationMatchData.PreviousMatchId));
    }

    [Fact]
    public void A_tournament_that_cannot_be_read_stays_and_is_asked_for_again()
    {
        EliminationMatchGameLobbyView.MatchDataUpdated = false;
        Show(Make(Matching, Matching));
        Assert.Equal("cup", EliminationMatchData.Current!.MatchId);
        EliminationMatchGameLobbyView.MatchDataUpdated = true;
        Tap("Try again");
        Step();
        Assert.True(Find("Round1Game1").Get<GameMatchEntry>()!.IsHighlighted());
    }

    [Theory]
    [InlineData("bo", "me", ResultPlayer2Won, "Victory", "You have won the tournament!")]
    [InlineData("me", "bo", ResultPlayer2Won, "Defeat", null)]
    [InlineData("me", "bo", ResultPlayer2WonPlayer1Surrendered, "Defeat", "You did not play your game to its end.")]
    [InlineData("bo", "cy", ResultPlayer1Won, "<b>Bo</b> has won", null)]
    [InlineData("me", "bo", ResultDraw, "Draw", "Nobody has won, so you play this game again.")]
    public void The_end_of_a_final_is_told_once_and_from_where_one_stands(
        string first, string second, MatchGameState state, string title, string? description)
    {
        var match = Make(Matching, Matching);
        match.Round2 = new([KeyValuePair.Create("Game1", new MatchGameStateData(first, second) { GameState = state, IsFinalGame = true })]);
        Show(match);
        Step(seconds: 1);
        Assert.Equal(title, Plain(Find<Label>("Content/Title").Text));
        Assert.Equal(description, Host.Scenes.FindObject(static part => part.ActiveInTree && part.Name == "Description")?.Get<Label>()!.Text);
        Tap("Close");
        Step(seconds: 1);
        Interface.GetInTree<EliminationMatchGameOverview>()!.Init(match);
        Step(seconds: 1);
        Assert.False(WindowManager.WindowIsVisible);
    }

    void Show(EliminationMatchData match)
    {
        EliminationMatchData.Current = match;
        Kit.Column(Interface).Add(new EliminationMatchGameLobbyView()).Init(static () => { });
        Step(seconds: 0.5);
    }

    string ReadNews() => Plain(Find<Label>("Head/News").Text);

    /// <summary>As one reads it: a name that looks like markup stands as it was typed.</summary>
    static string Plain(string text) => Markup.Strip(text).Replace("\u2060", "", StringComparison.Ordinal);

    /// <summary>The player against somebody, and the other two against each other.</summary>
    static EliminationMatchData Make(MatchGameState own, MatchGameState other, string opponent = "bo")
    {
        var match = new EliminationMatchData { MatchId = "cup" };
        foreach (var (id, name, status) in new[]
        {
            ("me", "Me", UserOnlineStatus.Online), ("bo", "<b>Bo</b>", UserOnlineStatus.EliminationMatchInLobby),
            ("cy", "Cy", UserOnlineStatus.Online), ("di", "Di", UserOnlineStatus.Offline),
        })
            match.AddParticipant(new HumanPlayerData { Id = id, Name = name, OnlineStatus = status });
        var rest = new[] { "bo", "cy", "di" }.Where(id => id != opponent).ToArray();
        match.Round1 = new(
        [
            KeyValuePair.Create("Game1", new MatchGameStateData("me", opponent) { GameState = own }),
            KeyValuePair.Create("Game2", new MatchGameStateData(rest[0], rest[1]) { GameState = other }),
        ]);
        return match;
    }
}
