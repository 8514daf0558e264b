namespace Quarvel.Corvane;

/// <summary>Signs the player in with his phone's account, and keeps what proves him until that is taken back or fails.</summary>
public sealed class AppleLoginManager : Component
{
    const string UserKey = "appleUserId";
    const string TokenKey = "appleIdentityToken";
    static AppleLoginManager? instance;
    IPhoneAccount? phone;
    Action<string?>? onComplete;

    public static AppleLoginManager Instance => instance.Alive() ?? CreateAppleLoginManager(SocialManager.Existing?.Owner);

    /// <summary>What the last one who told it is called.</summary>
    public static string? UserName { get; private set; }

    public static string? AppleUserId => PlayerPrefsWrapper.HasKey(UserKey) ? PlayerPrefsWrapper.GetString(UserKey) : null;
    public static bool HasStoredCredentials => PlayerPrefsWrapper.HasKey(UserKey);

    /// <summary>Looks into the keyring only for who has signed in here.</summary>
    public static string? IdentityToken => HasStoredCredentials ? Host.Current.Secrets.Get(TokenKey) : null;
    public static bool IsAuthenticated => !string.IsNullOrEmpty(AppleUserId) && !string.IsNullOrEmpty(IdentityToken);

    /// <summary>Without a phone, every sign-in answers with nobody.</summary>
    public static AppleLoginManager CreateAppleLoginManager(SceneObject? parent, IPhoneAccount? phone = null) =>
        new SceneObject(nameof(AppleLoginManager), parent).Add(new AppleLoginManager { phone = phone });

    /// <summary>The player with his proof, or none.</summary>
    public static IdentityClaim? FindPlayer() =>
        IsAuthenticated ? new IdentityClaim(IdentityKind.Apple, AppleUserId!) { Token = IdentityToken } : null;

    public static void EraseCredentials()
    {
        if (HasStoredCredentials)
            Host.Current.Secrets.Set(TokenKey, null);
        PlayerPrefsWrapper.DeleteKey(UserKey);
        PlayerPrefsWrapper.Save();
    }

    /// <summary>Only the phone's own settings end that the game may know its player.</summary>
    public static void ShowManageSignInWithAppleWindow() => TextWindow.ShowWindow(
        "Sign in with Apple", Texts.Of("Windows/descSignWithAppleLogOut"),
        [new TextButtonData(Texts.Of("FAQ/instructions"), static () => WebPage.Open(Constants.AppleHelpURL))],
        instantShow: true);

    /// <summary>Hands on what proves the player, or none. Who has signed in here before is not asked again.</summary>
    public void Login(Action<string?>? onComplete)
    {
        if (IsAuthenticated)
        {
            onComplete?.Invoke(IdentityToken);
            return;
        }
        if (phone is null)
        {
            EraseCredentials();
            onComplete?.Invoke(null);
            return;
        }
        this.onComplete = onComplete;
        phone.OnRevoked(static reason =>
        {
            Host.Current.Log.Info($"Received revoked callback {reason}");
            EraseCredentials();
        });
        Ask(PhoneQuestion.WhoIsIt, "Apple Login Failed");
    }

    public void AttemptQuickLogin() => Ask(PhoneQuestion.Nothing, "Quick Login Failed");
    public void SignInWithApple() => Ask(PhoneQuestion.NameAndAddress, "Sign in with Apple failed");

    /// <summary>Erases what the player has taken back. Who is only out of reach keeps it.</summary>
    public void CheckCredentialStatusForUserId(string appleUserId) => phone?.Examine(appleUserId, permission =>
    {
        if (permission == PhonePermission.Gone)
            EraseCredentials();
        Complete(permission == PhonePermission.Granted ? IdentityToken : null);
    });

    protected override void Created() => instance = this;

    protected override void Destroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    void Ask(PhoneQuestion question, string failure) => phone?.SignIn(question, player =>
    {
        if (player.Id is null)
        {
            Host.Current.Log.Warning($"{failure} {player.Failure}");
            EraseCredentials();
        }
        else
        {
            if (player.Token is not null || player.Id != AppleUserId)
                Host.Current.Secrets.Set(TokenKey, player.Token); // an old one proves somebody else
            PlayerPrefsWrapper.SetString(UserKey, player.Id);
            UserName = player.Name ?? UserName;
            PlayerPrefsWrapper.Save();
        }
        Complete(IdentityToken);
    });

    void Complete(string? token)
    {
        var complete = onComplete;
        onComplete = null;
        complete?.Invoke(token);
    }
}
