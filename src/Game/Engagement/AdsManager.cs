namespace Quarvel.Corvane.Ads;

/// <summary>Advertisements. There are none, so whatever waits for one goes on at once.</summary>
public static class AdsManager
{
    // Waits for advertisements: they put themselves here.
    /// <summary>Shows a video; none as long as nobody has any.</summary>
    public static Action<RewardedVideo>? ShowVideo { get; set; }

    public static bool IsRewardedVideoAvailable => ShowVideo is not null && Options.GameOptions.EnableRewardedVideo;

    public static void ShowRewardedVideo(
        Action<int> videoFinished, Action videoFailed, Action? videoCancelled = null, string? placement = null)
    {
        if (IsRewardedVideoAvailable)
            ShowVideo!(new RewardedVideo(placement, videoFinished, videoFailed, videoCancelled ?? (static () => { })));
        else
            videoFailed();
    }

    public static void ShowVideoFailed() => TextWindow.ShowWindow(
        Texts.Of("Social/rewVidBlueprints_videoFailed_hl"), Texts.Of("Social/rewVidBlueprints_videoFailed_desc"), priority: WindowPriority.Alert);

    /// <summary>A video on the results screen, whose reward is known before.</summary>
    internal static void ShowVideoOfResults(string kind, string placement, Action reward, Action<bool> ended) =>
        ShowVideoOf("ResultScreen", kind, placement, reward, ended);

    /// <summary>A video on a screen, whose reward is known before.</summary>
    internal static void ShowVideoOf(string location, string kind, string placement, Action reward, Action<bool>? ended = null) =>
        ShowVideoFor(location, kind, placement, told =>
        {
            reward();
            told(true);
        }, ended);

    /// <summary>A video that brings something. If it does not, the player hears why.</summary>
    /// <param name="kind">What it brings, as analytics call it.</param>
    /// <param name="claim">Fetches the reward, and says whether it has come.</param>
    /// <param name="ended">Hears the same at the end, also of a video that was not watched.</param>
    internal static void ShowVideoFor(string location, string kind, string? placement, Action<Action<bool>> claim, Action<bool>? ended = null)
    {
        Tracker.Instance.OnRewardedVideoShow(kind, location);
        ShowRewardedVideo(
            _ => claim(hasCome =>
            {
                if (hasCome)
                    Tracker.Instance.OnRewardedVideoFinished(kind, location);
                ended?.Invoke(hasCome);
            }),
            () =>
            {
                ShowVideoFailed();
                Tracker.Instance.OnRewardedVideoFailed(kind, location);
                ended?.Invoke(false);
            },
            () => ended?.Invoke(false), placement);
    }

    /// <summary>The player has changed his mind about what they may know of him.</summary>
    public static void OnLateConsentGranted() { }
    public static void OnLateConsentRevoked() { }

    public static void OnGameStart(GameSetup setup) { }
    public static void OnGameStartButtonPressed(GameSetup setup, Action start) => start();
    public static void OnGameOver(FinalResultData results) { }
    public static void OnShowResultScreen(GameSetup setup, Action show) => show();
    public static void OnGameAborted() { }
    public static void OnGameDestroyed() { }
    public static void ShowSinglePlayerRematchInterstitial() { }

    /// <summary>Between friends; strangers see none.</summary>
    public static void ShowMultiPlayerRematchInterstitial() { }

    // Waits for advertisements: the banner follows WindowManager's OnWindowAppears and OnWindowDisappears.
    /// <summary>Hides the banner once more; each hide is given back by <see cref="ResumeBannerIfShowingBefore"/>.</summary>
    public static void HideBannerIfShowing() { }
    public static void ResumeBannerIfShowingBefore() { }

    /// <summary>The next visit to the start scene begins without an advertisement.</summary>
    public static void DontShowNextInterstitial() { }
}
