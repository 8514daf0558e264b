namespace Quarvel.Corvane.Interface;

/// <summary>The scene of one match: makes its screens and hands the prepared match to them.</summary>
public sealed class GameSceneManager : Component
{
    static GameSceneManager? instance;

    public static bool IsAvailable => instance.Alive() is not null;

    public static void Make()
    {
        var scene = new SceneObject(nameof(GameSceneManager));
        scene.Add(new GameSceneManager());
    }

    protected override void Created()
    {
        instance = this;
        new SceneObject("Interface").Add(new GameInterfaceManager());
        MatchInterface.Current.ShowFaceplate(true);
    }

    protected override void Started() => Run(StartMatch());

    static IEnumerator<Wait> StartMatch()
    {
        yield return Wait.EndOfFrame;
        SoundManager.PlayGameSceneMusic();
        GameStateManager.Instance.Init(GameSetup.Instance);
    }

    protected override void Destroyed() => Tween.KillAll();
}
