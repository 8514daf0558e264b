using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>A match as the game tells it when it is over. Some of its numbers travel as texts.</summary>
public record FinishedMatch : MatchEnd
{
    const JsonNumberHandling AsText = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.WriteAsString;

    [JsonNumberHandling(AsText)]
    public required int Score { get; init; }

    /// <summary>The score before medals.</summary>
    [JsonNumberHandling(AsText)]
    public required int Rscore { get; init; }

    /// <summary>How the player describes himself, on the leaderboard of this number and to his friends.</summary>
    public int Lbtype { get; init; }
    public int Gametype { get; init; }
    public Record? LbData { get; init; }
    public long LocalDataVersion { get; init; }
    public string? GameVersion { get; init; }
    public string? GameResult { get; init; }

    /// <summary>1 for a win, 0 for a defeat.</summary>
    public required double GameResultFactor { get; init; }
    public Medal[] GrantedMedals { get; init; } = [];

    [JsonNumberHandling(AsText)]
    public int? WinStreak { get; init; }

    [JsonNumberHandling(AsText)]
    public int? Turn { get; init; }
    public Record? Friendsummary { get; init; }
    public bool? OpponentSurrendered { get; init; }
    public MatchOpponent? Opponent { get; init; }

    /// <summary>1 when the match counts for the qualification.</summary>
    public int? Qualifying { get; init; }

    /// <summary>1 when the player wants it to count for the week.</summary>
    public int? Ranked { get; init; }

    /// <param name="T">Its type.</param>
    /// <param name="C">How often he has got it.</param>
    public sealed record Medal(int T, [property: JsonNumberHandling(AsText)] int C = 1);
}
