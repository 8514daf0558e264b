namespace Quarvel.Corvane;

public sealed partial class GameSetup
{
    public const string GameScene = "GameScene";
    bool isStarting;

    /// <summary>Goes into the match. Asked twice, it starts once.</summary>
    public void StartGame()
    {
        if (isStarting)
            return;
        isStarting = true;
        WindowManager.KillAllWindows();
        FastPassButton.SetFastPass(this);
        StartInterfaceManager.Cover();
        AdsManager.OnGameStart(this);
        AdsManager.OnGameStartButtonPressed(this, () => Run(LoadGameScene()));
    }

    static IEnumerator<Wait> LoadGameScene()
    {
        yield return Wait.EndOfFrame;
        Host.Current.Scenes.Load(GameScene);
    }

    /// <summary>Leaves the match for the menu.</summary>
    public static void LoadStartScene()
    {
        MatchInterface.Existing?.ShowFaceplate(true);
        Kill();
        BaseRotationHandler.LoadStartScene(Options.GameOptions.prefersPortraitOrientation);
    }
}
