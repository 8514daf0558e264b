using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>How often a player has finished in each of the nine tiers of one championship.</summary>
public sealed class Ranks(ChampionshipKeys keys, LeaderboardType leaderboardType, LeaderboardChampionshipType championshipType)
{
    readonly TierCounts tiers = new(9, keys.Statistic, keys.Told);

    public int GetCount(int tier)
    {
        if (tier < 1 || tier > tiers.Tiers)
            Host.Current.Log.Error(string.Create(CultureInfo.InvariantCulture, $"tier is out of bounds! ({tier})"));
        return tiers[tier];
    }

    public void Visit(StoredFields fields, bool isServers) => tiers.Visit(fields, isServers);

    public IEnumerable<ChampionshipMedal> GetMedals()
    {
        for (var tier = 1; tier <= tiers.Tiers; tier++)
        {
            if (tiers[tier] > 0)
                yield return new ChampionshipMedal(leaderboardType, championshipType, tier, tiers[tier]);
        }
    }
}
