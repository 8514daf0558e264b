namespace Quarvel.Corvane.Tests.Match;

/// <summary>What is remembered of past matches and of those who were met in them.</summary>
public sealed class MatchHistoryTests : MatchTest
{
    /// <summary>Books matches against one opponent; each letter is a win, a loss or a draw.</summary>
    void Book(string outcomes, string opponent = "ida")
    {
        StartMatch(GameType.SinglePlayer);
        var other = (HumanPlayerData)Profile.GetPlayerData(FleetSetupType.Standard);
        other.Id = opponent;
        Player.MyOpponent!.PlayerData = other;
        Player.MyOpponent.Grid.PlaceFleetRandom();
        GameSetup.Instance.GameType = GameType.MultiPlayerQuickmatch;
        foreach (var outcome in outcomes)
        {
            foreach (var ship in Player.MyPlayer!.ListUnits)
                ship.Hitpoints = outcome == 'l' ? 0 : ship.Size;
            var prey = Player.MyOpponent.ListUnits[0];
            prey.Hitpoints = outcome == 'w' ? 0 : prey.Size;
            var results = new FinalResultData
            {
                Player = Player.MyPlayer, Turn = 9, Score = 700,
                GameOverResult = outcome switch { 'w' => GameOverResult.Win, 'l' => GameOverResult.Loss, _ => GameOverResult.Draw },
            };
            OpponentMatchHistoryData.ProcessOpponentMatchHistoryData(results);
            MatchHistoryData.ProcessMatchHistory(GameSetup.Instance, results);
        }
    }

    static (int, int, int, int, int) Of(string id) => OpponentMatchHistoryData.GetOpponentMatchHistoryData(id) is { } known
        ? (known.Wins, known.Losses, known.LongestWinStreak, known.LongestLoseStreak, known.CurrentStreak)
        : default;

    [Theory]
    [InlineData("wwlllw", 3, 3, 2, 3, 1)]
    [InlineData("wl", 1, 1, 1, 0, -1)]
    [InlineData("wdw", 2, 0, 2, 0, 2)]
    public void Two_players_have_a_score_between_them(string outcomes, int wins, int losses, int longestWins, int longestLosses, int streak)
    {
        Book(outcomes);
        RestartProcess(saves: true);
        Assert.Equal((wins, losses, longestWins, longestLosses, streak), Of("ida"));
        Assert.Single(OpponentMatchHistoryData.GetOpponentMatchHistoryData("ida")!.HashesFleetSetups);
    }

    [Fact]
    public void The_last_hundred_matches_are_kept()
    {
        Book(new string('w', 100) + "l");
        RestartProcess(saves: true);
        var latest = new MatchHistoryData(MatchHistoryData.QuickmatchHistory[0]);
        Assert.Equal((100, false, GameOverResult.Loss), (MatchHistoryData.QuickmatchHistory.Count, latest.IsVictory, latest.GameOverResult));
        Assert.Equal((9, 700, 100, 1, "ida"), (latest.Turns, latest.YourScore, latest.YourWins, latest.OpponentWins, latest.OpponentPlayerData!.Id));
        Assert.Empty(latest.DestroyedUnits);
        Assert.Equal("""[{"ut":0,"id":0}]""", Json.Write(MatchHistoryData.QuickmatchHistory[99]["du"]));
    }

    [Fact]
    public void What_is_damaged_in_a_match_costs_neither_the_rest_of_it_nor_the_others()
    {
        PlayerPrefsWrapper.SetString("historyQm", """[{"oData":{"n":"Bo","xp":"x"},"yscore":"700","v":"True"},7,{"oData":{"n":"Ida","id":"ida"},"tstmp":"600"}]""");
        var matches = MatchHistoryData.QuickmatchHistory.Select(static match => new MatchHistoryData(match)).ToList();
        Assert.Equal(
            [(null, 700, true), ("Ida", 0, false)], matches.Select(static match => (match.OpponentPlayerData?.Name, match.YourScore, match.IsVictory)));
        Assert.Equal(600, MatchHistoryData.FindLastMeeting("ida")!.Value.Ticks);
    }

    [Fact]
    public void The_last_ten_opponents_are_remembered_each_once()
    {
        foreach (var id in new[] { "0", "1", "2", "3", "4", "5", "6", "7", "8", "9", "3", "wifi 1", "10" })
            LastMatchedOpponents.AddUser(new HumanPlayerData { Id = id, Name = id });
        RestartProcess(saves: true);
        Assert.Equal("10 3 9 8 7 6 5 4 2 1", string.Join(' ', LastMatchedOpponents.Opponents.Select(static known => known.Id)));
    }

    [Fact]
    public void Who_plays_on_two_devices_has_one_score_with_each_opponent()
    {
        Book("ww");
        Book("l", "bo");
        var kept = KeptDocuments.Make();
        kept.Agree("OpponentsMatchData", new() { ["data"] = OpponentMatchHistoryData.OpponentListToUploadDictionary() });
        Book("l");
        uint[] fleets = [.. OpponentMatchHistoryData.GetOpponentMatchHistoryData("ida")!.HashesFleetSetups];
        kept.TakeUp("OpponentsMatchData", new()
        {
            ["data"] = Json.Read("""{"ida":{"w":"5","l":"0","lwstrk":"5","cstrk":"5"},"eve":{"w":"1","l":"1"}}"""),
        });
        Assert.Equal(["ida", "eve"], OpponentMatchHistoryData.OpponentListToUploadDictionary()!.Keys.OrderDescending());
        Assert.Equal((5, 1), (Of("ida").Item1, Of("ida").Item2));
        Assert.Equal((1, 1), (Of("bo").Item2, Of("eve").Item1));
        Assert.Equal(fleets, OpponentMatchHistoryData.GetOpponentMatchHistoryData("ida")!.HashesFleetSetups);
    }
}
