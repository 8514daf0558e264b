using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>
/// Universal blueprints and experience that a game has gained since the server last heard of it. They travel with each request that books a
/// match or spends such blueprints, always the same batch under the same id until an answer has come, so that it counts once.
/// </summary>
public record Finds
{
    public const string AmountKey = "unprocupbs";
    public const string IdKey = "unprocupbsId";
    public const string ExperienceKey = "gainedXp";

    [JsonNumberHandling(JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.WriteAsString)]
    public long? Unprocupbs { get; init; }
    public string? UnprocupbsId { get; init; }

    [JsonNumberHandling(JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.WriteAsString)]
    public long? GainedXp { get; init; }
}
