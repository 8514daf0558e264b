namespace Quarvel.Corvane;

public sealed partial class BackendAuthentication
{
    IdentityRow Anonymous => Rows[IdentityKind.Anonymous];
    IdentityRow Email => Rows[IdentityKind.Email];
    IdentityRow GameCenter => Rows[IdentityKind.GameCenter];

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
            RefusedAttachments = { [Reason.OtherProfile] = AfterRefusal.AsSomebodyNew },
            IsUsedOnceAttached = false,
        },
        new(IdentityKind.Email, AuthenticationType.Email)
        {
            Find = static hand => hand(ReadCredentials()),
            Missing = "Your password is locked away",
            Creates = false,
            Keep = static claim => BAASManager.StoreCredentials(claim.Id, claim.Token ?? ""),
            Refusals =
            {
                [Reason.UnknownIdentity] = AfterRefusal.WithAddress,
                [Reason.OtherProfile] = AfterRefusal.WithoutProfile,
                [Reason.UnknownProfile] = AfterRefusal.Anonymously,
            },
            IsUsedOnceAttached = false,
            Successors = [IdentityKind.Google],
            Drop = static account =>
            {
                account.Email = null;
                BAASManager.DeleteCredentials();
            },
        },
        OfGames(IdentityKind.Google),
        OfPlatform(IdentityKind.Apple, AuthenticationType.AppleLogin, static hand => hand(AppleLoginManager.FindPlayer())) with
        {
            Name = static () => AppleLoginManager.UserName,
            Renew = static answer => AppleLoginManager.Instance.Login(token => answer(token is not null)),
            Successors = [IdentityKind.Facebook, IdentityKind.GameCenter],
            ReportsWhoStays = true,
        },
        OfGames(IdentityKind.GameCenter) with
        {
            Find = FindGameCenterPlayer,
            FindOld = static hand => Center!.Find(Center.LegacyPlayerId, hand),
            Keep = KeepGameCenterId,
            Drop = static _ => SGNManager.RegisteredSGNId = null,
        },
        OfPlatform(IdentityKind.Facebook, AuthenticationType.Facebook, static hand => hand(null)) with
        {
            Name = static () => FacebookManager.LocalizedName,
            Successors = [IdentityKind.Email, IdentityKind.Google],
            Drop = static account => account.PictureURL = null,
            RefusedAttachments = new()
            {
                [Reason.OtherProfile] = AfterRefusal.AskForAccount,
                [Reason.IdentityOfAnotherProfile] = AfterRefusal.Merge,
            },
            ReportsWhoStays = true,
        },
        OfPlatform(IdentityKind.External, AuthenticationType.SGN, static hand => hand(null)),
    }.ToDictionary(static row => row.Kind);

    static IdentityRow OfGames(IdentityKind kind) => OfPlatform(kind, AuthenticationType.SGN, hand => FindPlatformPlayer(kind, hand)) with
    {
        Name = static () => SGNManager.Existing?.LocalizedName,
        Renew = static answer => SGNManager.Instance.Login(answer),
        Successors = [IdentityKind.Facebook],
    };

    static IdentityRow OfPlatform(IdentityKind kind, AuthenticationType storedType, Action<Action<IdentityClaim?>> find) => new(kind, storedType)
    {
        Find = find,
        Missing = "Nobody vouches for you",
        Refusals =
        {
            [Reason.UnknownIdentity] = AfterRefusal.WithoutProfile,
            [Reason.OtherProfile] = AfterRefusal.WithoutProfile,
            [Reason.UnknownProfile] = AfterRefusal.Anonymously,
            [Reason.WrongPassword] = AfterRefusal.Anonymously,
            [Reason.RefusedByPlatform] = AfterRefusal.Anonymously,
        },
        RefusedAttachments =
        {
            [Reason.OtherProfile] = AfterRefusal.AskForAccount,
            [Reason.WrongPassword] = AfterRefusal.AskForAccount,
        },
    };

    static IdentityClaim? ReadCredentials() => BAASManager.GetStoredCredentials() is { } stored
        && stored.GetValueOrDefault("em") is string { Length: > 0 } address
        ? new IdentityClaim(IdentityKind.Email, address) { Token = stored.GetValueOrDefault("pw") as string }
        : null;

    /// <summary>The platform's last proof, or else a new one.</summary>
    static void FindPlatformPlayer(IdentityKind kind, Action<IdentityClaim?> hand)
    {
        if (SGNManager.Existing is not { IsAuthenticated: true } platform || platform.Identity != kind)
            hand(null);
        else if (platform.GetUserToken() is { Length: > 0 } known)
            Show(known);
        else
            platform.GetUserToken(Show);

        void Show(string? token) => hand(
            string.IsNullOrEmpty(token) ? null : new IdentityClaim(kind, platform.GetUserId()!) { Token = token });
    }
}
