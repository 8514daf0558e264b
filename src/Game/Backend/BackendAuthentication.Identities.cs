namespace Quarvel.Corvane;

public sealed partial class BackendAuthentication
{
    IdentityRow Anonymous => Rows[IdentityKind.Anonymous];
    IdentityRow Email => Rows[IdentityKind.Email];

    /// <summary>All that the kinds of identities differ in.</summary>
    public Dictionary<IdentityKind, IdentityRow> Rows { get; } = new IdentityRow[]
    {
        new(IdentityKind.Anonymous, AuthenticationType.Anonymous)
        {
            Find = static hand => hand(new IdentityClaim(IdentityKind.Anonymous, BAASManager.FindAnonymousId())),
            Missing = "Unknown Error",
            Refusals =
            {
                [Reason.UnknownIdentity] = AfterRefusal.WithoutProfile,
                [Reason.OtherProfile] = AfterRefusal.AsSomebodyNew,
            },
        },
        new(IdentityKind.Email, AuthenticationType.Email)
        {
            Find = static hand => hand(ReadCredentials()),
            Missing = "Your password is locked away",
            Creates = false,
            Keep = static claim => BAASManager.StoreCredentials(claim.Id, claim.Token ?? ""),
            Refusals =
            {
                [Reason.OtherProfile] = AfterRefusal.WithoutProfile,
                [Reason.UnknownProfile] = AfterRefusal.Anonymously,
            },
        },
        OfPlatform(IdentityKind.Google, AuthenticationType.SGN, FindPlatformPlayer),
        // Waits for the phones: who is signed in with the phone's own account
        OfPlatform(IdentityKind.Apple, AuthenticationType.AppleLogin, static hand => hand(null)),
        OfPlatform(IdentityKind.GameCenter, AuthenticationType.SGN, static hand => hand(null)),
        OfPlatform(IdentityKind.Facebook, AuthenticationType.Facebook, static hand => hand(null)),
        OfPlatform(IdentityKind.External, AuthenticationType.SGN, static hand => hand(null)),
    }.ToDictionary(static row => row.Kind);

    static IdentityRow OfPlatform(IdentityKind kind, AuthenticationType storedType, Action<Action<IdentityClaim?>> find) => new(kind, storedType)
    {
        Find = find,
        Missing = "Nobody vouches for you",
        Refusals =
        {
            [Reason.UnknownIdentity] = AfterRefusal.WithoutProfile,
            [Reason.OtherProfile] = AfterRefusal.WithoutProfile,
            [Reason.UnknownProfile] = AfterRefusal.Anonymously,
        },
    };

    static IdentityClaim? ReadCredentials() => BAASManager.GetStoredCredentials() is { } stored
        && stored.GetValueOrDefault("em") is string { Length: > 0 } address
        ? new IdentityClaim(IdentityKind.Email, address) { Token = stored.GetValueOrDefault("pw") as string }
        : null;

    /// <summary>The platform's last proof, or else a new one.</summary>
    static void FindPlatformPlayer(Action<IdentityClaim?> hand)
    {
        if (SGNManager.Existing is not { IsAuthenticated: true } platform)
            hand(null);
        else if (platform.GetUserToken() is { Length: > 0 } known)
            Show(known);
        else
            platform.GetUserToken(Show);

        void Show(string? token) => hand(
            string.IsNullOrEmpty(token) ? null : new IdentityClaim(IdentityKind.Google, platform.GetUserId()!) { Token = token });
    }
}
