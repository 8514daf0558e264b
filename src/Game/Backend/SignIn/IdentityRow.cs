namespace Quarvel.Corvane;

/// <summary>
/// One kind of identity. All of them go the same road, whether the player signs in, attaches, merges or detaches; here stands in what they
/// differ.
/// </summary>
public sealed record IdentityRow(IdentityKind Kind, AuthenticationType StoredType)
{
    /// <summary>Hands on what proves the player, or none when nobody vouches for him now.</summary>
    public required Action<Action<IdentityClaim?>> Find { get; init; }

    /// <summary>The same by the id that the platform gave him before, where it had another one.</summary>
    public Action<Action<IdentityClaim?>> FindOld { get; init; } = static hand => hand(null);

    /// <summary>What he reads when there is no proof.</summary>
    public required string Missing { get; init; }

    /// <summary>Whether a sign-in makes a profile for an identity that the server does not know.</summary>
    public bool Creates { get; init; } = true;

    /// <summary>Keeps what the next start needs, once the server has accepted a claim that the player has typed.</summary>
    public Action<IdentityClaim>? Keep { get; init; }

    /// <summary>What follows when the server refuses the sign-in, by its <see cref="Reason"/>. All others are reported.</summary>
    public Dictionary<int, AfterRefusal> Refusals { get; init; } = [];

    /// <summary>The same when it refuses to attach the identity.</summary>
    public Dictionary<int, AfterRefusal> RefusedAttachments { get; init; } = [];

    /// <summary>Whether the player signs in with it from then on when it has been attached.</summary>
    public bool IsUsedOnceAttached { get; init; } = true;

    /// <summary>What he signs in with when it has been detached: the first of these that his account has, or else the device's own secret.</summary>
    public IdentityKind[] Successors { get; init; } = [];

    /// <summary>What else goes from this device with it.</summary>
    public Action<AccountInfo>? Drop { get; init; }

    /// <summary>Whose account it is, as the player knows it.</summary>
    public Func<string?> Name { get; init; } = static () => null;

    /// <summary>Lets the platform ask its player anew. He may be somebody else by now.</summary>
    public Action<Action<bool>> Renew { get; init; } = static answer => answer(false);

    /// <summary>Whether a player who stays in his account hears once more that the identity belongs to another one.</summary>
    public bool ReportsWhoStays { get; init; }
}
