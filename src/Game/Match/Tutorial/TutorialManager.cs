namespace Quarvel.Corvane;

/// <summary>The first lesson. While it does not run, everything is allowed.</summary>
public static class TutorialManager
{
    public static bool IsTutorialRunning => false;
    public static bool IsGameResultsPageChangingAllowed => true;
    public static bool IsUnitValidForInteraction(BattleUnit unit) => true;
    public static bool IsGridTileValid(Tile tile) => true;
    public static void SaveCurrentStage() { }
    public static void OnStateManagerHandlePlayer1() { }
    public static void OnStateManagerShotAtTile(Tile tile) { }
    public static void OnOpponentShipDestroyed(BattleUnit unit) { }
}
