/*
 * Looks up what an adornment's tier costs in blueprints, in one table made on first use, which
 * also gets the told record.
 */
namespace Quarvel.Corvane;

/// <summary>What adornments cost.</summary>
public static class CustomizationCost
{
    static TierPrices? prices;

    static TierPrices Prices => prices ??= new TierPrices(
        (1, 75), (2, 150), (3, 225), (4, 300), (5, 375), (6, 450), (7, 600), (8, 750), (9, 900), (10, 1200));

    public static int GetCustomizationCostInBlueprints(int tier) => Prices[tier];
    public static void ProcessCustomizationCost(Record told) => Prices.Process(told);
}
