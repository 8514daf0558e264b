namespace Quarvel.Corvane;

/// <summary>The counters of one way to play, by the fleet's composition and the rule type.</summary>
public sealed class FleetSetupTypeStatsSets(Func<StatsSet> make)
    : StatsByKind<FleetSetupType, RuleTypeStatsSet>("fst", FleetSetupType.Russian, () => new RuleTypeStatsSet(make));
