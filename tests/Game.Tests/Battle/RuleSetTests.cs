/*
 * Questions the rule sets directly: who shoots next, how many shots or targets remain, and what a
 * finished match is worth. A match is started only to obtain the players, boards and state machine
 * that the rules need; the answers then come from calling the rule with a hit, a miss or a find. A
 * turn begins with PlayerDidChange, which fills up the shots from the ships afloat, so the fleet
 * must have its final strength before that call. The rules also read shared settings such as the
 * current game setup and the score limits.
 */
using Quarvel.Corvane.Tests.Match;

namespace Quarvel.Corvane.Tests.Battle;

public sealed class RuleSetTests : MatchTest
{
    RuleSet Begin(RuleType type, int shipsAfloat = 6)
    {
        StartMatch(GameType.SinglePlayer, rules: type);
        // The ships beyond the wanted number are sunk before the turn begins; sunk later, they
        // would still be counted among the shots of this turn.
        Own.ListUnits.Skip(shipsAfloat).ToList().ForEach(static ship => ship.Hitpoints = 0);
        var rules = Manager.GameStateMachine!.RuleSet;
        rules.PlayerDidChange(Own);
        return rules;
    }

    static Player Own => Player.MyPlayer!;
    static Tile Water(int index = 0) => Own.Opponent!.Grid.Tiles[index];

    /// <summary>
    /// Reports the event to the rule without firing at the board, so hits do not sink anything.
    /// Words other than hit and miss count as found loot, and results other than the two common
    /// ones keep their own name.
    /// </summary>
    static string Answer(RuleSet rules, string shot) => (shot switch
    {
        "hit" => rules.PlayerDidHitUnit(Own, Own.Opponent!.ListUnits[0], Water()),
        "miss" => rules.PlayerDidMiss(Own, Water()),
        _ => rules.PlayerFoundLoot(Own, Water()),
    }) switch
    {
        RuleSetResult.CurrentPlayerGetsAnotherShot => "again",
        RuleSetResult.ProceedToNextPlayer => "next",
        var other => other.ToString(),
    };

    /// <summary>
    /// With four ships afloat, Chain grants four shots, so its fourth shot passes the turn even as
    /// a hit. In the rules with a fixed number, loot uses up a shot like a miss does. Salvo answers
    /// None because its players shoot at the same time.
    /// </summary>
    [Theory]
    [InlineData(RuleType.Streak, "hit hit miss", "again again next")]
    [InlineData(RuleType.Streak, "loot", "next")]
    [InlineData(RuleType.OneShot, "hit", "next")]
    [InlineData(RuleType.OneShot, "miss", "next")]
    [InlineData(RuleType.Chain, "hit hit miss hit", "again again again next")]
    [InlineData(RuleType.TwoShot, "miss hit", "again next")]
    [InlineData(RuleType.ThreeShot, "hit loot hit", "again again next")]
    [InlineData(RuleType.FourShot, "miss miss miss miss", "again again again next")]
    [InlineData(RuleType.FiveShot, "hit hit hit hit hit", "again again again again next")]
    [InlineData(RuleType.SixShot, "hit miss hit miss hit miss", "again again again again again next")]
    [InlineData(RuleType.Salvo, "hit miss", "None None")]
    public void Each_rule_decides_who_shoots_next(RuleType type, string shots, string answers)
    {
        var rules = Begin(type, shipsAfloat: 4);
        Assert.Equal(answers.Split(' '), shots.Split(' ').Select(shot => Answer(rules, shot)));
        Assert.Equal(type is not (RuleType.Streak or RuleType.OneShot), RuleSet.UsesAmmoInterface);
        Assert.Equal(type == RuleType.Salvo, RuleSet.IsSimultaneous);
    }

    [Fact]
    public void The_winning_shot_ends_the_match_and_is_not_counted()
    {
        var rules = Begin(RuleType.ThreeShot);
        Assert.Equal("again", Answer(rules, "hit"));
        Own.Opponent!.IsDefeated = true;
        // The first hit leaves two of three shots. The winning one returns GameOver before
        // anything is deducted, so two remain.
        Assert.Equal(("GameOver", 2), (Answer(rules, "hit"), rules.GetRemainingShots()));
    }

    [Fact]
    public void A_turn_that_is_taken_up_again_keeps_its_shots()
    {
        var rules = Begin(RuleType.Chain);
        Assert.Equal("again", Answer(rules, "miss"));
        Assert.Equal("""{"s":"5"}""", Json.Write(rules.GetSnapshotData()));
        // Injected shots must survive the next start of a turn, or a resumed turn would be filled
        // up again. With one shot left, even a hit passes the turn.
        rules.InjectSnapshotData(new() { ["s"] = "1" });
        rules.PlayerDidChange(Own);
        Assert.Equal("next", Answer(rules, "hit"));
        Own.ListUnits[0].Hitpoints = 0;
        // The injected value is used up by now, so this start counts the fleet anew: five of six
        // ships are afloat.
        rules.PlayerDidChange(Own);
        Assert.Equal((5, 5), (rules.GetRemainingShots(), rules.GetMaxShots()));
    }

    [Fact]
    public void A_salvo_has_a_target_for_each_ship_afloat_and_in_rated_matches_three()
    {
        var rules = Begin(RuleType.Salvo, shipsAfloat: 2);
        // Two ships afloat allow two targets, so tile 3 is refused. Marking tile 2 again takes it
        // back, which leaves one target free.
        Assert.Equal(
            [MarkTargetResult.MarkTarget, MarkTargetResult.MarkFinalTarget, MarkTargetResult.Invalid, MarkTargetResult.RemoveTarget],
            Mark(1, 2, 3, 2));
        Assert.Equal((1, 2), (rules.GetRemainingShots(), rules.GetMaxShots(Own)));

        var setup = GameSetup.Instance;
        setup.GameType = GameType.MultiPlayerBattleRatingMatch;
        // The rule set is fetched and initialised anew after the game type has changed. Three
        // targets are now allowed although only two ships are afloat.
        rules = setup.GetRuleSet()!;
        rules.Init(Manager.GameStateMachine!, setup);
        Assert.Equal(
            [MarkTargetResult.MarkTarget, MarkTargetResult.MarkTarget, MarkTargetResult.MarkFinalTarget, MarkTargetResult.Invalid], Mark(1, 2, 3, 4));
        Assert.Equal((20, 5), (rules.GetRoundLength(3, 0), rules.GetRoundLength(4, 0)));

        // Runs lazily: the tiles are marked while the assertion goes through the sequence, so
        // going through it twice would mark them twice.
        IEnumerable<MarkTargetResult> Mark(params int[] tiles) => tiles.Select(tile => rules.PlayerMarkedTile(Own, Water(tile)));
    }

    [Fact]
    public void Both_fleets_sunk_is_a_draw_and_too_high_a_score_is_cut()
    {
        var rules = Begin(RuleType.Streak);
        Own.IsDefeated = Own.Opponent!.IsDefeated = true;
        var results = rules.GetFinalResults();
        Assert.Equal((GameOverResult.Draw, 0.5f, false), (results.GameOverResult, results.GameResultFactor, results.IsWin));
        // Lowers the limit far enough for this match to exceed it. Score, raw score and experience
        // are all cut to it, and the excess is reported as an error.
        Constants.MaximumRawScore = 100;
        ExpectError("Result calculation exception!");
        results = rules.GetFinalResults();
        Assert.Equal((100, 100, 100), (results.Score, results.RawScore, results.Experience));
    }

    [Fact]
    public void Medals_and_a_far_better_opponent_add_to_the_score()
    {
        var rules = Begin(RuleType.Streak);
        var results = rules.GetFinalResults();
        var raw = results.Score;
        // An opponent of rank 17 against a beginner is a large enough gap for the Gold tier, which
        // is worth 60 points here.
        Own.Opponent!.PlayerData = new HumanPlayerData { ExperiencePoints = RuleSetSettings.Instance.GetExperiencePointsNeedForRank(17) };
        ScoreSettings.ServerMedalScoreData = [new(MedalType.VictoryMedal, 250)];
        results.GrantedMedals = [new Medal(MedalType.VictoryMedal), new Medal(MedalType.Domination) { Score = 7 }];
        RuleSet.PostProcessResults(results);
        // The 257 is the server's 250 for the victory medal plus the 7 that the other medal
        // carries itself. The raw score stays without any additions.
        Assert.Equal(
            (SwashbucklerTier.Gold, raw, raw + 257 + 60, raw + 257 + 60),
            (results.SwasbucklerTier, results.RawScore, results.Score, results.Experience));

        results.GrantedMedals = [new Medal(MedalType.VictoryMedal) { Score = 11_000 }];
        ExpectError("Result calculation exception!");
        RuleSet.PostProcessResults(results);
        // An excessive medal score makes score and experience fall back to 1000, while the raw
        // score keeps its value.
        Assert.Equal((1000, 1000, raw), (results.Score, results.Experience, results.RawScore));
    }
}
