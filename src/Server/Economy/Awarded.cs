using System.Text.Json.Serialization;
using Brinewake.Server.Players;

namespace Brinewake.Server.Economy;

/// <summary>What was paid; without an amount, nothing was due.</summary>
sealed record Awarded([property: JsonPropertyName("awarded")] long? Amount, Dictionary<string, Balance> CurrencyMap);
