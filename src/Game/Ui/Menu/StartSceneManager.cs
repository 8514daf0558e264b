namespace Quarvel.Corvane.Interface;

/// <summary>What is due each time the menu is reached: after the start, after a match, after a restart.</summary>
public sealed class StartSceneManager : Component
{
    protected override void Started() => Run(Enter());

    static IEnumerator<Wait> Enter()
    {
        RestartHandler.OnEnterStartScene();
        yield return Wait.EndOfFrame;
        SoundManager.PlayStartSceneMusic();
        yield return Wait.EndOfFrame;
        PlayerPrefsWrapper.Save();
    }
}
