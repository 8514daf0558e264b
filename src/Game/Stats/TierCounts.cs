using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>How often the player has finished in each tier of one competition. The server names them by longer keys than the player's record.</summary>
public sealed class TierCounts(int tiers, string serversKey, string key)
{
    readonly int[] counts = new int[tiers];

    /// <summary>From 1; 0 for a tier that there is not.</summary>
    public int this[int tier] => counts.ElementAtOrDefault(tier - 1);
    public int Tiers => tiers;

    public void Visit(StoredFields fields, bool isServers)
    {
        for (var i = 0; i < tiers; i++)
            counts[i] = fields.RareNumber(string.Create(CultureInfo.InvariantCulture, $"{(isServers ? serversKey : key)}{i + 1}"), counts[i]);
    }
}
