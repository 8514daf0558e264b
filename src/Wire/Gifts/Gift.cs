using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>What waits for a player until he opens it.</summary>
/// <param name="LeastVersion">An older game does not know yet what is in it.</param>
public sealed record Gift(string Id, string? LeastVersion = null)
{
    public string? Headline { get; init; }
    public string? Description { get; init; }

    /// <summary>Both by the code of a language. Who has no entry of his own reads the two above.</summary>
    public Dictionary<string, Words>? Translations { get; init; }
    public long? Gold { get; init; }
    public long? FreeBlueprints { get; init; }
    public long? UniBlueprints { get; init; }

    /// <summary>The id of one.</summary>
    public int? Emblem { get; init; }

    /// <summary>Both names mean the same universal ones.</summary>
    [JsonIgnore]
    public long Blueprints => (FreeBlueprints ?? 0) + (UniBlueprints ?? 0);

    public Words In(string language) => Translations?.GetValueOrDefault(language) ?? new(Headline, Description);

    public sealed record Words(string? Headline = null, string? Description = null);
}
