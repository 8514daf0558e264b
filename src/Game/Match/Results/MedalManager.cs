namespace Quarvel.Corvane;

/// <summary>Finds out which medals a match has earned.</summary>
public static class MedalManager
{
    public static void HandleHit(GameStateMachine machine, BattleUnit unit) { }
    public static void ProcessFinalResults(FinalResultData results) { }
}
