namespace Brinewake.Server.Topics;

/// <summary>Who hears something that many could hear: one alone, some, or all but some.</summary>
[GenerateSerializer, Immutable]
public sealed record Audience(string? Only = null, string[]? Without = null, string[]? Among = null)
{
    public bool Has(string player) => Only is null ? Without?.Contains(player) != true && Among?.Contains(player) != false : Only == player;
}
