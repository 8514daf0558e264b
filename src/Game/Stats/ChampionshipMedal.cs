namespace Quarvel.Corvane;

/// <summary>A tier of a championship and how often the player has reached it.</summary>
public sealed record ChampionshipMedal(LeaderboardType LeaderboardType, LeaderboardChampionshipType ChampionshipType, int Tier, int Count)
{
    public bool IsValid => Tier is >= 1 and <= 9;
}
