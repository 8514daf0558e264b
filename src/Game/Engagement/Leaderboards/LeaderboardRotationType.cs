namespace Quarvel.Corvane;

/// <summary>How often a board begins anew. Stored and sent as its number.</summary>
public enum LeaderboardRotationType
{
    Alltime = 0,
    Monthly = 1,
    Weekly = 2,
    Season = 3,
    PreviousSeason = 4,
}
