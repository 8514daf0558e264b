namespace Brinewake.Wire;

/// <summary>Lets the player sign in with one more identity. The answer is that of a sign-in, without a new session.</summary>
public sealed record AttachIdentity(IdentityKind Kind, string Id) : IdentityClaim(Kind, Id), ICall
{
    public static string Name => "identity/attach";
}
