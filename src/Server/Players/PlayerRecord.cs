using Brinewake.Server.Accounts;

namespace Brinewake.Server.Players;

/// <summary>What the server knows of a player. It is stored as JSON: a new property needs no change of the tables.</summary>
public sealed class PlayerRecord
{
    public long CreatedAt { get; set; }

    /// <summary>The sign-in that made this profile: asked again, it still belongs to somebody new.</summary>
    public string? CreatedBy { get; set; }
    public string? Name { get; set; }
    public string? PictureUrl { get; set; }
    public string? CountryCode { get; set; }

    /// <summary>Whole numbers that the game reads by name, such as "userRole".</summary>
    public Dictionary<string, long> Statistics { get; init; } = [];

    /// <summary>Balances by currency, such as "Gold".</summary>
    public Dictionary<string, long> Currencies { get; init; } = [];

    /// <summary>Texts by name; most count by their presence.</summary>
    public Dictionary<string, string> Attributes { get; init; } = [];
    public List<KnownSession> Sessions { get; init; } = [];
}
