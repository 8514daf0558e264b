namespace Quarvel.Corvane.Ads;

/// <summary>Questions of others that the player may answer. Nobody brings any.</summary>
public sealed partial class AdsManager
{
    const float ArmRestartAfter = 1;
    bool tempIsBannerShowing;
    Action? callbackOnSurveyFinished;

    public static bool IsSurveyAvailable => false;

    public void ShowSurvey(Action onSurveyFinished)
    {
        callbackOnSurveyFinished = onSurveyFinished;
        tempIsBannerShowing = IsBannerShowing;
        HideBanner();
        OnSurveyModalClosed();
    }

    /// <summary>Who answers them may be away for long.</summary>
    public static void OnSurveyModalOpened() => RestartHandler.IsArmed = false;

    public void OnSurveyModalClosed()
    {
        if (tempIsBannerShowing)
            ShowBanner();
        var finished = callbackOnSurveyFinished;
        callbackOnSurveyFinished = null;
        finished?.Invoke();
        RestartHandler.ArmDelayed(ArmRestartAfter);
    }
}
