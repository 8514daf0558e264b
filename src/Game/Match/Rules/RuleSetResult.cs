namespace Quarvel.Corvane;

/// <summary>What follows a shot. Stored and sent as its number.</summary>
public enum RuleSetResult
{
    None = 0,
    ProceedToNextPlayer = 1,
    CurrentPlayerGetsAnotherShot = 2,
    GameOver = 3,
}
