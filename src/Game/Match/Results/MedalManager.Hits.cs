namespace Quarvel.Corvane;

public static partial class MedalManager
{
    /// <summary>Notes when the player was all but beaten while his enemy was still strong: whoever wins from there has turned the match.</summary>
    public static void HandleHit(GameStateMachine match)
    {
        if (match.RunningStats.FulfilledRequirementsForTurnAround
            || match.StateManager.CurrentPlayer is not { IsMe: false, Opponent: { IsMe: true } victim } shooter)
            return;
        match.RunningStats.FulfilledRequirementsForTurnAround = RemoteConfigManager.TurnAroundBasedOnHitPoints
            ? victim.RemainingHitpoints <= 2 && shooter.RemainingHitpoints >= LeastHitpoints(match.FleetSetupType)
            : victim.RemainingShips <= (match.FleetSetupType == FleetSetupType.Russian ? 3 : 1)
            && shooter.RemainingShips >= LeastShips(match.FleetSetupType);
    }

    static int LeastHitpoints(FleetSetupType composition) => composition switch
    {
        FleetSetupType.Classic => 10,
        FleetSetupType.Russian => 12,
        _ => 14,
    };

    static int LeastShips(FleetSetupType composition) => composition switch
    {
        FleetSetupType.Classic => 3,
        FleetSetupType.Russian => 7,
        _ => 4,
    };
}
