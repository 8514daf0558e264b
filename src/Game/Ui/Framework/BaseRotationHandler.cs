namespace Quarvel.Corvane.Interface;

/// <summary>Which of its two layouts the game shows. The window's shape decides, and a preference turns the window.</summary>
public static class BaseRotationHandler
{
    public const string StartScene = "StartScene";
    const string CheckedKey = "orientChckd";

    static bool hasBegun;

    public static bool IsLandscape => Host.Current.Screen.IsLandscape;

    /// <summary>Whether the first start has taken the window's shape for the player's preference.</summary>
    public static bool OrientationChecked => PlayerPrefsWrapper.GetBool(CheckedKey);

    /// <summary>For the beginning of a run: the first one takes the window as it is, later ones turn it as the player wants it, unless it stands as
    /// he left it. A restart of the game within its window leaves that alone.</summary>
    public static void HandleFirstOrientation()
    {
        if (hasBegun)
            return;
        hasBegun = true;
        if (OrientationChecked)
        {
            if (!Host.Current.Platform.HasWindowReturned)
                SetPreferredOrientation(
                    Options.GameOptions.PrefersPortraitOrientation ? PreferredScreenOrientation.Portrait : PreferredScreenOrientation.Landscape);
            return;
        }
        Options.GameOptions.PrefersPortraitOrientation = !IsLandscape;
        Options.Save();
        PlayerPrefsWrapper.SetBool(CheckedKey, true);
    }

    public static void SetPreferredOrientation(PreferredScreenOrientation orientation)
    {
        if (orientation != PreferredScreenOrientation.Auto)
            Host.Current.Platform.TurnWindow(isHigh: orientation == PreferredScreenOrientation.Portrait);
    }

    public static void LoadStartScene(bool prefersPortrait) => Host.Current.Scenes.Load(StartScene);
}
