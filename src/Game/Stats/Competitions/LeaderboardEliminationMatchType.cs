namespace Quarvel.Corvane;

/// <summary>The rankings of knockout tournaments. Stored and sent as its number.</summary>
public enum LeaderboardEliminationMatchType
{
    None = 0,
    Alltime = 1,
    FourPlayersWinners = 2,
    EightPlayersWinners = 3,
}
