namespace Quarvel.Corvane.UserEvents;

/// <summary>Would ask a player without an address to attach one. It always gives way, so nobody is held up on his way into the menu.</summary>
public static class UserEventRegistrationInterstitial
{
    const string CountKey = "ue_nregisiCnt";

    public static int NextShow { get; set; } = 20;
    public static int IterationCount { get => PlayerPrefsWrapper.GetInt(CountKey); set => PlayerPrefsWrapper.SetInt(CountKey, value); }

    public static bool IsShowInterstitial => BAASManager.Existing is { Account.Identities.Count: 0 } && IterationCount >= NextShow;

    public static bool HandleEvent() => false;
}
