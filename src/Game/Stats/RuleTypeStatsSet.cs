namespace Quarvel.Corvane;

/// <summary>A set of counters for each rule type.</summary>
public sealed class RuleTypeStatsSet(Func<StatsSet> make) : StatsByKind<RuleType, StatsSet>("rt", RuleType.SixShot, make);
