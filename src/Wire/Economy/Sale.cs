namespace Brinewake.Wire;

/// <summary>What was spent, or an error when the player has less than the price.</summary>
public sealed record Sale(string? Error = null, long? Consumed = null, Dictionary<string, Balance>? CurrencyMap = null) : IReceipt;
