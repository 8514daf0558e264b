namespace Quarvel.Corvane;

/// <summary>
/// Knockout tournaments as the server allows them, and the way to it: screens call these operations and show <see cref="EliminationMatchData"/>.
/// The calls stand in <c>EliminationMatchSettings.Calls.cs</c>, the way into a game in <c>.Games.cs</c>, and in <c>.News.cs</c> what the server
/// tells by itself. What its players say to each other stands in <c>Chat/EliminationMatchTalk.cs</c>, what the results show in
/// <c>Ui/Battle/Results/EliminationMatchResults.cs</c>.
/// </summary>
public static partial class EliminationMatchSettings
{
    /// <summary>The lowest version whose invitations fit, as a number.</summary>
    public const int MinAppVersion = 21953;

    /// <summary>So long the two of a game wait for each other.</summary>
    public const float EliminationConnectTimeoutSeconds = 22;

    const string MatchmakingKey = "StoredPublicElimMatchmakingId";

    public static bool IsEnabled { get; private set; }

    /// <summary>After so long a player who is away can be sent away, and the second time after the other.</summary>
    public static int PlayerInactivitySeconds { get; private set; } = 60;
    public static int PlayerInactivitySecondsPostCountdown { get; private set; } = 30;
    public static bool PublicMatchmakingPlayersAreInvisible { get; private set; }
    public static bool DisablePublicMatches { get; private set; }

    /// <summary>For which public tournament this device waits, also when the game was closed meanwhile.</summary>
    public static string? StoredMatchmakingId
    {
        get => PlayerPrefsWrapper.HasKey(MatchmakingKey) ? PlayerPrefsWrapper.GetString(MatchmakingKey) : null;
        set
        {
            if (value is null)
                PlayerPrefsWrapper.DeleteKey(MatchmakingKey);
            else
                PlayerPrefsWrapper.SetString(MatchmakingKey, value);
        }
    }

    public static bool HasStoredMatchmakingId => !string.IsNullOrEmpty(StoredMatchmakingId);

    /// <summary>The menu leads back to the bracket once.</summary>
    public static bool ShowCurrentGameOnStartScene { get; set; }

    public static string? LobbyChannelId => LobbyChannelName is null ? null : ChannelName.Of(LobbyChannelName);

    /// <summary>Where players look for others who would join a public tournament.</summary>
    public static string? LobbyChannelInfoId => LobbyChannelId is null ? null : LobbyChannelId + ChannelName.InfoEnding;
    public static bool PromotionButtonEnabled => RemoteConfigManager.EliminationMatchPromotionButtonLockDelay >= 0;
    static string? LobbyChannelName { get; set; }

    /// <summary>Says what is new about tournaments, and asks for an opinion.</summary>
    public static void ShowBetaInformationWindow() => TextWindow.ShowWindow(
        Texts.Of("FAQ/Tournament (beta)"), Texts.Of("FAQ/betaEliminationMatchInfo"),
        [new(Texts.Of("Send Feedback"), static () => EmailSignature.WriteToMakers("Brinewake Elimination Match Feedback"))],
        priority: WindowPriority.Alert);

    /// <summary>Takes what the server sets for all; a missing value changes nothing.</summary>
    public static void OnProcessConstants(Record constants)
    {
        if (constants.GetValueOrDefault("EliminationMatchSettings") is Record told)
        {
            var settings = new RecordReader(told);
            IsEnabled = settings.Bool("BetaEnabled", IsEnabled);
            PlayerInactivitySeconds = settings.Int("PlayerInactivitySeconds", PlayerInactivitySeconds);
            PlayerInactivitySecondsPostCountdown = settings.Int("PlayerInactivitySecondsPostCountdown", PlayerInactivitySecondsPostCountdown);
            PublicMatchmakingPlayersAreInvisible =
                settings.Bool("PublicMatchmakingPlayersAreInvisible", PublicMatchmakingPlayersAreInvisible);
            DisablePublicMatches = settings.Bool("DisablePublicMatches", DisablePublicMatches);
        }
        if (IsEnabled && constants.GetValueOrDefault("ChatChannels") is Record channels)
            LobbyChannelName = new RecordReader(channels).Text("lobbyElimination");
    }
}
