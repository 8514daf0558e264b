namespace Brinewake.Wire;

/// <summary>The boards of which games show how a match has moved the player.</summary>
public sealed record MovedBoards
{
    public BoardProgress? SpWeekly { get; init; }
    public BoardProgress? SpMonthly { get; init; }
    public BoardProgress? QmWeekly { get; init; }
    public BoardProgress? QmMonthly { get; init; }
}
