namespace Quarvel.Corvane.Interface;

/// <summary>Warns a player who hides his fleet where this opponent has found it before.</summary>
// Waits for online matches: OpponentMatchHistoryData knows the fleets. It also follows Grid.On_FleetSetupSelected.
public static class SameFleetSetupWarningDisplay
{
    /// <summary>Whether anybody is warned.</summary>
    public static bool IsOffered { get; set; }
    public static void SetFleetSetup(FleetSetup? setup) { }
    public static void RaiseOnFleetSetupSelected(FleetSetup setup) { }
}
