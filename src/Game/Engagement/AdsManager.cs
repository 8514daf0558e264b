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
}
