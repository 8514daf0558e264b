namespace Quarvel.Corvane;

/// <summary>How an owned item was obtained. Stored and sent as its number.</summary>
public enum DurableOwnType
{
    Undefined = 0,
    Purchased = 1,
    Gifted = 2,
    Earned = 3,
    PurchasedWithUniBlueprints = 4,
    PurchasedWithGold = 5,
}
