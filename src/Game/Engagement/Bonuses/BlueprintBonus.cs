namespace Quarvel.Corvane;

/// <summary>For an hour after a video, each find holds more plans. A screen shows what stands here, and calls <see cref="Init"/> first.</summary>
public static class BlueprintBonus
{
    /// <summary>Videos a day.</summary>
    public const int DailyLimit = 5;
    const string EndKey = "tBpBns";
    const string RefreshKey = "tBplrfrsh";
    const string VideosKey = "rmvBpBns";
    const float SecondsUntilThanks = 1;
    static readonly TimeSpan length = TimeSpan.FromHours(1);

    /// <summary>The plans that each find holds more.</summary>
    public static int Bonus { get; set; } = 10;

    /// <summary>In ticks of the player's own clock; 0 for none.</summary>
    public static long EndTime { get => PlayerPrefsWrapper.GetLong(EndKey); private set => PlayerPrefsWrapper.SetLong(EndKey, value); }
    public static DateTime LastRefresh => new(PlayerPrefsWrapper.GetLong(RefreshKey));
    public static int RemainingVideos { get => PlayerPrefsWrapper.GetInt(VideosKey); private set => PlayerPrefsWrapper.SetInt(VideosKey, value); }

    public static bool DailyLimitReached => RemainingVideos < 1;
    public static bool IsBonusActive => Now.Ticks < EndTime;
    public static TimeSpan RemainingTime => IsBonusActive ? new(EndTime - Now.Ticks) : TimeSpan.Zero;

    public static string Description => Texts.Of(
        "Social/rewVidBlueprints_desc_active", ("bps", new RichText(ColorPalette.SecondColorTagged(UnitRecord.Text(Bonus)))));

    public static string DailyLimitText => DailyLimitReached
        ? Texts.Of("Social/Daily limit reached")
        : Texts.Of("Social/{cur} of {max} available", ("cur", RemainingVideos), ("max", DailyLimit));

    static DateTime Now => Host.Current.Clock.Now.DateTime;

    public static void Init()
    {
        CheckRefresh();
        if (!IsBonusActive)
            EndTime = 0;
    }

    /// <summary>With each day of the player's own calendar the videos are there again.</summary>
    public static void CheckRefresh()
    {
        if (Now.Date == LastRefresh.Date)
            return;
        PlayerPrefsWrapper.SetLong(RefreshKey, Now.Ticks);
        RemainingVideos = DailyLimit;
    }

    /// <summary>Begins the hour; one that runs begins anew.</summary>
    public static void SetBonus() => PlayerPrefsWrapper.SaveTogether(static () =>
    {
        RemainingVideos--;
        EndTime = (Now + length).Ticks;
    });

    /// <summary>For the next player, who has videos and an hour of his own.</summary>
    public static void Forget()
    {
        foreach (var key in new[] { EndKey, RefreshKey, VideosKey })
            PlayerPrefsWrapper.DeleteKey(key);
    }

    /// <param name="isInstantBonus">Whether the plans of the match that has just ended grow, too.</param>
    public static void WatchVideo(bool isInstantBonus = false, Action? completed = null) => AdsManager.Instance.ShowRewardedVideo(_ =>
    {
        SetBonus();
        if (isInstantBonus)
            BlueprintInstantBonus.RaiseEvent_BlueprintBonusInstantBonusReceived(Bonus);
        Tween.Timer(typeof(BlueprintBonus), SecondsUntilThanks, static () => ThanksWindow.ShowWindow());
        completed?.Invoke();
    }, AdsManager.ShowVideoFailed, gift: VideoGift.Blueprints(Bonus));
}
