using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>A rated match begins. Who the opponent is, the room knows, and the server his rating.</summary>
public sealed record StartRatedMatch : Finds, ICall<MatchAnswer>
{
    const JsonNumberHandling AsText = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.WriteAsString;

    public Stranger? Opponent { get; init; }
    public Player? Me { get; init; }

    public static string Name => "StartBattleRatedMatch";

    public sealed record Player([property: JsonNumberHandling(AsText)] int BattleRating);
    public sealed record Stranger(
        string? Id, [property: JsonIgnore(Condition = JsonIgnoreCondition.Never)] string? Name,
        [property: JsonNumberHandling(AsText)] int? BattleRating);
}
