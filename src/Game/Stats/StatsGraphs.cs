namespace Quarvel.Corvane;

/// <summary>How the player's weeks went, for the curves in his record.</summary>
public sealed class StatsGraphs
{
    public Graph SinglePlayerGraph { get; } = new();
    public Graph MultiPlayerQuickMatchGraph { get; } = new();
    public Graph BattleRatedMatchGraph { get; } = new();

    public void Visit(StoredFields fields)
    {
        fields.Part("sp", SinglePlayerGraph.Visit);
        fields.Part("qm", MultiPlayerQuickMatchGraph.Visit);
        fields.Part("brm", BattleRatedMatchGraph.Visit);
    }
}
