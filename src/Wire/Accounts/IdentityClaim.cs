namespace Brinewake.Wire;

/// <summary>Who somebody says he is, and what proves it.</summary>
public record IdentityClaim(IdentityKind Kind, string Id)
{
    /// <summary>The password of an e-mail address, or what a platform gave its player to show. An anonymous id is its own proof.</summary>
    public string? Token { get; init; }

    /// <summary>Which platform vouches for an external identity.</summary>
    public string? Authenticator { get; init; }
}
