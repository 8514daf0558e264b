namespace Quarvel.Corvane;

/// <summary>What a hit and a fast victory are worth in one composition.</summary>
public sealed class ScoreFleetSetupTypeDataSet(int pointsForHit, IReadOnlyDictionary<RuleType, ScoreRuleTypeDataSet> ruleTypes)
{
    public int PointsForHit { get; } = pointsForHit;
    public float KeepDistanceRuleModifier => 0.75f;

    public ScoreRuleTypeDataSet? GetRuleTypeDataSet(RuleType ruleType)
    {
        if (ruleTypes.TryGetValue(ruleType, out var found))
            return found;
        Host.Current.Log.Error($"Rule Type: {ruleType} does not exist!");
        return null;
    }
}
