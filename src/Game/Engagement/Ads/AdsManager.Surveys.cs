namespace Quarvel.Corvane.Ads;

/// <summary>Questions of others that the player may answer.</summary>
public sealed partial class AdsManager
{
    const float ArmRestartAfter = 1;
    bool tempIsBannerShowing;
    Action? callbackOnSurveyFinished;

    /// <summary>Who brings surveys; none without any.</summary>
    public static SurveyOfferManager? SurveyOffers { get; set; }
    public static SurveyRewardManager? SurveyRewards { get; set; }

    public static bool IsSurveyAvailable =>
        !string.IsNullOrEmpty(Profile.UniqueId) && (SurveyRewards?.IsSurveyAvailable ?? SurveyOffers?.IsSurveyAvailable) == true;

    public void ShowSurvey(Action onSurveyFinished)
    {
        callbackOnSurveyFinished = onSurveyFinished;
        tempIsBannerShowing = IsBannerShowing;
        HideBanner();
        if (SurveyRewards is { } rewards)
            rewards.ShowRewardCenter();
        else if (SurveyOffers is { IsSurveyAvailable: true } offers)
            offers.ShowSurvey();
        else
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
