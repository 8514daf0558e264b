namespace Brinewake.Wire;

/// <summary>A part of a board, from its top on.</summary>
/// <param name="LeaderboardSize">How many stand in the whole board.</param>
public sealed record LeaderboardRows(LeaderboardRow[] Leaderboard, int LeaderboardSize)
{
    /// <summary>What the places of this board pay, as <see cref="TournamentPayoutData"/> reads it.</summary>
    public Record[]? PayoutRules { get; init; }

    /// <summary>The longest part that anybody gets.</summary>
    public const int Most = 50;
}
