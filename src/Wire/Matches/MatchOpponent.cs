using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>The other player of a match that is over.</summary>
public sealed record MatchOpponent
{
    const JsonNumberHandling AsText = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.WriteAsString;

    public string? Id { get; init; }

    [JsonIgnore(Condition = JsonIgnoreCondition.Never)]
    public string? Name { get; init; }
    public int Rank { get; init; }

    [JsonNumberHandling(AsText)]
    public int WinStreak { get; init; }

    /// <summary>The computer's captain who has taken his place, or "none".</summary>
    public string? Ai { get; init; }

    [JsonNumberHandling(AsText)]
    public int? BattleRating { get; init; }
    public bool? Surrendered { get; init; }
}
