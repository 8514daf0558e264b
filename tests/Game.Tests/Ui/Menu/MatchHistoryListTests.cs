using Brinewake.Gallery;

namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>The player reads his past matches.</summary>
public sealed class MatchHistoryListTests : MenuTest
{
    readonly MadeUpServer server;

    public MatchHistoryListTests()
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        BAASManager.RegisteredBAASId = MadeUp.OwnId;
        OpenMenu();
        server = MadeUpServer.Start([]);
    }

    static Window? Shown => WindowManager.CurrentWindow;

    /// <summary>What a row says there.</summary>
    static string? Text(int row, string part) => Part(row, part)?.Get<Label>()!.Text;

    static SceneObject? Part(int row, string part) => (Shown?.Owner ?? Panel.CurrentPanel!.Owner).FindInTree($"Row{row}")!.FindInTree(part);

    void Press(int row, string button)
    {
        Tap(Part(row, button)!);
        Rest();
    }

    [Fact]
    public void From_his_record_the_player_comes_to_a_match_its_boards_and_his_opponent()
    {
        MadeUp.RememberMatches(count: 100);
        FriendsList.AddFriend("Marisol");
        TapAndRest("Tabs/Profile");
        TapAndRest("Statistics");
        TapAndRest("My matches");
        Assert.Equal(("Victory", "Admiral Vale", "1 : 3", "4,120"), (Text(0, "Result"), Text(0, "Name"), Text(0, "Wins"), Text(0, "Score")));
        Press(0, "Boards");
        Assert.IsType<Grids2DWindow>(Shown);
        Answer("Close");
        Assert.IsType<MatchHistoryListWindow>(Shown);
        Assert.Null(Part(1, "Add"));
        Press(1, "Details");
        Assert.IsType<UserStateWindow>(Shown);
        Answer("Close");
        Find<RowList>("Matches/Content").ShowRow(99);
        Step();
        Press(99, "Boards");
        Assert.IsType<Grids2DWindow>(Shown);
    }

    /// <summary>Of who keeps his fleet to himself one sees only what one has sunk, unless one has won, or is no match for high ranks yet.</summary>
    [Theory]
    [InlineData(true, 1, "Hidden: 4")]
    [InlineData(true, 0, null)]
    [InlineData(false, 1, null)]
    public void A_secret_fleet_stays_secret(bool isForPlayer, int match, string? hidden)
    {
        MadeUp.RememberMatches();
        Options.GameOptions.AllowHideFleetSetup = isForPlayer;
        MatchHistoryListWindow.ShowWindow();
        Rest();
        Press(match, "Boards");
        var cover = Find("ENEMY FLEET/Board/Cover");
        Assert.Equal(hidden, cover.Active ? cover.FindInTree("Hidden")!.Get<Label>()!.Text : null);
    }

    [Fact]
    public void Rated_matches_tell_what_they_have_made_of_the_rating()
    {
        TapAndRest("Tabs/Profile");
        TapAndRest("Statistics");
        TapAndRest("Headings/Rated");
        TapAndRest("My matches");
        server.RatedMatches = MadeUp.RatedMatches();
        server.RatedMatches[0].Remove("oldRating"); // as it was noted once
        TapAndRest("Message/Try again");
        Assert.Equal(("Defeat", "You surrendered", "417", "−12"), (Text(0, "Result"), Text(0, "Ending"), Text(0, "NewRating"), Text(0, "Change")));
        // A season has begun before it.
        Assert.Equal("+24", Text(3, "Change"));
        Find<RowList>("Matches/Content").ShowRow(6);
        Assert.Null(Part(6, "Change"));
    }

    [Fact]
    public void The_people_behind_the_game_see_which_matches_count_for_a_player()
    {
        (server.Boards, server.RatedGames) = (MadeUp.Board, MadeUp.RatedGames());
        Profile.UserRole = 1;
        TapAndRest("Tabs/Ranking");
        Press(12, "Rated games");
        Assert.Equal(("Foghorn", "Victory"), (Text(0, "Name"), Text(0, "Result")));
        Assert.Equal("Overall 3 : 1", Text(1, "Between"));
    }
}
