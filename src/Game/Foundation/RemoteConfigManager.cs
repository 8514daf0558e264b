using System.Reflection;

namespace Quarvel.Corvane;

/// <summary>
/// Settings that the remote configuration may change while the game runs. Read them where you need them, never copy them.
/// A field's name is its key; what the service does not deliver keeps its default, and without a service all do.
/// </summary>
public static class RemoteConfigManager
{
    const string Edition = "Platform=Android";
    const double FetchTimeoutInSeconds = 10;

    /// <summary>Raised when the service's values are there.</summary>
    public static event Action? Applied;

    /// <summary>How long each attempt to reach the server waits for an answer; none leaves it to the connection.</summary>
    public static IReadOnlyList<int>? PacketTimeouts { get; private set; }

    public static bool DisableInfoLogging;
    public static bool DisableAdRevenueTracking;
    public static bool PlaceUnitAlwaysKeepInBounds;
    public static bool HideStartTutorialWindow;
    public static bool TutorialIsSkippable;
    public static int WonGamesUntilEasyAiStopsLosing = 5;
    public static bool FixInvalidUnitsForFleetSetupType = true;
    public static bool EnableChatManagerAtStart = true;
    public static bool EnableForceRestartOnMissingAuth = true;
    public static bool EnableForceRestartOnRewardedVideoNoConnection = true;
    public static int FirstInterstitialShowAfterGamesPlayed = 3;
    public static int MinSecondsPlayedUntilNextInterstitial = 45;
    public static int StartSceneInterstitialInterval = 1;
    public static bool GlobalChatDisabled;
    public static int MaxBlackListIdsInChatMessage = 24;
    public static int OpponentMatchDataUploadInterval = 1;
    public static int UseDefeatCalculationVersion = 2;
    public static int AlternativeNameHashLength = 4;
    public static bool DisableHideFleetSetupOption;
    public static bool RankedChatDisabled;
    public static int MaxAllowedQuickMatchRematches = 2;
    public static int MaxFriendSearchEntries = 10;
    public static int MinMobileServicesAndroidAPI = 19;
    public static int MinLocalNotificationsAndroidAPI = 22;
    public static int ClientTimeoutFactor = 200;
    public static bool VerifyFleetSetupDuringGame = true;
    public static bool HideBannersWhenWindowAppears;
    public static bool HideStatsOnPlateForQuickMatch = true;
    public static int LocalNotificationDailyBattlesReminder = 18;
    public static bool DailyBattlesEnabled = true;
    public static bool HideStatsOnPlateForBattleRatedMatch = true;
    public static int RestartTimeoutInSeconds = 370;
    public static bool SendReplayWhenFirstTurnWin = true;
    public static bool DisableShowAlertSameFleetSetupWindow;
    public static int BattleRatingMatchRequiredRank = 6;
    public static bool DestroyBannerOnLowMemory = true;
    public static bool DisableHeartbeatCheckOnQuickMatchStart;
    public static bool RadioSilenceObfuscateStats;
    public static bool RadioSilenceObfuscateDecorations = true;
    public static bool DisableFleetSetupGridRandomizer;
    public static int EnterBackgroundTreshold = 3;
    public static int CaptureImpressionDataFromIntVersion;
    public static bool TurnAroundBasedOnHitPoints = true;
    public static int EliminationMatchPromotionButtonLockDelay = 30;
    public static int BattleRatedMatchSeasonTitleOffset = -14;
    public static bool ShowMoreGamesInNewsWindow = true;
    public static bool OverrideBroadConsent;
    public static float RoomServiceBadPing = 600;
    public static bool DisableTryOtherGameModesView;
    public static bool ShowBringInYourFriends = true;

    public const bool PWFFirstTimeInstructions = true;
    public const int MaxOfflineScores = 100;

    // Nobody reads these, so changing them changes nothing.
    public static bool UnzipFilesThreaded = true;
    public static int TranslatorVersion = 2;
    public static bool UserReportIncludesScreenshot;
    public static bool ShowCustomPortraitInterstitial = true;
    public static int MaxReportedChatEntries = 20;
    public static bool RunOnMainThreadAdsInitialization;
    public const bool EmblemShowWinLossTotal = false;
    public const int RoomServiceNetworkingMTU = 1200;
    public const bool SendWaitingPanelTimeoutException = false;
    public const bool UseBackendCompression = false;
    public const bool VerifyOccupationDuringGame = false;

    /// <summary>Whether players choose for each quick match if it counts for the week. No service decides that.</summary>
    public static bool EnableRankedQMGameToggle { get; set; }

    /// <summary>Asks the service for the settings, once at the start. Without a service or an answer the defaults hold.</summary>
    public static void Fetch()
    {
        if (Constants.RemoteConfigURL.Length == 0)
            return;
        WebRequest.GetText($"{Constants.RemoteConfigURL}?{Edition}", static text =>
        {
            if (text is null)
                return;
            if (Json.TryReadRecord(text, out var values))
                ApplyRemoteSettings(ConfigOrigin.Remote, values);
            else
                Host.Current.Log.Warning("[RemoteConfigManager] FetchConfigsAsync Error: the answer is no record.");
        }, FetchTimeoutInSeconds);
    }

    /// <summary>Takes over what the service fetched during this run. Answers of an earlier run change nothing.</summary>
    public static void ApplyRemoteSettings(ConfigOrigin origin, Record values)
    {
        if (origin != ConfigOrigin.Remote)
        {
            Host.Current.Log.Info(
                $"No settings loaded this session; using {(origin == ConfigOrigin.Cached ? "cached values from a previous session" : "default values")}.");
            return;
        }
        Host.Current.Log.Info("New settings loaded this session; update values accordingly.");
        foreach (var field in typeof(RemoteConfigManager).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            if (!field.IsLiteral)
                Take(values, field.Name, field.FieldType, read => field.SetValue(null, read));
        }
        Applied?.Invoke();
        Take(values, "RoomServiceBackgroundTimeout", typeof(float), static read => Constants.BackgroundTimeout = (float)read);
        Take(values, "SyncTimeout", typeof(int), static read => Constants.SyncTimeout = (int)read);
        Take(values, "RoomServiceBackgroundTimeoutWhileAds", typeof(float), static read => Constants.BackgroundTimeoutWhileAds = (float)read);
        if (Json.TryReadRecord(QVHelper.SafeStringCast(values.GetValueOrDefault("BackendTimeouts")), out var backend))
            TakeTimeouts(backend);
    }

    static void TakeTimeouts(Record backend)
    {
        if (backend.GetValueOrDefault("timeouts") is not List<object?> timeouts)
            return;
        try
        {
            PacketTimeouts = timeouts.ConvertAll(static value => QVHelper.SafeIntCast(value));
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            Host.Current.Log.Warning($"The server's time limits are not readable: {exception.Message}");
        }
    }

    static void Take(Record values, string key, Type type, Action<object> store)
    {
        if (!values.TryGetValue(key, out var value))
            return;
        try
        {
            if (type == typeof(bool))
                store(QVHelper.SafeBoolCast(value));
            else if (type == typeof(float))
                store(QVHelper.SafeFloatCast(value));
            else
                store(QVHelper.SafeIntCast(value));
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            Host.Current.Log.Warning($"The remote setting {key} is not readable; its value stays.");
        }
    }
}
