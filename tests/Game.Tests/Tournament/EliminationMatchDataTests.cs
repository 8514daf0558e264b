namespace Quarvel.Corvane.Tests;

public sealed class EliminationMatchDataTests : GameTest
{
    /// <summary>As the server tells a tournament of four whose first game is decided.</summary>
    const string Told = """
        {"matchId":"cup","matchState":{"cParticipants":4,"GameRules":{"ruleType":"salvo","fleetSetupType":"russian","keepDistance":true},
        "listParticipants":[{"id":"old","n":"Old"}],
        "Round1":{"Game1":{"p1id":"a","p2id":"me","state":"p2wonp1kicked"},"Game2":{"p1id":"b","p2id":"c","state":"matching"}},
        "Round2":{"Game1":{"p1id":"me","state":"waiting"}}},
        "version":7,"status":{"status":"PENDING"},"players":[{"id":"a","n":"Ann"},{"id":"b","n":"Bo","xp":"many"},{"id":"c"},{"id":"me"}]}
        """;

    [Fact]
    public void A_tournament_comes_from_the_server_and_back_from_the_disk_as_it_was()
    {
        BAASManager.RegisteredBAASId = "me";
        EliminationMatchData.Current = new EliminationMatchData(Json.AsRecord(Json.Read(Told)));
        EliminationMatchData.SaveCurrent();
        EliminationMatchData.Current = null;
        var match = EliminationMatchData.Current!;
        Assert.Equal(["a", "b", "c", "me"], match.GetAllParticipantsIds());
        Assert.Equal("Bo", match.GetParticipant("b")!.Name); // something else of him was damaged
        Assert.Equal((RuleType.Salvo, FleetSetupType.Russian, 7), (match.GameRules.RuleType, match.GameRules.FleetSetupType, match.Version));
        Assert.True(match.IsPlayerKickedFromMatch("a"));
        Assert.False(match.IsActiveInMatch());
        Assert.Equal(["b", "c"], match.GetKickableParticipants().Select(static player => player.Id));
        Assert.Equal("""{"round":"Round1","game":"Game2"}""", Json.Write(match.GetCurrentlyActiveRoundAndGameForPlayerAsDictionary("c")));
    }

    [Theory]
    [InlineData("""{"cParticipants":4}""", false)] // an invitation: only its host knows the rest
    [InlineData("""{"cParticipants":4,"listParticipants":[{"id":"me"}]}""", true)]
    [InlineData("""{"cParticipants":6,"listParticipants":[{"id":"me"}]}""", false)]
    [InlineData("[]", false)]
    public void After_a_restart_only_the_hosts_draft_is_left_of_what_has_not_begun(string stored, bool isKept)
    {
        BAASManager.RegisteredBAASId = "me";
        PlayerPrefsWrapper.SetString("EliminationMatchData", stored);
        Assert.Equal(isKept, EliminationMatchData.IsAvailable);
    }

    [Theory, InlineData(4), InlineData(8)]
    public void Everybody_meets_somebody_once_in_the_first_round(int size)
    {
        var match = new EliminationMatchData { MaxParticipants = size };
        for (var number = 0; number <= size; number++)
            match.AddParticipant(new HumanPlayerData { Id = $"{number}" });
        match.CreateInitialMatchGameData();
        var games = match.Round1!.Values;
        Assert.Equal(size, games.SelectMany(static game => new[] { game.Player1Id, game.Player2Id }).Distinct().Count());
        Assert.All(games, static game => Assert.True(game.IsActive()));
    }
}
