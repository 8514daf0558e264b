namespace Quarvel.Corvane.Interface;

/// <summary>Chooses the layout that fits the window.</summary>
public static class BaseRotationHandler
{
    public const string StartScene = "StartScene";

    public static bool IsLandscape => Host.Current.Screen.IsLandscape;

    public static void SetPreferredOrientation(PreferredScreenOrientation orientation) { }
    public static void LoadStartScene(bool prefersPortrait) => Host.Current.Scenes.Load(StartScene);
}
