/*
 * Turns the enemy hit points left at the end into a grade of defeat, and that grade into a share
 * of the score.
 */
namespace Quarvel.Corvane;

/// <summary>What one rule type adds to the score of one composition.</summary>
public sealed record ScoreRuleTypeDataSet(int[] FinishTurnBonus, DefeatMalus[] DefeatModifiers)
{
    /// <summary>
    /// Takes the first row whose bound is high enough, so rows must stand in ascending order. With
    /// bounds 2, 5 and 8, three points left give the second row.
    /// </summary>
    public DefeatType GetDefeatType(int enemyHitPointsLeft) =>
        Array.Find(DefeatModifiers, row => row.HitPointsOpponentLeft >= enemyHitPointsLeft)?.DefeatType ?? DefeatType.Annihilation;

    /// <summary>
    /// A modifier of -35 gives 0.65; a grade without a row leaves the score as it is.
    /// </summary>
    public float GetDefeatScoreMultiplier(DefeatType defeatType) => Find(defeatType) is { } row ? (row.ScoreModifier + 100) / 100f : 1;
    public int GetDefeatMalusPercentage(DefeatType defeatType) => Math.Abs(Find(defeatType)?.ScoreModifier ?? 0);

    DefeatMalus? Find(DefeatType defeatType) => Array.Find(DefeatModifiers, row => row.DefeatType == defeatType);
}
