namespace Quarvel.Corvane.Ads;

/// <summary>Advertisements. There are none, so whatever waits for one goes on at once.</summary>
public static class AdsManager
{
    public static void OnGameStart(GameSetup setup) { }
    public static void OnGameStartButtonPressed(GameSetup setup, Action start) => start();
    public static void OnGameOver(FinalResultData results) { }
    public static void OnShowResultScreen(GameSetup setup, Action show) => show();
    public static void OnGameAborted() { }
    public static void OnGameDestroyed() { }
    public static void ShowSinglePlayerRematchInterstitial() { }

    // Waits for advertisements: the banner follows WindowManager's OnWindowAppears and OnWindowDisappears.
    /// <summary>Hides the banner once more; each hide is given back by <see cref="ResumeBannerIfShowingBefore"/>.</summary>
    public static void HideBannerIfShowing() { }
    public static void ResumeBannerIfShowingBefore() { }

    /// <summary>The next visit to the start scene begins without an advertisement.</summary>
    public static void DontShowNextInterstitial() { }
}
