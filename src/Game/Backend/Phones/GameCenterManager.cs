namespace Quarvel.Corvane;

/// <summary>Its players have an old id and a newer one, and accounts may still be known by the old one.</summary>
public sealed class GameCenterManager(IPhoneGames phone) : PhoneGamesManager(phone)
{
    const string MigratedKey = "gc_migrated_to_team_id";

    /// <summary>Whether the account of this device is known by the newer id.</summary>
    public static bool IsMigrated
    {
        get => PlayerPrefsWrapper.GetBool(MigratedKey);
        set => PlayerPrefsWrapper.SetBool(MigratedKey, value);
    }

    public string? LegacyPlayerId => SgnId;
    public string? TeamPlayerId => NewerId;
    public override IdentityKind Identity => IdentityKind.GameCenter;
    public override string LocalizedName => Texts.Of("Social/Game Center");

    /// <summary>Whoever signs in with something else does not wait long for a phone that may never answer.</summary>
    protected override double Patience =>
        BAASManager.StoredAuthType is AuthenticationType.Unauthenticated or AuthenticationType.SGN ? LongestWait : 1;

    public override void Logout(Action<bool> onLogout)
    {
        Forget();
        RegisteredSGNId = null;
        PlayerPrefsWrapper.Save();
        onLogout(true);
    }

    public override void ReloginIfNecessary(Action onRelogin)
    {
        if (HasService)
            onRelogin();
        else
            Init(_ => onRelogin());
    }

    /// <summary>The player by one of his ids, with a new proof; none when he has no such id or nobody vouches for him.</summary>
    public void Find(string? id, Action<IdentityClaim?> hand)
    {
        if (string.IsNullOrEmpty(id))
            hand(null);
        else
            GetUserToken(proof => hand(string.IsNullOrEmpty(proof) ? null : new IdentityClaim(Identity, id) { Token = proof }));
    }

    /// <summary>This platform knows only percentages.</summary>
    public override void ReportProgress(AchievementType achievement, int currentSteps, int totalSteps) =>
        Phone.ReportAchievement(achievement, Math.Clamp(100f * currentSteps / totalSteps, 0, 100));
}
