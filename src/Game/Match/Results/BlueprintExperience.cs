namespace Quarvel.Corvane;

/// <summary>What the ships of a fleet learn in a match.</summary>
public static class BlueprintExperience
{
    public static void ProcessScore(int score, FleetSetup fleet, FinalResultData results) { }
}
