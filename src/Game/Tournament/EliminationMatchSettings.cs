namespace Quarvel.Corvane;

/// <summary>
/// Knockout tournaments as the server allows them, and the way to it: screens call these operations and show <see cref="EliminationMatchData"/>.
/// What its players say to each other stands in <c>Chat/EliminationMatchTalk.cs</c>, what the results show in
/// <c>Ui/Battle/Results/EliminationMatchResults.cs</c>.
/// </summary>
public static class EliminationMatchSettings
{
    /// <summary>The lowest version whose invitations fit, as a number.</summary>
    public const int MinAppVersion = 21953;

    /// <summary>So long the two of a game wait for each other.</summary>
    public const float EliminationConnectTimeoutSeconds = 22;

    const string MatchmakingKey = "StoredPublicElimMatchmakingId";

    /// <summary>Somebody says that a tournament has changed: its id, and its owner's.</summary>
    public static event Action<string?, string?>? OnUpdatedMatchStateInfo;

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

    /// <summary>The server's word that the tournament on this device is over.</summary>
    // Waits for tournaments
    public static void OnProcessAttributes(Record attributes) { }

    /// <summary>The tournament in which the server knows a game for this player.</summary>
    // Waits for tournaments
    public static void OnProcessOpenMatchResponse(SubscribeToEliminationMatchChannels.OpenTournament? open) { }

    /// <summary>What the report of any match has brought.</summary>
    // Waits for tournaments
    public static void OnProcessFinishedGameResponse(Record response) { }

    /// <summary>The permanent ones first.</summary>
    // Waits for tournaments
    public static void GetPublicEliminationMatches(Action<List<PublicEliminationMatchSetupData>> onComplete, Action onError) => onError();

    /// <param name="onAdded">He waits now, with these.</param>
    /// <param name="onCreated">The tournament has begun, and is the current one.</param>
    // Waits for tournaments
    public static void ParticipateInPublicEliminationMatchmaking(
        PublicEliminationMatchSetupData setupData, Action<PublicEliminationMatchSetupData?, List<HumanPlayerData>> onAdded, Action onCreated,
        Action onError) =>
        onError();

    // Waits for tournaments
    public static void CancelParticipationInPublicEliminationMatch(
        PublicEliminationMatchSetupData setupData, Action<PublicEliminationMatchSetupData, List<HumanPlayerData>> onComplete, Action onError) =>
        onError();

    /// <param name="onComplete">With the tournament's channel and what was said there; with none when it could not be made.</param>
    // Waits for tournaments
    public static void CreateAsyncMatchFromEliminationMatch(EliminationMatchData matchData, Action<string?, ChannelHistory?> onComplete) =>
        onComplete(null, null);

    /// <param name="onError">Whether the tournament is gone, by the server's word.</param>
    // Waits for tournaments
    public static void ReadEliminationMatch(
        string? ownerId, string matchId, Action<EliminationMatchData, string, ChannelHistory> onComplete, Action<bool> onError) =>
        onError(false);

    // Waits for tournaments
    public static void KickPlayer(string playerId, Action<EliminationMatchData> onComplete, Action onError) => onError();

    // Waits for tournaments
    public static void AbandonMatch(Action<EliminationMatchData> onComplete, Action onError) => onError();

    /// <summary>The first player of a game opens its room.</summary>
    // Waits for tournaments
    public static void CreateCustomEliminationMatch(EliminationMatchRoundAndGame game) { }

    /// <summary>The second one follows.</summary>
    // Waits for tournaments
    public static void ConnectToCustomEliminationMatch(EliminationMatchRoundAndGame game) { }

    /// <summary>Counts the tournament once it is over for this player.</summary>
    // Waits for tournaments
    public static void SetStatisticsOnLeaveGame() { }

    /// <summary>Whoever closed the game while he waited for a public tournament waits no longer.</summary>
    // Waits for tournaments
    public static void HandlePublicEliminationMatchmakingStillActiveCheck() { }

    // Waits for tournaments
    public static void ShowBetaInformationWindow() { }

    public static void RaiseEvent_UpdatedMatchStateInfo(string? matchId, string? ownerId) => OnUpdatedMatchStateInfo?.Invoke(matchId, ownerId);
}
