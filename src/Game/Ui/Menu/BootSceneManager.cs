namespace Quarvel.Corvane.Interface;

/// <summary>Brings up what the game needs, step by step, and opens the menu. A step that is stuck is left behind.</summary>
public sealed class BootSceneManager : Component
{
    public const string BootScene = "BootScene";

    /// <summary>Seconds without an answer or a new line about the progress.</summary>
    const double LongestWait = 10;

    static readonly BootStep[] standardSteps =
    [
        new("... check Assets", static done =>
        {
            RemoteConfigManager.Fetch();
            BaseRotationHandler.HandleFirstOrientation();
            _ = Profile.Instance;
            done();
        }),
        new("... start up audio", SoundManager.LoadAudioSystemAsync),
    ];

    public IReadOnlyList<BootStep> Steps { get; init; } = standardSteps;

    public static void Make()
    {
        new SceneObject("Interface").Add(new BootInterfaceManager());
        new SceneObject(nameof(BootSceneManager)).Add(new BootSceneManager());
    }

    protected override void Started() => Run(BootUp());

    IEnumerator<Wait> BootUp()
    {
        _ = RestartHandler.Instance;
        BootInterfaceManager.Instance?.ProgressIndicator.Active = true;
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        foreach (var step in Steps)
            yield return Wait.For(Run(Take(step)));
        BootInterfaceManager.SetProgressionStatusText("... starting");
        BaseRotationHandler.LoadStartScene(Options.GameOptions.PrefersPortraitOrientation);
    }

    static IEnumerator<Wait> Take(BootStep step)
    {
        var clock = Host.Current.Clock;
        var (isDone, status, since) = (false, step.Status, clock.RealTime);
        BootInterfaceManager.SetProgressionStatusText(step.Status);
        step.Start(() => isDone = true);
        while (!isDone && (step.AsksPlayer || (clock.RealTime - since).TotalSeconds < LongestWait))
        {
            yield return Wait.Frame;
            if (BootInterfaceManager.Instance?.Status is { } now && now != status)
                (status, since) = (now, clock.RealTime);
        }
        if (!isDone)
            Host.Current.Log.Warning($"No answer for \"{step.Status}\"; the game starts without it.");
    }
}
