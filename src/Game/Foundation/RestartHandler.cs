namespace Quarvel.Corvane;

/// <summary>
/// Starts the game over from its first scene without ending the program: when a service asks for it, and by itself when the player
/// comes back to the menu after a long time with the window minimised, since the server has forgotten him by then.
/// </summary>
public sealed class RestartHandler : Component
{
    const double DelaySeconds = 0.1;
    static RestartHandler? instance;
    static bool isDisarmed;
    DateTime? timeFocusWasLost;

    /// <summary>The scene with which the game begins.</summary>
    public const string FirstScene = "BootScene";

    /// <summary>Asked before a restart that nobody has asked for: nobody is thrown out of a match.</summary>
    public Func<bool>? IsBusy { get; set; }

    /// <summary>Covers the screen and hangs up, before the first scene is loaded.</summary>
    public Action? Leaving { get; set; }

    /// <summary>Tidies up once it stands.</summary>
    public Action? Left { get; set; }

    /// <summary>A restart has begun, and the menu has not been reached since.</summary>
    public static bool IsRestarting { get; private set; }

    public static RestartHandler Instance => instance.Alive() ?? (instance = new SceneObject(nameof(RestartHandler)).Add(new RestartHandler()));

    /// <summary>Whether a long absence restarts the game. Disarm it where the player is away on purpose.</summary>
    public static bool IsArmed
    {
        get => !isDisarmed;
        set
        {
            isDisarmed = !value;
            Constants.LogDebug($"[RestartHandler] is {(value ? "Armed" : "Disarmed")}");
        }
    }

    public static bool IsRestartAllowed => Instance.IsBusy?.Invoke() != true;

    public static void ArmDelayed(float delay)
    {
        if (instance.Alive() is { } handler)
            handler.After(delay, static () => IsArmed = true);
    }

    public static void OnEnterStartScene() => IsRestarting = false;

    /// <summary>However often it is asked for, the game restarts once.</summary>
    public static void RestartApplication()
    {
        if (IsRestarting)
            return;
        IsRestarting = true;
        UserEvents.LiveLogger.Log("Restarting application...");
        var handler = Instance;
        handler.timeFocusWasLost = null;
        handler.Leaving?.Invoke();
        handler.Run(handler.LoadBootScene());
    }

    IEnumerator<Wait> LoadBootScene()
    {
        yield return Wait.Seconds(DelaySeconds);
        var load = Host.Current.Scenes.Load(FirstScene);
        yield return Wait.Until(() => load.IsDone);
        Left?.Invoke();
    }

    protected override void Created()
    {
        Owner.KeepAcrossScenes();
        Host.Current.MinimisedChanged += OnMinimisedChanged;
    }

    protected override void Destroyed() => Host.Current.MinimisedChanged -= OnMinimisedChanged;

    void OnMinimisedChanged(bool isMinimised)
    {
        var now = Host.Current.Clock.UtcNow;
        if (isMinimised)
        {
            timeFocusWasLost ??= now;
            return;
        }
        var (since, longest) = (timeFocusWasLost, RemoteConfigManager.RestartTimeoutInSeconds);
        timeFocusWasLost = null;
        if (since is { } left && longest > 0 && IsArmed && IsRestartAllowed && (now - left).TotalSeconds >= longest)
            RestartApplication();
    }
}
