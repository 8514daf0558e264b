using Brinewake.Gallery;

namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>The boards, on a made-up server.</summary>
public sealed class LeaderboardPanelTests : MenuTest
{
    readonly MadeUpServer server;

    public LeaderboardPanelTests()
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        BAASManager.RegisteredBAASId = MadeUp.OwnId;
        OpenMenu();
        server = MadeUpServer.Start([]);
        server.Boards = MadeUp.Board;
    }

    string Place => Find<Label>("Figures/Place").Text;
    List<string> Ranks => Host.Scenes.FindAll<LeaderboardListEntry>().ConvertAll(static entry => entry.Owner.Find("Rank")!.Get<Label>()!.Text);

    [Fact]
    public void The_own_place_stays_told_while_the_player_reads_others()
    {
        TapAndRest("Tabs/Ranking");
        Assert.Equal("214", Place);
        Assert.Contains("214", Ranks);
        TapAndRest(Scrolled(0, "To the top"));
        Assert.Equal(("214", "1"), (Place, Ranks[0]));
        TapAndRest(Scrolled(26, "Next places"));
        Assert.Equal(("214", "26"), (Place, Ranks[0]));
        TapAndRest(Scrolled(0, "My place"));
        Assert.Contains("214", Ranks);
    }

    [Fact]
    public void What_was_opened_outlives_a_window_that_turns()
    {
        server.Boards = static query =>
            MadeUp.Board(query) with { LeaderboardSize = query.LeaderboardId == LeaderboardId.SingleplayerMonthly ? 777 : 999 };
        TapAndRest("Tabs/Ranking");
        TapAndRest("Headings/Computer");
        TapAndRest("Boards/Other");
        TapAndRest("Month");
        Host.Screen.Resize(540, 960);
        Rest();
        Assert.Equal("Your place out of 777", Find<Label>("Standing/Caption").Text);
    }

    [Fact]
    public void In_a_season_that_has_ended_nobody_is_told_to_rise()
    {
        Leaderboard.BattleRatedMatchSeason = "battleratedmatch_season";
        var running = Tournament.TournamentInfoBattleRatedMatchSeason.LeaderboardVersion;
        server.Boards = query => query.Version == running - 2 ? MadeUp.Board(query) : new([], 0);
        TapAndRest("Tabs/Ranking");
        TapAndRest("Headings/Rated");
        Assert.Equal("None yet", Place);
        TapAndRest(Leaderboard.GetBattleRatedPreviousSeasonTitle());
        Assert.Equal("17", Place);
        Assert.False(Find(RowOf(Profile.DisplayName)).FindInTree("Texts")!.Children.Last().Active);
        server.Boards = static _ => new([], 0);
        Leaderboard.UpdateLeaderboardVersions([]);
        Rest();
        Assert.Equal(("None", "Nobody played here"), (Place, Assert.Single(Find("Message").GetAllInTree<Label>()).Text));
    }

    [Fact]
    public void A_newcomer_is_promised_a_place_only_where_he_gets_one()
    {
        QuickMatchSettings.MAXQualificationQMGames = 5;
        server.Boards = static _ => new([], 0);
        TapAndRest("Tabs/Ranking");
        foreach (var (board, way) in new[]
        {
            ("Rookies", "Play one quick match"), ("Week", "After your first matches"), ("All time", "Here stand quick matches"),
        })
        {
            TapAndRest(board);
            Assert.StartsWith(way, Find("Message").GetAllInTree<Label>()[1].Text, StringComparison.Ordinal);
        }
    }

    [Fact]
    public void A_board_that_did_not_come_is_offered_again()
    {
        server.Boards = null;
        TapAndRest("Tabs/Ranking");
        Assert.Equal("–", Place);
        server.Boards = MadeUp.Board;
        TapAndRest("Message/Try again");
        Assert.Equal("214", Place);
        TapAndRest(RowOf("IronTern"));
        Assert.IsType<UserStateWindow>(WindowManager.CurrentWindow);
    }

    [Fact]
    public void What_a_player_has_scored_this_week_stands_on_the_board_of_the_week_alone()
    {
        ChampionshipHelper.DisableQMRankedGames = false;
        server.Boards = static query => new(
            [.. MadeUp.Board(query).Leaderboard.Select(static row => row with { Extra = Document.Of(new() { ["rg"] = 4L }) })], 999);
        TapAndRest("Tabs/Ranking");
        Assert.Equal((true, false), (TellsScore("Week"), TellsScore("Month")));

        bool TellsScore(string board)
        {
            TapAndRest(board);
            TapAndRest(RowOf("IronTern"));
            var record = Find<RowList>("First/Content");
            var tells = Enumerable.Range(0, record.Count).Any(i => record.ShowRow(i)?.Name == nameof(StatisticsType.CurrentRatedGamesScore));
            TapAndRest("UserStateWindow/Content/Buttons/Close");
            return tells;
        }
    }

    string Scrolled(int row, string term)
    {
        Find<RowList>("Rows/Content").ShowRow(row);
        Step();
        return term;
    }

    string RowOf(string name) =>
        Host.Scenes.FindAll<LeaderboardListEntry>().Find(entry => entry.Owner.GetAllInTree<Label>().Exists(label => label.Text == name))!.Owner.Name;

    [Fact]
    public void Without_a_server_only_the_computer_can_be_played()
    {
        TapAndRest("Tabs/Ranking");
        bool CanPlay() => Find<NormalButton>("Side/Play").IsInteractable;
        Assert.True(CanPlay());
        server.Owner.Destroy();
        Step();
        Assert.False(CanPlay());
        TapAndRest("Headings/Computer");
        Assert.True(CanPlay());
    }
}
