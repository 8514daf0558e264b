namespace Quarvel.Corvane;

/// <summary>What the ships of the player learn in a match.</summary>
// Waits for the career.
public static class ExperienceResults
{
    extension(BlueprintExperience)
    {
        public static void ProcessScore(int score, FleetSetup fleet, FinalResultData results) { }
    }
}
