namespace Quarvel.Corvane;

/// <summary>The counters of matches against the computer, by its level.</summary>
public sealed class SinglePlayerStats()
    : StatsByKind<Difficulty, FleetSetupTypeStatsSets>("d", Difficulty.Hard, static () => new(static () => new StatsSet()));
