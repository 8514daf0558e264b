namespace Brinewake.Wire;

/// <summary>
/// Lets the player sign in with one more identity. The answer is that of a sign-in, without a new session. The owner of an address gets a
/// mail by which he can take it off again.
/// </summary>
public sealed record AttachIdentity(IdentityKind Kind, string Id) : IdentityClaim(Kind, Id), ICall<Welcome>
{
    public static string Name => "identity/attach";

    /// <summary>The code of the language in which the mail is written.</summary>
    public string? Language { get; init; }
}
