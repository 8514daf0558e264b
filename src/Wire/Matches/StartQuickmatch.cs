using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>A quick match begins. How honorable the two are, they say themselves.</summary>
public sealed record StartQuickmatch : Finds, ICall<MatchAnswer>
{
    public Stranger? Opponent { get; init; }
    public Player? Me { get; init; }
    public bool? LastMatchWasRanked { get; init; }

    public static string Name => "ChampionshipStartQuickmatch";

    public sealed record Player(string Honor);
    public sealed record Stranger(string? Id, [property: JsonIgnore(Condition = JsonIgnoreCondition.Never)] string? Name, string? Honor);
}
