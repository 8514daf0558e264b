using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>How much a player has of a currency.</summary>
public sealed record Balance([property: JsonPropertyName("balance")] long Amount);
