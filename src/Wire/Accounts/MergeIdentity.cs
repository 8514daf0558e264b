namespace Brinewake.Wire;

/// <summary>
/// Takes over the profile to which an identity leads: the player gets its identities, its money, and whatever else he lacks. The answer is
/// that of a sign-in, without a new session.
/// </summary>
public sealed record MergeIdentity(IdentityKind Kind, string Id) : IdentityClaim(Kind, Id), ICall<Welcome>
{
    public static string Name => "identity/merge";
}
