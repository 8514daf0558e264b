using Brinewake.Gallery;
using Quarvel.Corvane.Tests.Backend;
using Quarvel.Corvane.Tests.Ui.Menu;

namespace Quarvel.Corvane.Tests.Engagement;

/// <summary>What the player's own journal tells of him.</summary>
public sealed class JournalTests : MenuTest
{
    const string Rules = "\"FleetSetupType\":\"Classic\",\"Difficulty\":\"None\",\"ShipsDontTouch\":\"OFF\",\"RuleType\":\"Salvo\"";

    [Fact]
    public void An_evening_stands_in_the_journal_as_it_went()
    {
        OpenMenu();
        Tracker.Instance.OnIsNewUser();
        TapAndRest("Tabs/Profile");
        TapAndRest("Account");
        TapAndRest("Tabs/Profile");
        TapAndRest("Account");
        WinMatch();
        Assert.Equal(
            """
            OceanEnabled True
            playerName Guest
            ShowPanel_Profile {"FirstVisitInSession":1}
            screen_view {"screen_name":"Profile"}
            PressButton_Profile_Accounts {"IsFirstProfileVisit":"YES","FirstUseGamesPlayed":0}
            ShowPage_Accounts {"FirstVisitInSession":1,"FirstVisitGamesPlayed":0}
            ShowPanel_Menu
            screen_view {"screen_name":"Menu"}
            ShowPanel_Profile
            screen_view {"screen_name":"Profile"}
            ShowPage_Accounts
            ShowPanel_Menu
            screen_view {"screen_name":"Menu"}
            GameStart_Total {"GameType":"SinglePlayer"}
            GameStart_SP {"FleetSetupType":"Standard","Difficulty":"Easy","ShipsDontTouch":"OFF","RuleType":"Streak"}
            GameEnd_Total {"GameType":"SinglePlayer","Turns":1,"Result":"Win"}
            FirstSes_GamePlayed {"GameType":"SinglePlayer","Turns":1,"Result":"Win"}
            GameEnd_SP {"FleetSetupType":"Standard","Difficulty":"Easy","ShipsDontTouch":"OFF","RuleType":"Streak","Turns":1,"Result":"Win"}
            OrientationInGame {"Orientation":"Landscape"}
            rank_2_achieved
            total_games_played
            """, string.Join('\n', ReadJournal()));
    }

    [Fact]
    public void The_login_tells_who_plays_and_that_he_is_new()
    {
        GameScenes.Connect(new PlayedServer { Welcome = """{"profileId":"ida","newUser":true,"abTestingId":60}""" });
        OpenMenu();
        Assert.True(Tracker.IsFirstSession);
        Assert.Equal(
            ["guid ida", "ida", "OceanEnabled True", "playerId ida", "playerName Guest"],
            ReadJournal().Order(StringComparer.OrdinalIgnoreCase));
        Tracker.Instance.SetTestGroup("B");
        Tracker.Instance.OnShowPanel("PWFLobby");
        Tracker.Instance.OnFriendAddedViaContextMenu();
        Tracker.Instance.OnFriendAddedViaContextMenu();
        Assert.Equal(
            """
            TestGroupId B
            ShowPanel_PWFLobby {"FirstVisitInSession":1}
            screen_view {"screen_name":"PWFLobby"}
            PWFLobby_FriendAdded {"VisitNumber":1}
            PWFLobby_FriendAddedFirstVisit
            """, string.Join('\n', ReadJournal().Skip(5)));
    }

    [Fact]
    public void Where_newcomers_stop_stands_there_to_the_end_of_their_lesson()
    {
        OpenMenu();
        UserFlags.HasSeenTutorial = false;
        TutorialManager.BeginLesson();
        Step(seconds: 5);
        GameSetup.LoadStartScene();
        WaitForMenu();
        Assert.Equal(
            ["TS2_2_ShowWelcomeMessage", "TS2_3_DragAndDropShip", "TS2_12_InputProfileData", "TS2_11_HandleVoiceOverAvailableWindow", "TS2_100_TutorialFinished"],
            ReadJournal().Where(static line => line.StartsWith("TS2", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_video_tells_for_which_ship_it_was()
    {
        OpenMenu();
        PlayedAdvertiser.Lend();
        TapAndRest("Tabs/Ships");
        TapAndRest("Video");
        Assert.Equal("""RewVid_Finished_ShipXP {"Location":"BlueprintView","Blueprint":"Battleship(Neutral)"}""", Assert.Single(
            ReadJournal(), static line => line.StartsWith("RewVid_Finished", StringComparison.Ordinal)));
    }

    /// <summary>Whichever word of the server comes first, and however often.</summary>
    [Fact]
    public void A_public_tournament_for_which_the_player_has_waited_begins_once()
    {
        OpenMenu();
        BAASManager.RegisteredBAASId = "ida";
        for (var i = 0; i < 2; i++)
        {
            EliminationMatchSettings.StoredMatchmakingId = "eight-streak"; // he may have asked again
            EliminationMatchSettings.OnProcessFinishedGameResponse(new Record
            {
                ["match"] = Json.Read("""
                    {"matchId":"cup","players":[{"id":"ida"},{"id":"bo"}],"matchState":{"cParticipants":8,"isPublic":true,
                    "Round1":{"Game1":{"p1id":"ida","p2id":"bo","state":"matching"} } } }
                    """),
            });
        }
        Assert.Equal("""ElimMatch_Started {"players":8,"audience":"public"}""", Assert.Single(
            ReadJournal(), static line => line.StartsWith("Elim", StringComparison.Ordinal)));
        Assert.False(EliminationMatchSettings.HasStoredMatchmakingId);
    }

    /// <param name="earlier">Matches of this kind that the server has counted this week.</param>
    [Theory]
    [InlineData(GameType.MultiPlayerQuickmatch, 0, "QM", "", "")]
    [InlineData(GameType.MultiPlayerPlayWithFriends, 0, "PWF", Rules, "")]
    [InlineData(GameType.MultiPlayerPlayWithFriendsEliminationMatch, 0, "PWF_ELIM_NULL", Rules, "")]
    [InlineData(GameType.MultiPlayerHotSeated, 0, "Local", "\"GameType\":\"MultiPlayerHotSeated\"," + Rules, "")]
    [InlineData(GameType.MultiPlayerBattleRatingMatch, 0, "EventMatch", "", "EventMatch_Count EventMatch_JoinedQualification ")]
    [InlineData(GameType.MultiPlayerBattleRatingMatch, 1, "EventMatch", "", "EventMatch_Count ")]
    [InlineData(GameType.MultiPlayerBattleRatingMatch, 4, "EventMatch", "", "EventMatch_Count EventMatch_Qualified ")]
    [InlineData(GameType.MultiPlayerBattleRatingMatch, 5, "EventMatch", "", "EventMatch_Count EventMatch_JoinedDivision ")]
    public void Each_way_to_play_is_told_with_what_can_differ_there(GameType type, int earlier, string mode, string rules, string more)
    {
        MobileServicesManager.Init();
        Tracker.Instance.InitWithCustomUserId(null);
        (BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames, BattleRatingMatchSettings.RequiredQualificationGames) = (earlier, 5);
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType, setup.Difficulty) = (type, RuleType.Salvo, FleetSetupType.Classic, Difficulty.None);
        Tracker.Instance.OnGameStarted(setup);
        Tracker.Instance.OnGameFinished(setup, new FinalResultData { Turn = 9, GameOverResult = GameOverResult.Win });
        const string end = "\"Turns\":9,\"Result\":\"Win\"";
        var (start, total) = (rules.Length > 0 ? $" {{{rules}}}" : "", $"\"GameType\":\"{type}\"");
        Assert.Equal(
            $"GameStart_Total {{{total}}} GameStart_{mode}{start} GameEnd_Total {{{total},{end}}} "
                + $"GameEnd_{mode} {{{(rules.Length > 0 ? rules + "," : "")}{end}}} {more}OrientationInGame {{\"Orientation\":\"Landscape\"}}",
            string.Join(' ', ReadJournal()));
    }

    [Theory]
    [InlineData(0, 0, "")]
    [InlineData(10, 0, "Quickmatch 90%+, None")]
    [InlineData(6, 4, "Quickmatch 50% - 70%, Standard 90%+, None, Easy 90%+")]
    [InlineData(5, 5, "QM + SP, Standard 90%+, None, Easy 90%+")]
    [InlineData(3, 7, "SinglePlayer 50% - 70%, Standard 90%+, ChainFire 50% - 70%, None, Easy 90%+")]
    public void Habits_say_what_was_played_most(int online, int againstComputer, string habits)
    {
        var career = Profile.Instance.Statistics;
        career.QuickMatch.Wins = online;
        career.SinglePlayer[Difficulty.Easy]![FleetSetupType.Standard]![RuleType.Chain]!.Losses = againstComputer;
        Assert.Equal(habits, string.Join(", ", PlayerHabits.Find(career).SkipLast(1).Select(static habit => habit.Value)));
    }

    [Fact]
    public void Two_files_take_turns_and_a_refusing_disk_stops_nobody()
    {
        var journal = new Journal(DataFolder);
        journal.SetUser("ida");
        journal.SetProperty("TestGroupId", "B");
        const int events = 9000;
        for (var i = 0; i < events; i++)
        {
            journal.Log("Event", new() { ["number"] = i, ["words"] = new string('x', 200) });
            if (i % 500 == 0)
                journal.Dispose();
        }
        journal.Dispose();
        var files = Array.ConvertAll([Journal.EarlierFileName, Journal.FileName], name => Path.Combine(DataFolder, name));
        Assert.All(files, static file => Assert.InRange(new FileInfo(file).Length, 1, 1_000_000));
        var numbers = new List<int>();
        foreach (var file in files)
        {
            var lines = File.ReadLines(file).Select(static line => Json.AsRecord(Json.Read(line))).ToList();
            Assert.Equal(("ida", "B"), (lines[0]["user"], lines[1]["value"]));
            numbers.AddRange(lines.Skip(2).Select(static line => (int)(long)Json.AsRecord(line["with"])["number"]!));
        }
        Assert.Equal(Enumerable.Range(events - numbers.Count, numbers.Count), numbers);

        using var refused = new Journal(files[1]);
        refused.SetUser("ida");
        refused.Dispose();
        Assert.Contains(Said, static text => text.Contains("cannot be written", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(3599, 2)]
    [InlineData(3600, 3)]
    [InlineData(-7200, 2)]
    public void Who_was_away_for_an_hour_comes_anew(int seconds, int session)
    {
        _ = Tracker.Instance;
        Step();
        Host.Minimise();
        Host.LetPass(TimeSpan.FromSeconds(seconds));
        Host.Minimise(false);
        Assert.Equal(session, SessionCounter.SessionCount);
    }

    /// <summary>What each line says, without its time.</summary>
    List<string> ReadJournal(string file = Journal.FileName)
    {
        Tracker.Instance.Analytics!.Dispose(); // all lines are written then
        return [.. File.ReadLines(Path.Combine(DataFolder, file)).Select(static line =>
        {
            var record = Json.AsRecord(Json.Read(line));
            Assert.True(DateTimeOffset.TryParse((string)record["at"]!, System.Globalization.CultureInfo.InvariantCulture, out _));
            return string.Join(' ', record.Skip(1).Select(static part => part.Value as string ?? Json.Write(part.Value)));
        })];
    }
}
