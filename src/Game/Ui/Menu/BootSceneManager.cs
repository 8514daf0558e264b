namespace Quarvel.Corvane.Interface;

/// <summary>Brings up what the game needs, step by step, and opens the menu. A step that does not answer is left behind.</summary>
public sealed class BootSceneManager : Component
{
    public const string BootScene = "BootScene";
    const float LongestWait = 10;
    static readonly (string Status, Action<Action> Start)[] steps =
    [
        ("... check Assets", static done =>
        {
            RemoteConfigManager.Fetch();
            BaseRotationHandler.HandleFirstOrientation();
            _ = Profile.Instance;
            done();
        }),
        ("... start up audio", SoundManager.LoadAudioSystemAsync),
    ];

    public static void Make()
    {
        new SceneObject("Interface").Add(new BootInterfaceManager());
        new SceneObject(nameof(BootSceneManager)).Add(new BootSceneManager());
    }

    protected override void Started() => Run(BootUp());

    static IEnumerator<Wait> BootUp()
    {
        BootInterfaceManager.Instance?.progressIndicator.Active = true;
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        foreach (var (status, start) in steps)
        {
            BootInterfaceManager.SetProgressionStatusText(status);
            var (isDone, since) = (false, Host.Current.Clock.RealTime);
            start(() => isDone = true);
            yield return Wait.Until(() => isDone || (Host.Current.Clock.RealTime - since).TotalSeconds > LongestWait);
            if (!isDone)
                Host.Current.Log.Warning($"No answer for \"{status}\"; the game starts without it.");
        }
        BootInterfaceManager.SetProgressionStatusText("... starting");
        Host.Current.Scenes.Load(BaseRotationHandler.StartScene);
    }
}
