using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>How often a player has finished in each of the nine tiers of one championship.</summary>
public sealed class Ranks(string baasPrefix, string defaultPrefix, LeaderboardType leaderboardType, LeaderboardChampionshipType championshipType)
{
    readonly int[] tiers = new int[9];

    public int GetCount(int tier)
    {
        if (tier >= 1 && tier <= tiers.Length)
            return tiers[tier - 1];
        Host.Current.Log.Error(string.Create(CultureInfo.InvariantCulture, $"tier is out of bounds! ({tier})"));
        return 0;
    }

    public void FromBaasDictionary(Record dictionary) => Read(dictionary, baasPrefix);
    public void FromDictionary(Record dictionary) => Read(dictionary, defaultPrefix);

    public void AddTo(Record record)
    {
        for (var i = 0; i < tiers.Length; i++)
            record.AddIfNotZero(Key(defaultPrefix, i), tiers[i]);
    }

    public IEnumerable<ChampionshipMedal> GetMedals()
    {
        for (var i = 0; i < tiers.Length; i++)
        {
            if (tiers[i] > 0)
                yield return new ChampionshipMedal(leaderboardType, championshipType, i + 1, tiers[i]);
        }
    }

    void Read(Record dictionary, string prefix)
    {
        for (var i = 0; i < tiers.Length; i++)
        {
            if (dictionary.TryGetValue(Key(prefix, i), out var count))
                tiers[i] = QVHelper.SafeIntCast(count);
        }
    }

    static string Key(string prefix, int index) => string.Create(CultureInfo.InvariantCulture, $"{prefix}T{index + 1}");
}
