namespace Quarvel.Corvane;

/// <summary>
/// The platform's own player account: somebody to sign in with, who also hears of achievements and scores. Each kind overrides what its
/// platform has; the rest does nothing, and every question is still answered.
/// </summary>
public abstract class SGNManager : Component
{
    const string RegisteredKey = "regSGNId";
    static SGNManager? instance;
    static Func<SGNManager>? platform;

    public static SGNManager? Existing => instance.Alive();
    public static SGNManager Instance => Existing ?? CreateSocialGamingNetworkManager(null);

    /// <summary>Whether the platform's service takes achievements.</summary>
    public static bool IsConnected => Instance.HasService;

    /// <summary>Makes the manager of another platform than a desktop.</summary>
    public static Func<SGNManager> Platform { set => platform = value; }

    /// <summary>The platform's player who was last seen on this device.</summary>
    public static string? RegisteredSGNId
    {
        get => HasDeviceSGNIdentifier ? PlayerPrefsWrapper.GetString(RegisteredKey) : null;
        set
        {
            if (value is null)
                PlayerPrefsWrapper.DeleteKey(RegisteredKey);
            else
                PlayerPrefsWrapper.SetString(RegisteredKey, value);
        }
    }

    public static bool HasDeviceSGNIdentifier => PlayerPrefsWrapper.HasKey(RegisteredKey);
    public static bool HasLinkedAccount => Existing?.IsAuthenticated == true || HasDeviceSGNIdentifier;

    protected bool HasService { get; set; }

    /// <summary>The platform's name for the player; none where it knows nobody.</summary>
    public string? SgnId { get; protected set; }

    /// <summary>What the server knows such a player by.</summary>
    public virtual IdentityKind Identity => IdentityKind.Google;

    public bool IsAuthenticated => !string.IsNullOrEmpty(SgnId);
    public virtual string? LocalizedName => null;

    /// <summary>Without a parent it lives until one with a parent takes its place.</summary>
    public static SGNManager CreateSocialGamingNetworkManager(SceneObject? parent)
    {
        var manager = platform?.Invoke() ?? new DesktopGamesManager();
        var place = new SceneObject(manager.GetType().Name, parent);
        if (parent is null)
            place.KeepAcrossScenes();
        return place.Add(manager);
    }

    /// <summary>Signs the player in as far as that needs no question to him, and hands on his id, or none.</summary>
    public virtual void Init(Action<string?>? onComplete) => onComplete?.Invoke(null);

    /// <summary>From here on nobody is connected. The object goes with the one that it stands below.</summary>
    public void Kill()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    public virtual void Login(Action<bool> onLogin) => onLogin(false);
    public virtual void Logout(Action<bool> onLogout) => onLogout(false);
    public virtual void ReloginIfNecessary(Action onRelogin) => onRelogin();

    public virtual string? GetUserDisplayName() => null;
    public string? GetUserId() => SgnId;

    /// <summary>The last proof that the player is who he says; the server may ask the platform about it.</summary>
    public virtual string? GetUserToken() => null;

    /// <summary>Fetches a new proof, or hands on none.</summary>
    public virtual void GetUserToken(Action<string?> callback) => callback(null);

    public virtual void UnlockAchievement(AchievementType achievement, float percent) { }
    public virtual void ReportProgress(AchievementType achievement, int currentSteps, int totalSteps) { }
    public virtual void OpenAchievements() { }
    public virtual void PostScore(long score) { }
    public virtual void OpenLeaderboard() { }

    protected override void Created()
    {
        Existing?.Owner.Destroy();
        instance = this;
    }

    protected override void Destroyed() => Kill();
}
