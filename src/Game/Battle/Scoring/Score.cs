/*
 * Computes points from hits, finishing turn, difficulty and margin of victory or defeat. The
 * constructor derives both hit counts from a RuleSet; without one, the caller sets the counts and
 * modifiers itself before calling CalculateScore. That method stores the turn and hit limit in
 * fields, picks the outcome's multiplier and lets GetScore combine everything into the ScoreResult
 * it returns.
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
        var cells = GetMaxHits(ruleSet.fleetSetupType);
        // Hits are the cells the other side has lost: a Standard fleet has 24, so an opponent with
        // 6 left has taken 18.
        hits = cells - opponent.RemainingHitpoints;
        sufferedHits = cells - own.RemainingHitpoints;
        // With no difficulty set, the multiplier keeps its neutral 1.
        if (ruleSet.difficulty != Difficulty.None)
            SetDifficulty(ruleSet.difficulty);
        keepDistance = ruleSet.ruleSetExtensionKeepDistanceEnabled;
    }

    public int hits { get; set; }
    public int sufferedHits { get; set; }

    public void SetDifficulty(Difficulty difficulty) => difficultyMultiplier = ScoreSettings.GetDifficultyModifier(difficulty);
    public void SetIsKeepDistance(bool isKeepDistance) => keepDistance = isKeepDistance;

    /// <summary>
    /// The total of ship cells in each composition; it must agree with the fleets in play, since
    /// hits and defeat margins are measured against it.
    /// </summary>
    public static int GetMaxHits(FleetSetupType fleetSetupType) => fleetSetupType switch
    {
        FleetSetupType.Standard => 24,
        FleetSetupType.Classic => 17,
        FleetSetupType.Russian => 20,
        _ => 1,
    };

    public ScoreResult CalculateScore(FleetSetupType fleetSetupType, RuleType ruleType, int finishingTurn)
    {
        var fleetData = ScoreSettings.Instance.GetFleetSetupTypeDataSet(fleetSetupType);
        var ruleData = fleetData?.GetRuleTypeDataSet(ruleType);
        scoreResult = new ScoreResult();
        turn = finishingTurn;
        // Reset so that a second calculation on the same object does not inherit the last
        // outcome's multiplier.
        bonusMultiplier = 1;
        // Must be set before the counts are limited and the defeat types looked up, as both read
        // it.
        maxHits = GetMaxHits(fleetSetupType);
        hits = Allowed(hits, "Hits");
        sufferedHits = Allowed(sufferedHits, "Suffered hits:");
        // Without data for this composition and rule the result stays blank, with a score of 0.
        if (ruleData is null)
            return scoreResult;
        // Fewer hits than cells means the opponent survived, which is scored as a defeat. With all
        // cells hit, equal counts make a draw and anything else a win, whose multiplier remains 1.
        if (hits < maxHits)
        {
            scoreResult.defeatSuffered = GetDefeatSuffered(ruleData);
            bonusMultiplier = ruleData.GetDefeatScoreMultiplier(scoreResult.defeatSuffered);
            scoreResult.percentMalusDefeat = ruleData.GetDefeatMalusPercentage(scoreResult.defeatSuffered);
        }
        else if (hits == sufferedHits)
            bonusMultiplier = scoreResult.modifierDrawResult = ScoreSettings.Instance.drawResultModifier;
        else
            scoreResult.defeatCaused = GetDefeatCaused(ruleData);
        scoreResult.hits = hits;
        scoreResult.turn = turn;
        scoreResult.modifierDifficulty = difficultyMultiplier;
        scoreResult.scorePoints = GetScore(fleetData!, ruleData);
        return scoreResult;
    }

    /// <summary>
    /// Uses the local side's remaining cells, its counterpart below the opponent's: with 24 cells
    /// and 20 hits suffered, the margin is 4.
    /// </summary>
    public DefeatType GetDefeatCaused(ScoreRuleTypeDataSet ruleTypeDataSet) => ruleTypeDataSet.GetDefeatType(maxHits - sufferedHits);
    public DefeatType GetDefeatSuffered(ScoreRuleTypeDataSet ruleTypeDataSet) => ruleTypeDataSet.GetDefeatType(maxHits - hits);

    int GetScore(ScoreFleetSetupTypeDataSet fleetData, ScoreRuleTypeDataSet ruleData)
    {
        // Turns count from 1 and the array from 0; turn 0 or a turn past the table's end earns no
        // bonus.
        if (turn > 0 && turn <= ruleData.finishTurnBonus.Length)
            scoreResult!.scoreTurns = ruleData.finishTurnBonus[turn - 1];
        scoreResult!.scorePerHit = fleetData.pointsForHit;
        // The multipliers cover turn bonus and hit points alike: 18 hits at 5 points plus a bonus
        // of 10 make 100, and a defeat multiplier of 0.5 leaves 50.
        var points = bonusMultiplier * (scoreResult.scoreTurns + (hits * fleetData.pointsForHit)) * difficultyMultiplier;
        if (keepDistance)
            points *= scoreResult.modifierKeepDistance = fleetData.keepDistanceRuleModifier;
        // The cast drops the fraction, so 50.9 becomes 50.
        return (int)points;
    }

    /// <summary>
    /// Limits only the upper end and logs a warning when it does.
    /// </summary>
    int Allowed(int count, string what)
    {
        if (count <= maxHits)
            return count;
        Host.Current.Log.Warning(string.Create(CultureInfo.InvariantCulture, $"{what} {count} is too high. Allowed: {maxHits} correcting!"));
        return maxHits;
    }
}
