namespace Quarvel.Corvane;

/// <summary>What boosters add to the finds of a match.</summary>
// Waits for the career.
public static class BlueprintResults
{
    extension(BlueprintBoost)
    {
        public static void ProcessResults(FinalResultData results) { }
        public static void HandleBoostConsumption(FinalResultData results, Action completed) => completed();
    }
}
