namespace Brinewake.Wire;

/// <summary>How many tokens of the kind the player has now, or why he got none.</summary>
public sealed record TokenSale(string? Error = null) : IReceipt
{
    public Dictionary<string, long>? Statistics { get; init; }
    public Dictionary<string, Balance>? CurrencyMap { get; init; }
}
