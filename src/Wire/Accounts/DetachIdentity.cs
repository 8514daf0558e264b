namespace Brinewake.Wire;

/// <summary>
/// Ends that an identity leads to the player's profile. His last one stays. A device that has signed in with it attaches a new anonymous id
/// before, by which it keeps the profile.
/// </summary>
public sealed record DetachIdentity(IdentityKind Kind, string Id) : IdentityClaim(Kind, Id), ICall<Done>
{
    public static string Name => "identity/detach";
}
