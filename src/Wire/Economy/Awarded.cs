using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>What was paid; without an amount, nothing was due.</summary>
public sealed record Awarded([property: JsonPropertyName("awarded")] long? Amount, Dictionary<string, Balance>? CurrencyMap) : IReceipt
{
    bool IReceipt.IsDue => Amount is not null;
}
