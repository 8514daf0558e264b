namespace Quarvel.Corvane;

/// <summary>A branch of the player's record: a set of counters, or several.</summary>
public interface IStatsPart
{
    /// <summary>Always in the same order.</summary>
    IEnumerable<StatsSet> Sets { get; }
    void Visit(StoredFields fields);
}
