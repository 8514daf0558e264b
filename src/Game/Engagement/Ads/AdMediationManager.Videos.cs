namespace Quarvel.Corvane.Ads;

/// <summary>Videos for a reward. Each request ends in a video that closes, or in a failure.</summary>
public sealed partial class AdMediationManager
{
    /// <summary>So long the player waits for a video that has to come first.</summary>
    const float LongestLoad = 20;
    Routine? loadLimit;
    string? rewardedVideoPlacement;
    bool isRewarded;
    bool isLoading;

    /// <summary>Whether the player waits for the next one that is loaded.</summary>
    bool isWanted;

    public void ShowRewardedVideo(string? placement)
    {
        (rewardedVideoPlacement, isRewarded) = (placement, false);
        RestartHandler.IsArmed = false;
        if (IsCapped || currentShowingAdtype != FullscreenAdType.None)
            Fail();
        else if (rewardedAd!.IsReady)
            Cover(rewardedAd, FullscreenAdType.RewardedVideo, placement);
        else
        {
            isWanted = true;
            loadLimit = After(LongestLoad, Fail);
            ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
            RequestRewardedVideo();
        }
    }

    /// <summary>It ends without a reward, or never begins.</summary>
    internal void StopRewardedVideo()
    {
        if (EndWait())
            RestartHandler.ArmDelayed(ArmRestartAfter);
        if (currentShowingAdtype != FullscreenAdType.RewardedVideo)
            return;
        rewardedAd?.Hide();
        Uncover();
    }

    bool IsCapped => !string.IsNullOrEmpty(rewardedVideoPlacement) && rewardedAd!.IsCapped(rewardedVideoPlacement);

    void RequestRewardedVideo()
    {
        if (isLoading)
            return;
        isLoading = true;
        rewardedAd!.Load();
    }

    void OnRewardedVideo(AdNotice notice)
    {
        switch (notice)
        {
            case AdNotice.Loaded:
                isLoading = false;
                if (EndWait())
                    ShowLoaded();
                break;
            case AdNotice.LoadFailed:
                isLoading = false;
                if (isWanted)
                    Fail();
                break;
            case AdNotice.Displayed:
                RequestRewardedVideo();
                break;
            case AdNotice.DisplayFailed:
                Fail();
                break;
            case AdNotice.Rewarded when !isRewarded && currentShowingAdtype == FullscreenAdType.RewardedVideo:
                isRewarded = true;
                AttributionManager.OnRewardedVideoWatched(rewardedVideoPlacement ?? "");
                AdsManager.OnRewardedVideoFinished();
                break;
            case AdNotice.Closed:
                Uncover();
                adsManager.OnRewardedVideoClosed(isRewarded);
                break;
        }
    }

    void ShowLoaded()
    {
        if (rewardedAd!.IsReady && !IsCapped)
            Cover(rewardedAd, FullscreenAdType.RewardedVideo, rewardedVideoPlacement);
        else
            Fail();
    }

    void Fail()
    {
        EndWait();
        if (currentShowingAdtype == FullscreenAdType.None)
            RestartHandler.ArmDelayed(ArmRestartAfter);
        Uncover();
        adsManager.OnRewardedVideoFailedToLoad();
    }

    /// <summary>Answers whether the player has waited for a video.</summary>
    bool EndWait()
    {
        if (!isWanted)
            return false;
        isWanted = false;
        loadLimit?.Stop();
        ProgressIndicatorWindow.Close(instantly: true);
        return true;
    }
}
