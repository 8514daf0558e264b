namespace Quarvel.Corvane.Ads;

/// <summary>
/// All that the game wants of advertisements: a banner, one that comes between, and videos for a reward. It decides when they may come;
/// <see cref="AdMediationManager"/> speaks with who brings them.
/// </summary>
public sealed partial class AdsManager : Singleton<AdsManager>
{
    Action? onSubManagerInitialized;

    /// <summary>Makes who brings advertisements; without one there are none.</summary>
    public static Func<IAdvertiser>? Advertiser { get; set; }

    /// <summary>Whether a match runs.</summary>
    public static bool GameIsRunning { get; private set; }

    public static bool IsInitialized => Existing is { Manager: not null };
    public static bool InitializationCompleted => Existing is { Manager.IsInitialized: true };
    public static bool IsAdShowing => AdMediationManager.IsAdShowing;

    internal AdMediationManager? Manager { get => field.Alive(); private set; }

    static DateTime Now => Host.Current.Clock.Now.DateTime;

    public void Init()
    {
        if (Manager is not null)
            return;
        var place = new SceneObject(nameof(AdMediationManager), Owner);
        Manager = place.Add(new AdMediationManager());
        Manager.Init(this, Advertiser?.Invoke());
    }

    /// <param name="onComplete">Runs when it is clear whether there are any, also when that was clear before.</param>
    public void Init(Action onComplete)
    {
        onSubManagerInitialized += onComplete;
        Init();
        if (InitializationCompleted)
            OnSubManagerInitialized();
    }

    public void OnSubManagerInitialized()
    {
        var waiting = onSubManagerInitialized;
        onSubManagerInitialized = null;
        waiting?.Invoke();
    }

    /// <summary>The player is signed in, or it is known that he plays without a server: what is kept of faults shall say whose they are.</summary>
    public static void PostBAASInitializedInit()
    {
        if (Tracker.Instance.Analytics is not { } analytics)
            return;
        OnDisplayNameChanged(Profile.DisplayName);
        if (Profile.UniqueId is not { Length: > 0 } id)
            return;
        analytics.SetProperty("playerId", id);
        analytics.SetProperty("guid", id);
    }

    /// <summary>A newcomer gets his first name after his first login.</summary>
    public static void OnDisplayNameChanged(string name) => Tracker.Instance.Analytics?.SetProperty("playerName", name);

    /// <summary>The version of a phone's system; on a desktop, which has none, -1.</summary>
    public static int GetSDKLevel() => OperatingSystem.IsAndroid() ? Environment.OSVersion.Version.Major : -1;

    /// <summary>The player has changed his mind about what advertisers may know of him.</summary>
    public void ApplyConsents() => Manager?.ApplyConsents();

    /// <summary>What the server knows of the player has ended his advertisements, or brings them back.</summary>
    public static void OnAdsRemovalChanged(bool areRemoved)
    {
        if (areRemoved)
        {
            Existing?.StopAllAds();
            return;
        }
        Kill();
        Instance.Init();
    }

    /// <summary>The next one begins with new counters.</summary>
    public static void Kill()
    {
        if (Existing is not { } manager)
            return;
        manager.StopAllAds();
        manager.Owner.Destroy();
    }

    /// <summary>The game begins anew in its window.</summary>
    public void Reset()
    {
        Manager?.HideBanner();
        DontShowNextInterstitial();
    }

    public static void OnGameStart(GameSetup setup)
    {
        GameIsRunning = true;
        (Instance.timeGameStarted, Instance.IsRematchGame) = (Now, false);
    }

    public static void OnGameStartButtonPressed(GameSetup setup, Action onComplete) => onComplete();
    public static void OnShowResultScreen(GameSetup setup, Action onComplete) => onComplete();
    public static void OnGameOver(FinalResultData result) => GameIsRunning = false;
    public static void OnGameAborted() => GameIsRunning = false;
    public static void OnGameDestroyed() => GameIsRunning = false;

    protected override void Awakened()
    {
        WindowManager.OnWindowAppears += OnWindowAppears;
        WindowManager.OnWindowDisappears += OnWindowDisappears;
    }

    protected override void Destroyed()
    {
        WindowManager.OnWindowAppears -= OnWindowAppears;
        WindowManager.OnWindowDisappears -= OnWindowDisappears;
        Answer(static video => video.Cancelled());
    }
}
