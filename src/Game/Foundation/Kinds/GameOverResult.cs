namespace Quarvel.Corvane;

/// <summary>How a match ended for a player. Stored and sent as its number.</summary>
public enum GameOverResult
{
    Undefined = 0,
    Win = 1,
    Loss = 2,
    Draw = 3,
}
