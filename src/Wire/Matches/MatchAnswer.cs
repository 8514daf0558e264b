using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>How the player stands now. Of the other members a game takes the presence as a yes.</summary>
public sealed record MatchAnswer(Dictionary<string, long>? Statistics, Dictionary<string, Balance>? CurrencyMap)
{
    public bool? ResetStreak { get; init; }

    /// <summary>The same for rated matches.</summary>
    public bool? ResetRunningStreak { get; init; }

    /// <summary>The player should read that it has cost him rating.</summary>
    public bool? ShowWindow { get; init; }

    /// <summary>Why no match has begun.</summary>
    public string? Error { get; init; }
    [JsonPropertyName("MustBeSanctioned")]
    public bool? MustBeSanctioned { get; init; }
    public bool? IsQualified { get; init; }

    /// <summary>
    /// What the rated match that ends with this answer counts as: 1 for a win, 0 for a defeat. When a line breaks, each of the two games may go on
    /// alone to an end of its own.
    /// </summary>
    public double? Result { get; init; }

    /// <summary>The same of an earlier one, of which the player was told better: his opponent has come back to it, or ended it as well.</summary>
    public double? Recounted { get; init; }
    public RunningCompetitions? LbInfo { get; init; }

    /// <summary>How the match has moved the player in the boards.</summary>
    public MovedBoards? LbRetval { get; init; }

    /// <summary>His place in the ranked quick matches of the week.</summary>
    public int? QmWeeklyRank { get; init; }

    /// <summary>With which rating the player goes on after a week with too few rated matches.</summary>
    [JsonPropertyName("BATTLERATING_DOWNRANKED")]
    public int? LoweredRating { get; init; }

    /// <summary>A season has begun, and all ratings with it.</summary>
    [JsonPropertyName("BATTLERATING_RESET_SEASON")]
    public bool? IsSeasonNew { get; init; }
    public Dictionary<string, string>? Attributes { get; init; }
    [JsonPropertyName("DailyGifts")]
    public DailyTickets? DailyGifts { get; init; }

    /// <summary>The tournament of the match, as <see cref="GetEliminationMatch"/> tells it.</summary>
    public Record? Match { get; init; }

    /// <summary>Its final is decided.</summary>
    public bool? MatchEnded { get; init; }

    /// <summary>The others should read it anew.</summary>
    public bool? MatchDataUpdated { get; init; }
}
