namespace Quarvel.Corvane.Ads;

/// <summary>
/// Who has a place where players answer surveys for rewards derives from it, and says when the place opens and when it has closed.
/// </summary>
public class SurveyRewardManager
{
    public virtual bool IsSurveyAvailable => false;
    public virtual void ShowRewardCenter() { }

    protected static void OnReward(string quantity) => Constants.LogDebug($"OnReward: {quantity}");

    protected static void OnRewardCenterOpened()
    {
        Constants.LogDebug("OnRewardCenterOpened");
        AdsManager.OnSurveyModalOpened();
    }

    protected static void OnRewardCenterClosed()
    {
        Constants.LogDebug("OnRewardCenterClosed");
        AdsManager.Instance.OnSurveyModalClosed();
    }
}
