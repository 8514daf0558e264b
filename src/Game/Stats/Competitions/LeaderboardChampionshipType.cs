namespace Quarvel.Corvane;

/// <summary>The kinds of championship. Stored and sent as its number.</summary>
public enum LeaderboardChampionshipType
{
    None = 0,
    Weekly = 1,
    Championship = 2,
    AlltimeChampions = 3,
    Qualification = 4,
}
