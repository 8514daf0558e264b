namespace Quarvel.Corvane;

/// <summary>Remembers that an online match was left unfinished, also when the process was killed.</summary>
public static class GameAborterChecker
{
    const string Key = "gameabortcheckerarmed";

    public static void Arm(string location)
    {
        Constants.LogDebug($"[GameAborterChecker] ARM: {location}");
        PlayerPrefsWrapper.SetBool(Key, true);
    }

    public static void Disarm(string location)
    {
        Constants.LogDebug($"[GameAborterChecker] DISARM: {location}");
        PlayerPrefsWrapper.DeleteKey(Key);
        PlayerPrefsWrapper.Save();
    }

    public static bool IsArmed() => PlayerPrefsWrapper.HasKey(Key);
}
