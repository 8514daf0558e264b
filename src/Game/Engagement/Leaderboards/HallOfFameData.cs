namespace Quarvel.Corvane;

/// <summary>The winners of a way to play, by their places.</summary>
public sealed class HallOfFameData(GetHallOfFameContent.Answer told)
{
    /// <summary>All champions in their order; the score of each is the number of his championships.</summary>
    public IReadOnlyList<LeaderboardRow> Champions => told.Champions?.Leaderboard ?? [];

    public LeaderboardRow? GetChampionEntry(int rank) => Find(told.Champions, rank);

    /// <summary>Of the last month.</summary>
    public LeaderboardRow? GetChampionshipEntry(int rank) => Find(told.Championship, rank);

    /// <summary>Of the last week.</summary>
    public LeaderboardRow? GetWeeklyEntry(int rank) => Find(told.Weekly, rank);

    public LeaderboardRow? GetLeaderboardEntryContent(LeaderboardChampionshipType championshipType, int rank) => championshipType switch
    {
        LeaderboardChampionshipType.Weekly => GetWeeklyEntry(rank),
        LeaderboardChampionshipType.Championship => GetChampionshipEntry(rank),
        LeaderboardChampionshipType.AlltimeChampions => GetChampionEntry(rank),
        _ => null,
    };

    static LeaderboardRow? Find(GetHallOfFameContent.Section? section, int rank) =>
        section is null ? null : Array.Find(section.Leaderboard, row => row.Rank == rank);
}
