namespace Quarvel.Corvane;

/// <summary>What this player and each of his opponents have won against each other.</summary>
public static class OpponentMatchHistoryData
{
    public static void ProcessOpponentMatchHistoryData(FinalResultData results) { }
}
