namespace Quarvel.Corvane;

/// <summary>
/// The root of all online services. It makes them, signs the player in when the game starts, and ends them when it starts over: then the
/// next one begins anew.
/// </summary>
public sealed partial class SocialManager : Component
{
    static SocialManager? instance;
    static Func<BAASManager>? backend;
    List<Action>? waiting;
    bool isComplete;

    /// <summary>Makes the manager of a game with a server.</summary>
    public static Func<BAASManager> Backend { set => backend = value; }

    public static SocialManager? Existing => instance.Alive();
    public static SocialManager Instance => Existing ?? new SceneObject("Social Manager").Add(new SocialManager());

    /// <summary>Whether this run has begun to sign the player in.</summary>
    public static bool IsInitialized => Existing?.waiting is not null;

    public BAASManager BaasManager { get; private set; } = null!;
    public SGNManager SgnManager { get; private set; } = null!;

    /// <summary>
    /// Signs the player in, once. Whoever asks is called when the game may go on: with him or without him. The first to ask does not wait,
    /// so that the server is asked while the first scene is built.
    /// </summary>
    public void Init(Action? onComplete)
    {
        if (isComplete)
        {
            onComplete?.Invoke();
            return;
        }
        var isFirst = waiting is null;
        waiting ??= [];
        if (onComplete is not null)
            waiting.Add(onComplete);
        if (isFirst)
            LogIn();
    }

    void LogIn()
    {
        BootInterfaceManager.SetProgressionStatusText("... initialize social gaming network");
        SgnManager.Init(id =>
        {
            BootInterfaceManager.SetProgressionStatusText("... connect to server");
            BaasManager.Init(id, Complete);
        });
    }

    void Complete()
    {
        // What a link or a notice brings as soon as the menu stands is told, too, though the login may still have something to say.
        Tracker.Instance.InitWithCustomUserId(BaasManager.Account.BaasId);
        if (!BaasManager.IsConnected)
        {
            // Who plays without a server misses none.
            if (BAASManager.HasInternet)
                BootInterfaceManager.SetProgressionStatusText("... no connection to server.");
            Constants.LogDebug(BaasManager.GetConnectionStatus());
        }
        isComplete = true;
        foreach (var callback in waiting!)
            callback();
    }

    /// <summary>Ends the online services. What they were still asked for is dropped.</summary>
    public void Kill()
    {
        BaasManager.ResetLoginRetryCount();
        BaasManager.Kill();
        SgnManager.Kill();
        Owner.Destroy();
    }

    protected override void Created()
    {
        Existing?.Kill();
        instance = this;
        Owner.KeepAcrossScenes();
        SgnManager = SGNManager.CreateSocialGamingNetworkManager(Owner);
        var manager = backend?.Invoke() ?? new BAASDummyManager();
        BaasManager = new SceneObject(manager.GetType().Name, Owner).Add(manager);
    }

    protected override void Destroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }
}
