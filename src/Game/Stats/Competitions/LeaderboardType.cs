namespace Quarvel.Corvane;

/// <summary>The ranking lists. Stored and sent as its number.</summary>
public enum LeaderboardType
{
    None = 0,
    Singleplayer = 1,
    Quickmatch = 2,
    Social = 3,
    Banished = 4,
    QuickmatchUnrated = 5,
    BattleRatedMatch = 6,
    EliminationMatch = 7,
}
