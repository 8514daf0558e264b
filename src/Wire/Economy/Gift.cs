using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>What waits for a player until he opens it.</summary>
/// <param name="LeastVersion">An older game does not know yet what is in it.</param>
public sealed record Gift(string Id, string? LeastVersion = null)
{
    public string? Headline { get; init; }
    public string? Description { get; init; }
    public long? Gold { get; init; }
    public long? FreeBlueprints { get; init; }
    public long? UniBlueprints { get; init; }

    /// <summary>The id of one.</summary>
    public int? Emblem { get; init; }

    /// <summary>Both names mean the same universal ones.</summary>
    [JsonIgnore]
    public long Blueprints => (FreeBlueprints ?? 0) + (UniBlueprints ?? 0);
}
