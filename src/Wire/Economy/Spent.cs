namespace Brinewake.Wire;

/// <summary>What was spent: the whole price, or nothing when the player has less.</summary>
public sealed record Spent(long Consumed, Dictionary<string, Balance>? CurrencyMap) : IReceipt;
