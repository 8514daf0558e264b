namespace Quarvel.Corvane.UserEvents;

/// <summary>Once in a while the way into the menu leads by an invitation to share the game.</summary>
public static class UserEventShareInterstitial
{
    const string CountKey = "ue_nsiCnt";

    /// <summary>So many visits pass between two of them; the server sets it.</summary>
    public static int NextNativeShow { get; set; } = 5;

    /// <summary>Shows it; whoever has nothing to send with leaves it out.</summary>
    public static Func<bool>? Show { get; set; }

    public static int IterationCount { get => PlayerPrefsWrapper.GetInt(CountKey); set => PlayerPrefsWrapper.SetInt(CountKey, value); }
    public static bool IsShowInterstitial => IterationCount >= NextNativeShow;

    /// <summary>Whether it takes the place of what else would have come now.</summary>
    public static bool HandleEvent()
    {
        if (!IsShowInterstitial)
        {
            IterationCount++;
            return false;
        }
        if (Show?.Invoke() is not true)
            return false;
        IterationCount = 0;
        return true;
    }
}
