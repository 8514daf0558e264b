/*
 * Holds turn bonuses and defeat rows, and looks up margins and multipliers in them.
 */
namespace Quarvel.Corvane;

/// <summary>What one rule type adds to the score of one composition.</summary>
public sealed record ScoreRuleTypeDataSet(int[] finishTurnBonus, DefeatMalus[] defeatModifiers)
{
    /// <summary>
    /// The first matching row wins, so limits must ascend: with rows at 5 and 10, 7 cells left
    /// picks the second.
    /// </summary>
    public DefeatType GetDefeatType(int enemyHitPointsLeft) =>
        Array.Find(defeatModifiers, row => row.hitPointsOpponentLeft >= enemyHitPointsLeft)?.defeatType ?? DefeatType.Annihilation;

    /// <summary>
    /// A modifier of -25 gives 0.75.
    /// </summary>
    public float GetDefeatScoreMultiplier(DefeatType defeatType) => Find(defeatType) is { } row ? (row.scoreModifier + 100) * 0.01f : 1;
    public int GetDefeatMalusPercentage(DefeatType defeatType) => Math.Abs(Find(defeatType)?.scoreModifier ?? 0);

    DefeatMalus? Find(DefeatType defeatType) => Array.Find(defeatModifiers, row => row.defeatType == defeatType);
}
