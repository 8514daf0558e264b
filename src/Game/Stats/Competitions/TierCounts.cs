using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>How often the player has finished in each tier of a competition. The server has longer keys for them than his record.</summary>
public sealed class TierCounts(int tiers, string serversKey, string key)
{
    readonly int[] counts = new int[tiers];

    /// <summary>From 1; 0 for a tier that there is not.</summary>
    public int this[int tier] => counts.ElementAtOrDefault(tier - 1);
    public int Tiers => tiers;

    public void Visit(StoredFields fields, bool isServers)
    {
        var name = isServers ? serversKey : key;
        for (var i = 0; i < tiers; i++)
            counts[i] = fields.RareNumber(string.Create(CultureInfo.InvariantCulture, $"{name}{i + 1}"), counts[i]);
    }
}
