namespace Quarvel.Corvane.Interface;

/// <summary>What the curve of a player's weeks shows.</summary>
public enum StatisticsGraphType
{
    WinRate = 0,
    WinLosses = 1,
    AverageScore = 2,
    BattleRating = 3,
}
