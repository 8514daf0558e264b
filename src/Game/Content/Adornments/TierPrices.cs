namespace Quarvel.Corvane;

/// <summary>Prices by tier, counted from 1. The server may change each of them.</summary>
sealed class TierPrices(params (int Tier, int Price)[] builtIn)
{
    readonly Dictionary<int, int> prices = builtIn.ToDictionary(static entry => entry.Tier, static entry => entry.Price);

    public int this[int tier] => prices.TryGetValue(tier, out var price)
        ? price : throw new ArgumentOutOfRangeException(nameof(tier), tier, "There is no such price.");

    /// <summary>A price that is no number leaves the old one.</summary>
    public void Process(Record told)
    {
        var reader = new RecordReader(told);
        foreach (var (tier, _) in builtIn)
        {
            if (reader.Int(FormattableString.Invariant($"t{tier}"), 0) is > 0 and var price)
                prices[tier] = price;
        }
    }
}
