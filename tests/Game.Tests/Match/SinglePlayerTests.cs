namespace Quarvel.Corvane.Tests.Match;

public sealed class SinglePlayerTests : MatchTest
{
    [Theory]
    [InlineData(Difficulty.Easy, RuleType.Streak, FleetSetupType.Standard, false)]
    [InlineData(Difficulty.Medium, RuleType.Streak, FleetSetupType.Russian, true)]
    [InlineData(Difficulty.Hard, RuleType.Streak, FleetSetupType.Classic, true)]
    [InlineData(Difficulty.Easy, RuleType.OneShot, FleetSetupType.Russian, true)]
    [InlineData(Difficulty.Medium, RuleType.OneShot, FleetSetupType.Standard, true)]
    [InlineData(Difficulty.Hard, RuleType.OneShot, FleetSetupType.Standard, false, 15)]
    [InlineData(Difficulty.Medium, RuleType.Chain, FleetSetupType.Classic, false)]
    [InlineData(Difficulty.Hard, RuleType.Chain, FleetSetupType.Russian, true)]
    [InlineData(Difficulty.Easy, RuleType.Salvo, FleetSetupType.Classic, false)]
    [InlineData(Difficulty.Medium, RuleType.Salvo, FleetSetupType.Russian, true)]
    [InlineData(Difficulty.Hard, RuleType.Salvo, FleetSetupType.Standard, false)]
    [InlineData(Difficulty.Hard, RuleType.Salvo, FleetSetupType.Standard, true, 15)]
    [InlineData(Difficulty.Easy, RuleType.TwoShot, FleetSetupType.Standard, true)]
    [InlineData(Difficulty.Medium, RuleType.ThreeShot, FleetSetupType.Classic, false)]
    [InlineData(Difficulty.Hard, RuleType.ThreeShot, FleetSetupType.Russian, true)]
    [InlineData(Difficulty.Medium, RuleType.FourShot, FleetSetupType.Standard, false)]
    [InlineData(Difficulty.Hard, RuleType.FiveShot, FleetSetupType.Classic, true)]
    [InlineData(Difficulty.Easy, RuleType.SixShot, FleetSetupType.Russian, true)]
    [InlineData(Difficulty.Medium, RuleType.SixShot, FleetSetupType.Standard, false, 15)]
    public void A_match_comes_to_its_score_and_again_with_the_same_seed(
        Difficulty difficulty, RuleType rules, FleetSetupType fleet, bool keepDistance, int size = 10)
    {
        var first = Play();
        GameSetup.Kill();
        Manager.Owner.Destroy();
        Screens.Owner.Destroy();
        // Wins count against the handicap of beginners, so the second run must begin with the same record.
        Host.Preferences.DeleteAll();
        Profile.Kill();
        Assert.Equal(first, Play());

        (string, int, GameOverResult) Play()
        {
            StartMatch(GameType.SinglePlayer, difficulty, rules, fleet, keepDistance, size, seed: 7);
            PlayToTheEnd();
            var results = GameSetup.Instance.ResultData!;
            var (own, other) = (Player.MyPlayer!, Player.MyOpponent!);
            Assert.Equal(results.GameOverResult == GameOverResult.Win, !own.IsDefeated);
            Assert.True(own.IsDefeated || other.IsDefeated);
            Assert.InRange(results.Score, 1, Constants.MaximumRawScore);
            Assert.Equal(1, Profile.Instance.Statistics.GamesTotal);
            Assert.Equal(results.Experience, Profile.Data.ExperiencePoints);
            Assert.False(GSMSinglePlayer.HasSnapshot());
            return (Record, results.Score, results.GameOverResult);
        }
    }

    [Fact]
    public void A_saved_match_that_cannot_be_read_is_set_aside()
    {
        PlayerPrefsWrapper.SetString("sngl_snpsht", """{"turn":"many"}""");
        Assert.Null(GSMSinglePlayer.GetSnapshot());
        Assert.False(GSMSinglePlayer.HasSnapshot());
        Assert.Contains(Said, static text => text.Contains("TextWindow", StringComparison.Ordinal));
        Assert.Equal("""{"turn":"many"}""", PlayerPrefsWrapper.GetString("sngl_snpsht_damaged"));
    }

    [Theory]
    [InlineData(RuleType.OneShot, 2)]
    [InlineData(RuleType.ThreeShot, 7)]
    [InlineData(RuleType.ThreeShot, 12)]
    [InlineData(RuleType.Streak, 30)]
    [InlineData(RuleType.Chain, 21)]
    public void A_match_goes_on_after_the_process_was_killed(RuleType rules, int shots)
    {
        StartMatch(GameType.SinglePlayer, rules: rules, fleet: FleetSetupType.Standard, keepDistance: true, seed: 3);
        StepUntil(() => Player.Both.Sum(static player => player.Grid.GetGridMarkerCount().Shots) >= shots, 300, $"{shots} shots have fallen");
        var (before, round) = (State(), Manager.Turn);
        RestartProcess();
        var setup = GameSetup.Create(GSMSinglePlayer.GetSnapshot()!);
        Enter(setup);
        StepUntil(() => Manager.CurrentGameState != GameState.None, 5, "the boards stand again");
        Assert.Equal(before, State());
        StepUntil(() => Manager.CurrentPlayer is not null, 5, "somebody is to shoot");
        Assert.Equal(setup.Snapshot!.GameState == GameState.PreparePlayer1Turn ? round + 1 : round, Manager.Turn);
        Screens.MakeCaptain = static () => new AIMedium();
        PlayToTheEnd();

        string State()
        {
            var text = new System.Text.StringBuilder($"{Manager.CurrentRemainingShots} shots left\n");
            foreach (var player in Player.Both)
            {
                foreach (var tile in player.Grid.Tiles)
                    text.Append(tile.GridMarker.Alive() switch { null => tile.Loot is null ? '.' : '$', GMHit => 'X', GMLoot => 'L', _ => 'o' });
                text.Append(' ').AppendJoin(',', player.ListUnits.Select(static unit => unit.Hitpoints)).Append($" {player.Points:0} {player.ListLoot.Count}\n");
            }
            return text.ToString();
        }
    }
}
