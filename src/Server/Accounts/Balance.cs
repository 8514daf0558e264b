namespace Brinewake.Server.Accounts;

/// <summary>A currency as the game reads it.</summary>
public sealed record Balance([property: System.Text.Json.Serialization.JsonPropertyName("balance")] long Amount);
