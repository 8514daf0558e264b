namespace Quarvel.Corvane.Interface;

/// <summary>Warns a player who hides his fleet where this opponent has found it before.</summary>
// Waits for online matches: OpponentMatchHistoryData knows the fleets. It also follows Grid.On_FleetSetupSelected.
public static class SameFleetSetupWarningDisplay
{
    public static void SetFleetSetup(FleetSetup? setup) { }
    public static void RaiseOnFleetSetupSelected(FleetSetup setup) { }
}
