namespace Quarvel.Corvane;

/// <summary>The first lesson. While it does not run, everything is allowed.</summary>
// Waits for the tutorial.
public static class TutorialManager
{
    public static bool IsTutorialRunning => false;

    /// <summary>The player has said no to the lesson since the program began.</summary>
    public static bool ManualSkipped => false;
    public static bool IsGameResultsPageChangingAllowed => true;
    public static bool IsUnitValidForInteraction(BattleUnit unit) => true;
    public static bool IsGridTileValid(Tile tile) => true;

    /// <summary>Offers the lesson to a newcomer. Who is not asked, or says no, goes on; the answer tells whether he was asked.</summary>
    public static void HandleShowTutorial(Action onShowTutorial, Action<bool> onSkipTutorial) => onSkipTutorial(false);

    public static void SaveCurrentStage() { }
    public static void OnStateManagerHandlePlayer1() { }
    public static void OnStateManagerShotAtTile(Tile tile) { }
    public static void OnOpponentShipDestroyed(BattleUnit unit) { }
}
