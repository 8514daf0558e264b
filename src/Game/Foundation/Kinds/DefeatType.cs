namespace Quarvel.Corvane;

/// <summary>Score category of a match's outcome. Stored and sent as its number.</summary>
public enum DefeatType
{
    None = 0,
    NobleDefeat = 1,
    HonorableDefeat = 2,
    MarginalDefeat = 3,
    Defeat = 4,
    DecisiveDefeat = 5,
    TotalDefeat = 6,
    Annihilation = 7,
}
