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
    public RunningCompetitions? LbInfo { get; init; }
    [JsonPropertyName("DailyGifts")]
    public DailyTickets? DailyGifts { get; init; }
}
