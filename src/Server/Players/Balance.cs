using System.Text.Json.Serialization;

namespace Brinewake.Server.Players;

/// <summary>A currency as the game reads it.</summary>
public sealed record Balance([property: JsonPropertyName("balance")] long Amount)
{
    public static Dictionary<string, Balance> OfAll(PlayerRecord record) =>
        record.Currencies.ToDictionary(static entry => entry.Key, static entry => new Balance(entry.Value));
}
