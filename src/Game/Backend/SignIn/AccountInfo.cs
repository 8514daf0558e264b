namespace Quarvel.Corvane;

/// <summary>What the server tells about the account that is signed in.</summary>
public sealed class AccountInfo
{
    public string? BaasId { get; set; }
    public string? DisplayName { get; set; }
    public string? Email { get; set; }
    public string? CountryCode { get; set; }
    public string? PictureURL { get; set; }

    /// <summary>From where the server sees this device.</summary>
    public string? ClientIp { get; set; }

    /// <summary>From 0 to 99; none before the login.</summary>
    public int? AbTestingId { get; set; }

    /// <summary>Above 0, he meets only other banned players.</summary>
    public int PlayerIsBanned { get; set; }

    /// <summary>With what the player can sign in, by the name of its kind.</summary>
    public Dictionary<IdentityKind, string> Identities { get; set; } = [];
}
