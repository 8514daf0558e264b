/*
 * Works out a score from hits dealt and hits suffered, each being the cells of a fleet less the
 * hitpoints it has left. The inputs come from a RuleSet or are set by hand, and must be in place
 * before CalculateScore. That method limits the counts, decides between loss, draw and win, and
 * picks the multiplier. GetScore then combines hits, turn bonus and modifiers into whole points.
 */
using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>Computes the local player's score from what both sides have hit.</summary>
public sealed class Score
{
    int maxHits;
    int turn;
    float bonusMultiplier = 1;
    float difficultyMultiplier = 1;
    bool keepDistance;
    ScoreResult? scoreResult;

    public Score() { }

    public Score(RuleSet ruleSet)
    {
        var (own, opponent) = ruleSet.LocalPlayerAndOpponent;
        var cells = ScoreSettings.GetMaxHits(ruleSet.FleetSetupType);
        // With a fleet of 20 cells, an opponent who has 6 hitpoints left has taken 14 hits.
        Hits = cells - opponent.RemainingHitpoints;
        SufferedHits = cells - own.RemainingHitpoints;
        // Without a difficulty the multiplier stays 1 and changes nothing.
        if (ruleSet.Difficulty != Difficulty.None)
            SetDifficulty(ruleSet.Difficulty);
        keepDistance = ruleSet.RuleSetExtensionKeepDistanceEnabled;
    }

    public int Hits { get; set; }
    public int SufferedHits { get; set; }

    public void SetDifficulty(Difficulty difficulty) => difficultyMultiplier = ScoreSettings.GetDifficultyModifier(difficulty);
    public void SetIsKeepDistance(bool isKeepDistance) => keepDistance = isKeepDistance;

    public ScoreResult CalculateScore(FleetSetupType fleetSetupType, RuleType ruleType, int finishingTurn)
    {
        var fleetData = ScoreSettings.Instance.GetFleetSetupTypeDataSet(fleetSetupType);
        var ruleData = fleetData?.GetRuleTypeDataSet(ruleType);
        scoreResult = new ScoreResult();
        turn = finishingTurn;
        // Reset so that a second calculation on the same object does not inherit the multiplier of
        // a loss or draw.
        bonusMultiplier = 1;
        maxHits = ScoreSettings.GetMaxHits(fleetSetupType);
        Hits = Allowed(Hits, "Hits");
        SufferedHits = Allowed(SufferedHits, "Suffered hits:");
        // A fleet or rule type without score data gives a result with 0 points, not an exception.
        if (ruleData is null)
            return scoreResult;
        // Fewer hits than the fleet has cells means the opponent is still afloat, so this is
        // scored as a defeat. With all cells hit, equal counts are a draw and anything else a win.
        if (Hits < maxHits)
        {
            scoreResult.DefeatSuffered = GetDefeatSuffered(ruleData);
            bonusMultiplier = ruleData.GetDefeatScoreMultiplier(scoreResult.DefeatSuffered);
            scoreResult.PercentMalusDefeat = ruleData.GetDefeatMalusPercentage(scoreResult.DefeatSuffered);
        }
        else if (Hits == SufferedHits)
            bonusMultiplier = scoreResult.ModifierDrawResult = ScoreSettings.Instance.DrawResultModifier;
        else
            scoreResult.DefeatCaused = GetDefeatCaused(ruleData);
        scoreResult.Hits = Hits;
        scoreResult.Turn = turn;
        scoreResult.ModifierDifficulty = difficultyMultiplier;
        // Comes last because it reads the turn and multiplier set above. Rule data can only come
        // out of fleet data, so fleetData is not null here.
        scoreResult.ScorePoints = GetScore(fleetData!, ruleData);
        return scoreResult;
    }

    /// <summary>
    /// The degree of a win follows from the cells the winner has left: 20 cells with 5 hits
    /// suffered gives 15.
    /// </summary>
    public DefeatType GetDefeatCaused(ScoreRuleTypeDataSet ruleTypeDataSet) => ruleTypeDataSet.GetDefeatType(maxHits - SufferedHits);
    public DefeatType GetDefeatSuffered(ScoreRuleTypeDataSet ruleTypeDataSet) => ruleTypeDataSet.GetDefeatType(maxHits - Hits);

    int GetScore(ScoreFleetSetupTypeDataSet fleetData, ScoreRuleTypeDataSet ruleData)
    {
        // Turns count from 1 and the table from 0, so turn 1 takes the first entry. A turn past
        // its end earns no bonus.
        if (turn > 0 && turn <= ruleData.FinishTurnBonus.Length)
            scoreResult!.ScoreTurns = ruleData.FinishTurnBonus[turn - 1];
        scoreResult!.ScorePerHit = fleetData.PointsForHit;
        // The turn bonus is multiplied too: 20 hits at 10 points with a bonus of 50, a draw
        // modifier of 0.5 and difficulty 1 give 125.
        var points = bonusMultiplier * (scoreResult.ScoreTurns + (Hits * fleetData.PointsForHit)) * difficultyMultiplier;
        if (keepDistance)
            points *= scoreResult.ModifierKeepDistance = fleetData.KeepDistanceRuleModifier;
        // The cast cuts off the fraction, so 187.5 becomes 187.
        return (int)points;
    }

    int Allowed(int count, string what)
    {
        // Only the upper bound is enforced. Going over it is logged and the calculation continues
        // with the limit.
        if (count <= maxHits)
            return count;
        Host.Current.Log.Warning(string.Create(CultureInfo.InvariantCulture, $"{what} {count} is too high. Allowed: {maxHits} correcting!"));
        return maxHits;
    }
}
