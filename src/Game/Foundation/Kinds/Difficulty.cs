namespace Quarvel.Corvane;

/// <summary>Strength of the computer opponent. Stored and sent as its number.</summary>
public enum Difficulty
{
    None = 0,
    Easy = 1,
    Medium = 2,
    Hard = 3,
    Custom = 4,
}
