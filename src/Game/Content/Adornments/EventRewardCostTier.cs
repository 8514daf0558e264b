namespace Quarvel.Corvane;

/// <summary>Price classes of what is bought with event coins.</summary>
public enum EventRewardCostTier
{
    Tier1 = 0,
    Tier2 = 1,
    Tier3 = 2,
    Tier4 = 3,
    Tier5 = 4,
    Tier6 = 5,
    Tier7 = 6,
    Tier8 = 7,
    Tier9 = 8,
    Tier10 = 9,
    Tier15 = 14,
    Tier20 = 19,
    Tier25 = 24,
    Tier30 = 29,
}
