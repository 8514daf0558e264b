namespace Quarvel.Corvane;

/// <summary>What this player and each of his opponents have won against each other.</summary>
// Waits for match histories, which the server then keeps as "OpponentsMatchData".
public static class OpponentMatchHistoryData
{
    public static void ProcessOpponentMatchHistoryData(FinalResultData results) { }
}
