/*
 * Checks the arithmetic behind scores, ranks and ship levels against the settings tables. A score
 * is made from hits given and suffered, the fleet type, the rule and the turn in which the match
 * ended; modifiers for difficulty, distance and defeat are then applied. Experience gained from
 * scores is turned into ranks and levels through ascending thresholds. Expected values are mostly
 * taken from the same settings as the code under test, so the tables can be rebalanced while the
 * relations between them must hold.
 */
namespace Quarvel.Corvane.Tests.Battle;

public sealed class ScoreTests : GameTest
{
    static readonly FleetSetupType[] compositions = [FleetSetupType.Standard, FleetSetupType.Classic, FleetSetupType.Russian];
    /// <summary>
    /// None is left out because the tests look up the settings of each rule listed here.
    /// </summary>
    static readonly RuleType[] rules = [.. Enum.GetValues<RuleType>().Where(static rule => rule != RuleType.None)];

    /// <summary>
    /// The factor is the share that is kept: 1 for a win, one half for a draw, 0.8 for a loss by a
    /// hair and 0.1 for a loss without a single hit. Suffering 22 of 24 hits and still winning
    /// makes it a noble defeat for the other side.
    /// </summary>
    [Theory]
    [InlineData(FleetSetupType.Standard, 24, 0, GameOverResult.Win, DefeatType.Annihilation, 1)]
    [InlineData(FleetSetupType.Standard, 24, 22, GameOverResult.Win, DefeatType.NobleDefeat, 1)]
    [InlineData(FleetSetupType.Standard, 24, 24, GameOverResult.Draw, DefeatType.None, 0.5)]
    [InlineData(FleetSetupType.Classic, 15, 17, GameOverResult.Loss, DefeatType.NobleDefeat, 0.8)]
    [InlineData(FleetSetupType.Russian, 0, 20, GameOverResult.Loss, DefeatType.Annihilation, 0.1)]
    public void Hits_and_speed_count_and_a_narrow_defeat_costs_less(
        FleetSetupType composition, int hits, int suffered, GameOverResult outcome, DefeatType category, double factor)
    {
        var data = ScoreSettings.Instance.GetFleetSetupTypeDataSet(composition)!;
        var bonus = data.GetRuleTypeDataSet(RuleType.Streak)!.FinishTurnBonus;
        var score = new Score { Hits = hits, SufferedHits = suffered };
        var result = score.CalculateScore(composition, RuleType.Streak, 12);
        // The category belongs to the loser, so it is read as caused after a win and as suffered
        // otherwise.
        Assert.Equal((outcome, category), (result.GameOverResult, outcome == GameOverResult.Win ? result.DefeatCaused : result.DefeatSuffered));
        // Turns count from 1 and the table from 0, so a match of 12 turns earns bonus[11].
        Assert.Equal((hits, bonus[11]), (result.Hits, result.ScoreTurns));
        Assert.Equal(factor * (bonus[11] + (hits * data.PointsForHit)), result.ScorePoints, 1.0);

        // A match without end brings no bonus.
        Assert.Equal(factor * hits * data.PointsForHit, score.CalculateScore(composition, RuleType.Streak, bonus.Length + 1).ScorePoints, 1.0);
    }

    [Fact]
    public void A_defeat_takes_just_the_share_that_the_results_name()
    {
        foreach (var (composition, rule) in compositions.SelectMany(static composition => rules.Select(rule => (composition, rule))))
        {
            var data = ScoreSettings.Instance.GetFleetSetupTypeDataSet(composition)!;
            // The hits run from 0 to 16 along with the turns. They stay below 17, the smallest
            // fleet's total, so no combination becomes a victory or has its hits cut.
            for (var (turn, hits) = (1, 0); turn <= data.GetRuleTypeDataSet(rule)!.FinishTurnBonus.Length; turn++, hits = turn % 17)
            {
                var result = new Score { Hits = hits }.CalculateScore(composition, rule, turn);
                // The percentage is multiplied before it is divided by 100, so that a fraction is
                // lost once at the end. There is no tolerance: a malus of 20 percent must leave
                // exactly 80 hundredths of the sum.
                Assert.Equal((result.ScoreTurns + (hits * data.PointsForHit)) * (100 - result.PercentMalusDefeat) / 100, result.ScorePoints);
            }
        }
    }

    [Fact]
    public void Difficulty_and_distance_change_the_score_and_impossible_hits_are_cut()
    {
        var score = new Score { Hits = 30 };
        var plain = score.CalculateScore(FleetSetupType.Standard, RuleType.OneShot, 500).ScorePoints;
        // The 30 hits are cut to the 24 that a standard fleet has. At 10 points each that gives
        // 240, with no bonus left at turn 500.
        Assert.Equal(240, plain);
        Assert.Contains("Hits 30 is too high. Allowed: 24 correcting!", Said);
        score.SetIsKeepDistance(true);
        score.SetDifficulty(Difficulty.Hard);
        var result = score.CalculateScore(FleetSetupType.Standard, RuleType.OneShot, 500);
        // Both modifiers are multiplied: 240 * 0.75 * 1.5 = 270. The distance rule lowers the
        // score and the hard opponent raises it.
        Assert.Equal((270, 0.75f, 1.5f), (result.ScorePoints, result.ModifierKeepDistance, result.ModifierDifficulty));
    }

    [Fact]
    public void No_match_brings_more_than_the_highest_score()
    {
        foreach (var (composition, rule) in compositions.SelectMany(static composition => rules.Select(rule => (composition, rule))))
        {
            // The best case for each combination: all hits, none suffered, a hard opponent and the
            // first turn. The distance rule stays off because it would lower the score.
            var score = new Score { Hits = ScoreSettings.GetMaxHits(composition) };
            score.SetDifficulty(Difficulty.Hard);
            Assert.InRange(score.CalculateScore(composition, rule, 1).ScorePoints, 500, Constants.MaximumRawScore);
        }
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(10, 5)]
    [InlineData(200, 20)]
    public void A_good_player_rises_quickly_at_first(int wins, int rank)
    {
        // A middling victory, with half the fleet hit and 24 turns, serves as the unit of
        // progress. The rank may lie one above the expected one, which leaves some room for
        // rebalancing.
        var win = new Score { Hits = 24, SufferedHits = 12 }.CalculateScore(FleetSetupType.Standard, RuleType.Streak, 24).ScorePoints;
        Assert.InRange(RuleSetSettings.Instance.GetRankForExperience(wins * win), rank, rank + 1);
    }

    [Fact]
    public void The_servers_medal_scores_overrule_ours_and_outlive_the_run()
    {
        // Read before the server's list arrives, to show later that a medal missing from that list
        // keeps its local score.
        var own = ScoreSettings.GetMedalScore(MedalType.Sharpshooter);
        ScoreSettings.ServerMedalScoreData = [new(MedalType.VictoryMedal, 250)];
        // Setting the list also saves it at once, by the medal's number and with the score as
        // text. After the restart this saved text is the only source left for the 250.
        Assert.Equal("""{"11":"250"}""", PlayerPrefsWrapper.GetString("serverMedalScoreData"));
        RestartProcess(saves: true);
        Assert.Equal(
            (250, own, 0),
            (ScoreSettings.GetMedalScore(MedalType.VictoryMedal), ScoreSettings.GetMedalScore(MedalType.Sharpshooter),
            ScoreSettings.GetMedalScore(MedalType.Undefined)));
    }

    [Fact]
    public void Ranks_and_ship_levels_are_reached_at_their_thresholds()
    {
        var settings = RuleSetSettings.Instance;
        // Starts at 2 because rank 1 needs no experience and so has no point below it. One point
        // short of a threshold must still give the rank before.
        for (var rank = 2; rank <= RuleSetSettings.MaxTotalRank; rank++)
        {
            var needed = settings.GetExperiencePointsNeedForRank(rank);
            Assert.Equal((rank - 1, rank), (settings.GetRankForExperience(needed - 1), settings.GetRankForExperience(needed)));
        }
        // Beyond the top rank of 37 the answer is -1, which cannot be mistaken for the 0 of rank
        // 1.
        Assert.Equal(
            (0, -1, 37), (settings.GetExperiencePointsNeedForRank(1), settings.GetExperiencePointsNeedForRank(38), RuleSetSettings.MaxTotalRank));
        Assert.Equal(
            (0.5f, 1f), (settings.GetFillValueForExperience(settings.ExperienceForRank[0] / 2),
                settings.GetFillValueForExperience(settings.MaxExperience)));
        Assert.Equal((0, 50, 925, 0), (Reward(1), Reward(2), Reward(37), Reward(38)));
        // The first entry belongs to rank 2, since rank 1 is not reached by promotion: 7, 8 and 9
        // go to ranks 2, 3 and 4. The list replaces the whole earlier table, so rank 5 drops to 0.
        settings.ProcessPromotionReward(new() { ["uniblueprints"] = new List<object?> { 7L, "8", 9L } });
        Assert.Equal((7, 9, 0), (Reward(2), Reward(4), Reward(5)));

        foreach (var kind in Enum.GetValues<UnitType>())
        {
            var table = settings.GetShipExperienceProgressList(kind);
            // Equal only if the table is strictly ascending; a repeated threshold would make a
            // level impossible to reach.
            Assert.Equal(table.Order().Distinct(), table);
            // Unlike ranks, levels start at 0, and the first threshold leads to level 1. The
            // threshold for level n is therefore table[n - 1], and the last entry is level 104.
            Assert.Equal((0, 1, 104), (Level(table[0] - 1), Level(table[0]), Level(table[^1])));
            Assert.Equal(
                (table[2], -1), (settings.GetShipExperiencePointsNeedForLevel(3, kind), settings.GetShipExperiencePointsNeedForLevel(105, kind)));

            int Level(long experience) => settings.GetShipLevelForExperience(experience, kind);
        }

        int Reward(int rank) => settings.GetPromotionRewardBonusForRank(rank);
    }
}
