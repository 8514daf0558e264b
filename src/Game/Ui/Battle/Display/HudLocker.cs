namespace Quarvel.Corvane.Interface;

/// <summary>Whether the display keeps the enemy's fleet while the enemy shoots. The player's choice stays.</summary>
public static class HudLocker
{
    const string Key = "hudLock";

    public static bool IsLocked { get => PlayerPrefsWrapper.GetBool(Key); set => PlayerPrefsWrapper.SetBool(Key, value); }
}
