namespace Brinewake.Server.Topics;

/// <summary>Who hears something that many could hear: one alone, or all but some.</summary>
[GenerateSerializer, Immutable]
public sealed record Audience(string? Only = null, string[]? Without = null)
{
    public bool Has(string player) => Only is null ? Without?.Contains(player) != true : Only == player;
}
