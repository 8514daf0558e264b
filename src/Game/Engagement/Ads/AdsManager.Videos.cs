namespace Quarvel.Corvane.Ads;

/// <summary>Videos for a reward. Whoever asks for one hears exactly one of its endings.</summary>
public sealed partial class AdsManager
{
    /// <summary>Who asks the server to pay for a video tells by these for which.</summary>
    public const int RewardedVideoBoosterCode = 1;
    public const int RewardedVideoGoldDecorationListCode = 2;
    public const int RewardedVideoMoreDailyEventTicketsCode = 3;
    public const int RewardedVideoGetEventTicketsCode = 4;

    /// <summary>Whatever an advertiser tells, all videos are worth the same.</summary>
    const int Amount = 10;
    RewardedVideo? asked;

    /// <summary>Whether this player could be offered videos, if he liked. Most rewards need the server.</summary>
    public static bool HasRewardedVideos => AdMediationManager.HasRewardedVideos && BAASManager.IsAuthenticated;
    public static bool IsRewardedVideoAvailable => HasRewardedVideos && Options.GameOptions.EnableRewardedVideo;

    /// <summary>What the player watches a video for.</summary>
    public VideoGift? Gift => asked?.Gift;

    public static void ShowVideoFailed() => TextWindow.ShowWindow(
        Texts.Of("Social/rewVidBlueprints_videoFailed_hl"), Texts.Of("Social/rewVidBlueprints_videoFailed_desc"), priority: WindowPriority.Alert);

    public void ShowRewardedVideo(
        Action<int> videoFinished, Action videoFailed, Action? videoCancelled = null, string? placement = null, VideoGift? gift = null)
    {
        var video = new RewardedVideo(placement, videoFinished, videoFailed, videoCancelled ?? (static () => { })) { Gift = gift };
        if (asked is not null)
        {
            // The player watches one already.
            video.Cancelled();
            return;
        }
        if (RemoteConfigManager.EnableForceRestartOnRewardedVideoNoConnection && BAASManager.HasInternet && !BAASManager.IsAuthenticated)
        {
            ErrorWindow.ShowGameNeedsRestartWindow(false);
            video.Cancelled();
            return;
        }
        if (!IsRewardedVideoAvailable)
        {
            video.Failed();
            return;
        }
        asked = video;
        Manager!.ShowRewardedVideo(placement);
    }

    /// <summary>Another player signs in: what this one was watching would pay the other.</summary>
    public void CancelRewardedVideo()
    {
        Answer(static video => video.Cancelled());
        Manager?.StopRewardedVideo();
    }

    public void OnRewardedVideoFailedToLoad() => Answer(static video => video.Failed());

    /// <summary>The player has seen enough of it. He hears of the reward when it has closed.</summary>
    public static void OnRewardedVideoFinished()
    {
        Profile.Instance.Statistics.CountVideo();
        Profile.Instance.Statistics.Save();
    }

    public void OnRewardedVideoClosed(bool finished) => Answer(video =>
    {
        if (finished)
            video.Finished(Amount);
        else
            video.Cancelled();
    });

    void Answer(Action<RewardedVideo> tell)
    {
        var answered = asked;
        asked = null;
        if (answered is not null)
            tell(answered);
    }
}
