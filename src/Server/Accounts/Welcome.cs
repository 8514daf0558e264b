namespace Brinewake.Server.Accounts;

/// <summary>The answer to a sign-in: the session, and all that a game needs before its first screen.</summary>
sealed record Welcome(string ProfileId, string SessionToken)
{
    public required string[] Servers { get; init; }
    public string? ClientIp { get; init; }
    public bool? NewUser { get; init; }
    public long CreatedAt { get; init; }
    public string? PlayerName { get; init; }
    public string? PictureUrl { get; init; }
    public string? CountryCode { get; init; }
    public required Dictionary<string, long> Statistics { get; init; }
    public required Dictionary<string, Balance> Currency { get; init; }
    public required Dictionary<string, string> Attributes { get; init; }
    public required Dictionary<string, string> Identities { get; init; }
    public required Record Constants { get; init; }
}
