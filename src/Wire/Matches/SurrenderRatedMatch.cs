using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>The player gives up a rated match.</summary>
public sealed record SurrenderRatedMatch : MatchEnd, ICall<MatchAnswer>
{
    public Record? Friendsummary { get; init; }
    public string? GameVersion { get; init; }
    public Record? LeaderboardData { get; init; }
    public MatchOpponent? Opponent { get; init; }

    /// <summary>The opponent's. It travels as a text.</summary>
    [JsonNumberHandling(JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.WriteAsString)]
    public int? BattleRating { get; init; }

    public static string Name => "SurrenderBattleRatedMatch";
}
