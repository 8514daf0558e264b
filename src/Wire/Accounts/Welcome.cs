using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>The answer to a sign-in, and to a change of identities: all that a game needs to know of its player.</summary>
public sealed record Welcome(string ProfileId)
{
    /// <summary>Of the player's record. After a sign-in alone: to all else the server adds it itself.</summary>
    [JsonPropertyName(Protocol.RecordVersion)]
    public long? RecordVersion { get; init; }
    public string? SessionToken { get; init; }
    public string[]? Servers { get; init; }
    public string? ClientIp { get; init; }
    public bool? NewUser { get; init; }
    public long CreatedAt { get; init; }
    public string? EmailAddress { get; init; }
    public string? PlayerName { get; init; }
    public string? PictureUrl { get; init; }
    public string? CountryCode { get; init; }
    public required Dictionary<string, long> Statistics { get; init; }
    public required Dictionary<string, Balance> Currency { get; init; }
    public required Dictionary<string, string> Attributes { get; init; }
    public required Dictionary<string, string> Identities { get; init; }
    public required PublishedNews.Sent[] News { get; init; }
    public required Record Constants { get; init; }
    public HonorRule? HonorRule { get; init; }

    /// <summary>1 for a player who meets only others like him, else 0.</summary>
    public int PlayerIsBanned { get; init; }

    /// <summary>The player's friends by their ids.</summary>
    public string[]? FriendIds { get; init; }

    /// <summary>The competitions of this week, month and season.</summary>
    public RunningCompetitions? LbInfo { get; init; }

    /// <summary>The board of the player's last rated matches, between their days.</summary>
    public string? OffEventLbId { get; init; }

    /// <summary>As in <see cref="MatchAnswer"/>.</summary>
    [JsonPropertyName("BATTLERATING_DOWNRANKED")]
    public int? LoweredRating { get; init; }

    [JsonPropertyName("BATTLERATING_RESET_SEASON")]
    public bool? IsSeasonNew { get; init; }

    /// <summary>The tickets of the day, when they have just been given.</summary>
    [JsonPropertyName("DailyGifts")]
    public DailyTickets? DailyGifts { get; init; }

    /// <summary>Those that the player has not opened.</summary>
    public Gift[]? Gifts { get; init; }

    /// <summary>Whether there is a code that brings one.</summary>
    public bool? GiftCodeIsAvailable { get; init; }

    /// <summary>In milliseconds since 1970: when the day of the videos ends for which gold is paid.</summary>
    public long? NextGoldOfferDecorationListReset { get; init; }

    /// <summary>Whether each player gets the present of the season.</summary>
    public bool? Christmas { get; init; }

    /// <summary>By how many of a hundred adornments are cheaper now.</summary>
    public int? ChristmasBonus { get; init; }

    /// <summary>Why this version of the game no longer plays, and why it should be renewed.</summary>
    public string? DisableWarning { get; init; }
    public UpdateWarning? UpdateWarning { get; init; }

    /// <summary>For who hears one of the two: where the new one is to be had.</summary>
    public string? DownloadUrl { get; init; }
}
