/*
 * Plays single player matches from start to score and checks that they survive being broken off.
 * Most tests follow one path: start a match with a fixed seed, step to a chosen moment, call
 * RestartProcess, and enter a setup made from the stored snapshot. What was known before is then
 * compared with what stands on the boards afterwards, often through the text that State builds.
 * Enter does not restore the boards at once, so the tests step until the game state is no longer
 * None before they look.
 */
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
        // The setup, the manager and the screens of the first run have to go before the second
        // Play can build its own.
        GameSetup.Kill();
        Manager.Owner.Destroy();
        Screens.Owner.Destroy();
        // Wins count against the handicap of beginners, so the second run must begin with the same record.
        Host.Preferences.DeleteAll();
        // Play expects GamesTotal to be 1, so the profile in memory must be dropped along with the
        // stored preferences.
        Profile.Kill();
        Assert.Equal(first, Play());

        (string, int, GameOverResult) Play()
        {
            // The seed is the same in both runs, so the record, the score and the result must
            // agree exactly.
            StartMatch(GameType.SinglePlayer, difficulty, rules, fleet, keepDistance, size, seed: 7);
            PlayToTheEnd();
            var results = GameSetup.Instance.ResultData!;
            var (own, other) = (Player.MyPlayer!, Player.MyOpponent!);
            // Win and an undefeated player must go together; the next line rules out an end at
            // which nobody is beaten.
            Assert.Equal(results.GameOverResult == GameOverResult.Win, !own.IsDefeated);
            Assert.True(own.IsDefeated || other.IsDefeated);
            Assert.InRange(results.Score, 1, Constants.MaximumRawScore);
            Assert.Equal(1, Profile.Instance.Statistics.GamesTotal);
            Assert.Equal(results.Experience, Profile.Data.ExperiencePoints);
            // A finished match must leave no snapshot, or it could be taken up again after it has
            // been counted.
            Assert.False(GSMSinglePlayer.HasSnapshot());
            return (Record, results.Score, results.GameOverResult);
        }
    }

    [Fact]
    public void A_saved_match_that_cannot_be_read_is_set_aside()
    {
        // This is valid JSON with a word where the turn number belongs, so the failure lies in
        // reading the match and not in parsing the text.
        PlayerPrefsWrapper.SetString("sngl_snpsht", """{"turn":"many"}""");
        Assert.Null(GSMSinglePlayer.GetSnapshot());
        Assert.False(GSMSinglePlayer.HasSnapshot());
        Assert.IsType<TextWindow>(WindowManager.CurrentWindow);
        // The unreadable text is kept unchanged under another key, while the usual key is free for
        // the next match.
        Assert.Equal("""{"turn":"many"}""", PlayerPrefsWrapper.GetString("sngl_snpsht_damaged"));
    }

    /// <summary>
    /// The shot counts stop the matches at different points, also within a turn: with three shots a
    /// turn, 7 cannot be a whole number of full turns.
    /// </summary>
    [Theory]
    [InlineData(RuleType.OneShot, 2)]
    [InlineData(RuleType.ThreeShot, 7)]
    [InlineData(RuleType.ThreeShot, 12)]
    [InlineData(RuleType.Streak, 30)]
    [InlineData(RuleType.Chain, 21)]
    public void A_match_goes_on_after_the_process_was_killed(RuleType rules, int shots)
    {
        StartMatch(GameType.SinglePlayer, rules: rules, fleet: FleetSetupType.Standard, keepDistance: true, seed: 3);
        // A count alone is not enough. The match must also have a live marker on each marked tile,
        // or the restored boards would show more than the text taken before.
        StepUntil(() => ShowsAllThatIsKnown() && Player.Both.Sum(static player => player.Grid.GetGridMarkerCount().Shots) >= shots, 300, $"{shots} shots have fallen");
        var (before, round) = (State(), Manager.Turn);
        RestartProcess();
        var setup = GameSetup.Create(GSMSinglePlayer.GetSnapshot()!);
        Enter(setup);
        StepUntil(() => Manager.CurrentGameState != GameState.None, 5, "the boards stand again");
        Assert.Equal(before, State());
        StepUntil(() => Manager.CurrentPlayer is not null, 5, "somebody is to shoot");
        // A snapshot taken while the first player's turn was being prepared runs that step again
        // and raises the counter: killed in round 4, the match goes on in round 5. From another
        // state it stays in round 4.
        Assert.Equal(setup.Snapshot!.GameState == GameState.PreparePlayer1Turn ? round + 1 : round, Manager.Turn);
        Screens.MakeCaptain = static () => new AIMedium();
        PlayToTheEnd();

        // The water around a wreck is known, and stored, before the ship has gone down.
        static bool ShowsAllThatIsKnown() =>
            Player.Both.All(static player => player.Grid.Tiles.All(static tile => !tile.IsMarked || tile.GridMarker.Alive() is not null));
    }

    /// <summary>
    /// The three times put the break at different points after the sixth salvo was fired. The
    /// undisturbed run with the same seed gives the boards to compare with.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(1.2)]
    [InlineData(3)]
    public void A_salvo_falls_as_it_was_aimed_although_the_process_is_killed(double seconds)
    {
        Assert.Equal(Play(null), Play(seconds));

        string Play(double? killedAfter)
        {
            StartMatch(GameType.SinglePlayer, rules: RuleType.Salvo, seed: 5);
            StepUntil(static () => Manager is { Turn: 6, CurrentGameState: GameState.PreSimultaneousPhase }, 300, "the sixth salvo is fired");
            // Without a captain nobody aims for the player, so turn 7 stays open and the state can
            // be read there.
            Screens.MakeCaptain = null;
            if (killedAfter is { } time)
            {
                Step(time);
                RestartProcess();
                Enter(GameSetup.Create(GSMSinglePlayer.GetSnapshot()!));
            }
            StepUntil(static () => Manager is { Turn: 7, CurrentGameState: GameState.Player1Turn }, 60, "the next turn begins");
            var after = State();
            // Emptied before the restart, so that the next Play does not begin with this one's
            // snapshot or statistics.
            Host.Preferences.DeleteAll();
            RestartProcess(saves: true);
            return after;
        }
    }

    /// <summary>
    /// There is no assertion at the end: the test passes when the match reaches its end with this
    /// seed and this captain.
    /// </summary>
    [Fact]
    public void A_captain_who_knows_of_fewer_targets_than_he_has_shots_fires_all_the_same()
    {
        StartMatch(GameType.SinglePlayer, Difficulty.Hard, RuleType.Salvo, seed: 27, captain: static () => new AIHard());
        PlayToTheEnd();
    }

    [Fact]
    public void The_water_around_a_new_wreck_stays_known()
    {
        StartMatch(GameType.SinglePlayer, keepDistance: true, seed: 3);
        StepUntil(static () => Player.MyOpponent!.DestroyedUnits > 0, 300, "a ship sinks");
        // Taken as soon as the first ship is down. As ships keep their distance, the tiles around
        // the wreck are marked too and belong to the list.
        var known = Known();
        RestartProcess();
        Enter(GameSetup.Create(GSMSinglePlayer.GetSnapshot()!));
        StepUntil(static () => Manager.CurrentGameState != GameState.None, 5, "the boards stand again");
        Assert.Equal(known, Known());

        // Names come in the order of the board's tiles, so equal lists mean the same tiles.
        static List<string> Known() =>
            [.. Player.MyOpponent!.Grid.Tiles.Where(static tile => !tile.IsPlain()).Select(static tile => tile.Owner.Name)];
    }

    [Fact]
    public void A_match_that_waits_keeps_its_figures_while_another_is_played()
    {
        StartMatch(GameType.SinglePlayer, seed: 3);
        StepUntil(static () => Manager.RunningStats!.Kills > 0, 300, "a ship sinks");
        RestartProcess();
        // The match at one screen gathers running figures of its own between the two halves of the
        // first match; they must not replace the stored ones.
        StartMatch(GameType.MultiPlayerHotSeated);
        StepUntil(static () => Manager.Turn == 3, 300, "two people have fired");
        RestartProcess();
        Enter(GameSetup.Create(GSMSinglePlayer.GetSnapshot()!));
        StepUntil(static () => Manager.CurrentGameState != GameState.None, 5, "the boards stand again");
        // The wait above ended with the first ship sunk, so the resumed match must show exactly
        // one.
        Assert.Equal(1, Manager.RunningStats!.Kills);
    }

    /// <summary>The player's choice for the next match may have changed while this one waited.</summary>
    [Fact]
    public void A_match_keeps_its_own_kinds_of_ships()
    {
        StartMatch(GameType.SinglePlayer, fleet: FleetSetupType.Classic);
        StepUntil(static () => Manager.Turn == 2, 300, "the match has begun");
        RestartProcess();
        Enter(GameSetup.Create(GSMSinglePlayer.GetSnapshot()!));
        StepUntil(static () => Manager.CurrentPlayer is not null, 5, "the match goes on");
        // The match was started with Classic ships, yet the profile's own choice is Standard, so
        // the two can be told apart below.
        Assert.Equal(FleetSetupType.Standard, Profile.Instance.CurrentFleetSetupType);
        // Storing the match's fleet must file it under Classic and leave the Standard fleet as the
        // current one.
        Profile.SetCurrentFleetSetup(Player.MyPlayer!.Grid.GetFleetSetup());
        Assert.True(Profile.GetCurrentFleetSetup(FleetSetupType.Classic).CompareIsSame(Player.MyPlayer.Grid.GetFleetSetup()));
        Assert.True(Profile.Instance.CurrentFleetSetup.IsStandardFleetSetupType);
    }

    /// <summary>
    /// Draws both boards as text: the shots left, then for each player one sign a tile, the
    /// hitpoints of his ships, his points without decimals and his loot count. Two states are equal
    /// when the texts are, and a failed comparison shows where they differ.
    /// </summary>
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
