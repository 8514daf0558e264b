namespace Quarvel.Corvane;

/// <summary>The list of the last matches.</summary>
public static class MatchHistoryData
{
    public static void ProcessMatchHistory(GameSetup setup, FinalResultData results) { }
}
