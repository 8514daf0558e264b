namespace Quarvel.Corvane;

/// <summary>
/// The account on the server, and all that is asked of the server. Every operation returns at once and ends in one call of its success or
/// of its error callback. One that nobody has built yet refuses at once, so that its caller never waits in vain.
/// </summary>
public abstract partial class BAASManager : Component
{
    static BAASManager? instance;
    bool preventsInteraction;

    public static BAASManager? Existing => instance.Alive();

    /// <summary>Without a server, a manager that refuses everything: so whoever asks hears an answer.</summary>
    public static BAASManager Instance => Existing ?? new SceneObject(nameof(BAASDummyManager)).Add(new BAASDummyManager());

    public static bool IsAvailable => Existing?.IsConnected == true;

    /// <summary>What an account has is known only to the server, which is away.</summary>
    public static bool IsPurseUnknown => !IsAvailable && RememberedProfileId is not null;

    /// <summary>Whether the server is silent or keeps this account out. Who needs it shows the offline window instead.</summary>
    public static bool IsOfflineMode => Existing?.IsShutOut == true;

    /// <summary>Whether this device knows an old password only. Nobody but the player can mend that.</summary>
    public static bool NeedsNewPassword => Existing?.HasOldPassword == true;

    public static bool IsAuthenticated => Existing?.HasSession == true;
    public static bool HasInternet => Existing?.HasServer == true;

    /// <summary>Whether the player's own network is what keeps him from the server. One on his own machine needs none.</summary>
    public static bool LacksNetwork => Address is { IsLoopback: false } && !Host.Current.Platform.HasNetwork;

    /// <summary>Where the server lies; none without one.</summary>
    public static Uri? Address => Existing?.ServerAddress;
    public static bool HasAccount => !string.IsNullOrEmpty(Existing?.Account.BaasId) || HasBAASIdentifier;
    public static string? AccountName => Existing?.Account.DisplayName;
    public static int? AbTestingGroup => Existing?.Account.AbTestingId;
    public static int PlayerIsBanned => Existing?.Account.PlayerIsBanned ?? 0;

    /// <summary>Why the server does not answer, if it said so.</summary>
    public static string? OfflineReason => Existing?.ToldOfflineReason;

    /// <summary>Set while a finished match is on its way to the server: nobody leaves meanwhile.</summary>
    public static bool PreventInteraction
    {
        get => Existing?.preventsInteraction == true;
        set => Existing?.preventsInteraction = value;
    }

    /// <summary>Makes the next login replace what this device holds, because the player has chosen another account.</summary>
    public static bool ForceAccountSynchronisationFromServer { get; set; }

    /// <summary>Set when the server locks the profile: a login no longer changes the player's name.</summary>
    public static bool OverrideProfileData { get; set; }

    public AccountInfo Account { get; private set; } = new();

    /// <summary>Who takes what the server tells.</summary>
    public AnswerTables Answers { get; init; } = new();

    /// <summary>Whether the player is signed in and the server answers.</summary>
    public bool IsConnected { get; protected internal set; }

    protected virtual bool IsShutOut => false;
    protected virtual bool HasOldPassword => false;
    protected virtual bool HasSession => false;
    protected virtual bool HasServer => false;
    protected virtual Uri? ServerAddress => null;
    protected virtual string? ToldOfflineReason => null;

    /// <summary>For the log.</summary>
    public virtual string GetConnectionStatus() => "";

    /// <summary>Ends the manager with all that it still waits for.</summary>
    public void Kill() => Owner.Destroy();

    /// <summary>
    /// Forgets on this device whose data it holds, and what the server has set for him alone, before another account takes its place. The
    /// profile stays, until that of the other account replaces it.
    /// </summary>
    public void ForgetAccount()
    {
        PlayerPrefsWrapper.SaveTogether(static () =>
        {
            RegisteredBAASId = null;
            KeptData.AreOrphaned = false;
            RememberedProfileId = null;
            ForgetAnonymousId();
            LocalDataVersion = 0;
            StoredAuthType = AuthenticationType.Unauthenticated;
            DeleteCredentials();
            Options.GameOptions.ChatProtectionPassword = null;
            PlayerPrefsWrapper.Save();
        });
        KeptPortraits.Current?.Forget();
        IsConnected = ForceAccountSynchronisationFromServer = false;
        ForgetSettings();
    }

    /// <summary>What the server has set for one account must not hold for the next.</summary>
    protected void ForgetSettings()
    {
        Account = new AccountInfo();
        OverrideProfileData = false;
        Answers.Standing.Forget();
        foreach (var forget in Answers.Forgetting)
            forget();
    }

    protected override void Created()
    {
        Existing?.Kill();
        instance = this;
        Owner.KeepAcrossScenes();
    }

    protected override void Destroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    static void Refuse(Action<ErrorDetails> onError) =>
        onError(BackendErrors.Localized(IsAvailable ? "Not available yet" : "Server appears to be offline"));
}
