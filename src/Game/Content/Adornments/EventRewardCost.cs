/*
 * Looks up prices in event coins in one table made on first use, which also gets the told record.
 */
namespace Quarvel.Corvane;

/// <summary>What costs event coins.</summary>
public static class EventRewardCost
{
    static TierPrices? prices;

    static TierPrices Prices => prices ??= new TierPrices(
        (1, 20), (2, 40), (3, 60), (4, 80), (5, 100), (6, 120), (7, 140), (8, 160), (9, 180), (10, 200), (15, 300), (20, 400), (25, 500), (30, 600));

    /// <summary>
    /// The enum counts from 0 and the table from 1: Tier15 is 14 and finds the entry of 15.
    /// </summary>
    public static int GetEventRewardCost(EventRewardCostTier tier) => Prices[(int)tier + 1];
    public static void ProcessCost(Record told) => Prices.Process(told);
}
