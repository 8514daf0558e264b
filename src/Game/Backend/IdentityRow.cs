namespace Quarvel.Corvane;

/// <summary>
/// One kind of identity. All of them go the same road, whether the player signs in, attaches, merges or detaches; here stands in what they
/// differ.
/// </summary>
public sealed record IdentityRow(IdentityKind Kind, AuthenticationType StoredType)
{
    /// <summary>Hands on what proves the player, or none when nobody vouches for him now.</summary>
    public required Action<Action<IdentityClaim?>> Find { get; init; }

    /// <summary>What he reads when there is no proof.</summary>
    public required string Missing { get; init; }

    /// <summary>Whether a sign-in makes a profile for an identity that the server does not know.</summary>
    public bool Creates { get; init; } = true;

    /// <summary>Keeps what the next start needs, once the server has accepted a claim that the player has typed.</summary>
    public Action<IdentityClaim>? Keep { get; init; }

    /// <summary>What follows when the server refuses the sign-in, by its <see cref="Reason"/>. All others are reported.</summary>
    public Dictionary<int, AfterRefusal> Refusals { get; init; } = [];
}
