namespace Quarvel.Corvane;

public sealed class GameCenterManager(IPhoneGames phone) : PhoneGamesManager(phone)
{
    public override IdentityKind Identity => IdentityKind.GameCenter;
    public override string LocalizedName => Texts.Of("Social/Game Center");

    /// <summary>Whoever signs in with something else does not wait long for a phone that may never answer.</summary>
    protected override double Patience => BAASManager.StoredAuthType is AuthenticationType.Unauthenticated or AuthenticationType.SGN ? LongestWait : 1;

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

    /// <summary>This platform knows only percentages.</summary>
    public override void ReportProgress(AchievementType achievement, int currentSteps, int totalSteps) =>
        Phone.ReportAchievement(achievement, Math.Clamp(100f * currentSteps / totalSteps, 0, 100));
}
