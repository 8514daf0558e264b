namespace Quarvel.Corvane;

/// <summary>Knockout tournaments of both sizes, among friends or with strangers.</summary>
public sealed class EliminationMatchGroupStatsSet
{
    public EliminationMatchStatsSet FourPlayerEliminationMatch { get; } = new();
    public EliminationMatchStatsSet EightPlayerEliminationMatch { get; } = new();
    public bool HasStatistics => FourPlayerEliminationMatch.MatchesPlayed > 0 || EightPlayerEliminationMatch.MatchesPlayed > 0;

    public void Visit(StoredFields fields)
    {
        fields.Part("4p", FourPlayerEliminationMatch.Visit);
        fields.Part("8p", EightPlayerEliminationMatch.Visit);
    }
}
