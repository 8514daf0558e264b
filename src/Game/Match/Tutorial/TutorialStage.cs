namespace Quarvel.Corvane;

/// <summary>How far the first lesson has come. The numbers are stored.</summary>
public enum TutorialStage
{
    None = 0,
    WelcomeScreen = 1,
    DragAndDropShip = 2,
    RotateShip = 3,
    WaitForFinishFleetSetup = 4,
    ForceFirstShotIsMiss = 6,
    ForceSecondShotIsHit = 7,
    ForceThirdShotIsHit = 8,
    PatrolBoatHit = 9,

    /// <summary>From here on the match is over, and only the menu ends the lesson.</summary>
    WaitForFinishGame = 12,
    TutorialFinished = 19,
    ShowEditProfile = 20,
}
