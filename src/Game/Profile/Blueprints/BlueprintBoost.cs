namespace Quarvel.Corvane;

/// <summary>Multiplies what a match brings in.</summary>
public static class BlueprintBoost
{
    public static void ProcessResults(FinalResultData results) { }
    public static void HandleBoostConsumption(FinalResultData results, Action completed) => completed();
}
