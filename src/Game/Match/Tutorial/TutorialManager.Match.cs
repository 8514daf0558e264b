using System.Numerics;

namespace Quarvel.Corvane;

public sealed partial class TutorialManager
{
    /// <summary>Open water, wherever the battleship stands at first and however it is turned there.</summary>
    static readonly Vector2 goal = new(5, 4);

    /// <summary>The enemy's fleet is always the same: water, and the two cells of his patrol boat.</summary>
    static readonly Vector2 firstTarget = new(1, 1);
    static readonly Vector2 secondTarget = new(5, 4);
    static readonly Vector2 thirdTarget = new(5, 5);

    /// <summary>The first hit burns, and the first ship goes under, before the sea grows dark again for the next words.</summary>
    const float SecondsToEnjoy = 1;

    /// <summary>Both fleets come in. The answer is what the player reads there, if this is his lesson.</summary>
    public static string? OnOpponentsPresentationPanel()
    {
        if (!IsTutorialRunning)
            return null;
        Track(2, "ShowWelcomeMessage");
        return Texts.Of("Windows/LEARN TO PLAY!");
    }

    /// <summary>The player sees his fleet and may place it.</summary>
    public static void OnFleetSetupPopInCompleted(Grid board)
    {
        if (Existing is not { isRunning: true, stage: TutorialStage.WelcomeScreen } lesson)
            return;
        var ship = board.GetBattleUnitInGrid(UnitType.Battleship, 0);
        (lesson.stage, lesson.validUnit) = (TutorialStage.DragAndDropShip, ship);
        Track(3, "DragAndDropShip");
        lesson.Show(new TutorialStep("Drag and drop the ship", 1) { Ship = ship, Goal = goal });
    }

    public static void OnFleetSetupPanelStartGame()
    {
        if (Existing is not { stage: TutorialStage.WaitForFinishFleetSetup } lesson)
            return;
        Track(6, "StartGame");
        lesson.stage = TutorialStage.ForceFirstShotIsMiss;
        lesson.Forget();
    }

    /// <summary>The player's turn has come; his board takes no shots yet.</summary>
    public static void OnStateManagerHandlePlayer1()
    {
        switch (Existing)
        {
            case { stage: TutorialStage.ForceFirstShotIsMiss } lesson:
                Track(7, "ForceFirstShotIsMiss");
                lesson.AskToShoot(firstTarget, "Fire your first shot", 3);
                break;
            case { stage: TutorialStage.ForceSecondShotIsHit } lesson:
                lesson.stage = TutorialStage.ForceThirdShotIsHit;
                Track(8, "ForceSecondShotIsHit");
                lesson.AskToShoot(secondTarget, "Fire your second shot", 4, firstTarget);
                break;
        }
    }

    /// <summary>A shot has fallen. Only the one that the player was asked for leads on.</summary>
    public static void OnStateManagerShotAtTile(Tile tile)
    {
        if (Existing is not { step.Tile: { } asked } lesson || !ReferenceEquals(asked, tile))
            return;
        lesson.Show(null);
        switch (lesson.stage)
        {
            case TutorialStage.ForceFirstShotIsMiss:
                lesson.stage = TutorialStage.ForceSecondShotIsHit;
                break;
            case TutorialStage.ForceThirdShotIsHit:
                lesson.stage = TutorialStage.PatrolBoatHit;
                Track(9, "ForceThirdShotIsHit");
                GameStateManager.Instance.After(SecondsToEnjoy, () => lesson.AskToShoot(thirdTarget, "Fire your third shot", 5, secondTarget));
                break;
            case TutorialStage.PatrolBoatHit:
                // His first ship goes down before anybody speaks. The wait ends with the match, if that is left meanwhile.
                GameStateManager.Instance.After(BattleUnit.DurationPastPlayerDestroyedUnit + SecondsToEnjoy, lesson.EndMatch);
                break;
        }
    }

    void OnUnitDropped(BattleUnit unit)
    {
        if (stage != TutorialStage.DragAndDropShip)
            return;
        if (!unit.Grid.IsCurrentSetupValid())
        {
            // Among the others it would be red, and nobody would know why.
            Show(step);
            return;
        }
        stage = TutorialStage.RotateShip;
        Track(4, "RotateShip");
        Show(new TutorialStep("Tap the ship to rotate", 2) { Ship = unit });
    }

    void OnUnitRotated(BattleUnit unit)
    {
        if (stage != TutorialStage.RotateShip)
            return;
        Track(5, "FinishFleetSetup");
        stage = TutorialStage.WaitForFinishFleetSetup;
        validUnit = null;
    }

    /// <summary>From now on the player places his ships as he likes, so he hears what keeps him from the battle.</summary>
    void OnUnitPlaced(BattleUnit unit)
    {
        if (stage != TutorialStage.WaitForFinishFleetSetup)
            return;
        var isValid = unit.Grid.IsCurrentSetupValid();
        Show(new TutorialStep(isValid ? "Finish your setup and start the game" : "Move the red ships apart", 2) { IsReady = isValid });
    }

    void AskToShoot(Vector2 place, string message, int number, Vector2? before = null)
    {
        validTile = Player.Player2!.Grid.GetTile(place);
        Show(new TutorialStep(message, number) { Tile = validTile, TileBefore = before });
    }

    void EndMatch()
    {
        Track(10, "ShowEditProfile");
        Tracker.Instance.OnTutorialGameFinished(GameStateManager.Instance.GameStateMachine!.Turn);
        stage = TutorialStage.ShowEditProfile;
        HintsLeft = Hint.All;
        SaveCurrentStage();
        TextWindow.Instance.HideCloseButton();
        TextWindow.ShowWindow(
            Texts.Of("Windows/Tutorial"), Texts.Of("Windows/You sunk the patrol boat - tutorial over"),
            [new(Texts.Of("Windows/Continue"), GameSetup.LoadStartScene)], closeCallback: GameSetup.LoadStartScene);
    }
}
