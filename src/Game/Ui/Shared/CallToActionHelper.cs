namespace Quarvel.Corvane;

/// <summary>
/// Invites the player to another way to play. The invitation promises a reward for the first such match, so it counts from when it was
/// shown, however that match begins.
/// </summary>
public static class CallToActionHelper
{
    const string StartedKey = "CTA_Started";
    const string SourceKey = "CTA_SourceGameType";
    const string PromisedKey = "CTA_Promised_";
    const string CompletedKey = "CTA_Completed_";

    /// <summary>By which match each is fulfilled, and what it brings, in the order in which rewards are claimed.</summary>
    static (CallToActionType Type, GameType[] Matches, string Currency, int Amount)[] invitations =
    [
        (CallToActionType.TryBattleRatedMatch, [GameType.MultiPlayerBattleRatingMatch], CurrencyId.EventCoins, 50),
        (CallToActionType.TryQuickMatch, [GameType.MultiPlayerQuickmatch], CurrencyId.Gold, 75),
        (CallToActionType.TryPlayWithFriends,
            [GameType.MultiPlayerPlayWithFriends, GameType.MultiPlayerPlayWithFriendsEliminationMatch], CurrencyId.Gold, 75),
    ];

    public static void Watch() => Observer.On_GameOver_ResultsProceeded += static _ => CheckCTACompletion(GameSetup.Instance.GameType);

    public static CallToActionType GetCallToAction(GameType sourceGameType)
    {
        var statistics = Profile.Instance.CombinedStatistics.Statistics;
        if (sourceGameType is not (GameType.SinglePlayer or GameType.MultiPlayerQuickmatch or { IsBetweenFriends: true }))
            return CallToActionType.None;
        if (IsBattleRatedCTAEligible(statistics))
            return CallToActionType.TryBattleRatedMatch;
        return sourceGameType switch
        {
            GameType.SinglePlayer when statistics.QuickMatch.TotalGames == 0 => CallToActionType.TryQuickMatch,
            GameType.MultiPlayerQuickmatch
                when statistics.PlayWithFriends.Total.TotalGames == 0 && Profile.GetRank() >= EnterLobbyCover.UnlockChatRank =>
                CallToActionType.TryPlayWithFriends,
            _ => CallToActionType.None,
        };
    }

    public static bool IsBattleRatedCTAEligible(Statistics stats) =>
        stats.BattleRatedMatch.TotalGames == 0 && BattleRatingMatchSettings.IsActive && BattleRatingMatchSettings.RankRequirementIsFulfilled;

    public static bool HasPendingReward(CallToActionType type) => PlayerPrefsWrapper.GetInt(CompletedKey + type) == 1;
    public static CallToActionType GetPendingRewardType() =>
        Array.Find(invitations, static invitation => HasPendingReward(invitation.Type)).Type;
    public static int GetRewardAmount(CallToActionType type) => Find(type).Amount;
    public static string GetRewardCurrencyName(CallToActionType type) => Find(type).Currency ?? "";

    public static CallToActionType GetStartedCTA() => Read(StartedKey, CallToActionType.None);
    public static GameType GetCTASourceGameType(GameType fallback) => Read(SourceKey, fallback);

    public static void MarkCTAShown(CallToActionType type) => PlayerPrefsWrapper.SetInt(PromisedKey + type, 1);

    public static void MarkCTAStarted(CallToActionType type, GameType sourceGameType) => PlayerPrefsWrapper.SaveTogether(() =>
    {
        PlayerPrefsWrapper.SetString(StartedKey, type.ToString());
        PlayerPrefsWrapper.SetString(SourceKey, sourceGameType.ToString());
    });

    public static void CheckCTACompletion(GameType gameType)
    {
        var started = GetStartedCTA();
        foreach (var (type, matches, _, _) in invitations)
        {
            if (matches.Contains(gameType) && (type == started || PlayerPrefsWrapper.GetInt(PromisedKey + type) == 1))
                PlayerPrefsWrapper.SetInt(CompletedKey + type, 1);
        }
    }

    public static void ClearCTAState(CallToActionType type) => PlayerPrefsWrapper.SaveTogether(() =>
    {
        foreach (var key in new[] { CompletedKey + type, PromisedKey + type, StartedKey, SourceKey })
            PlayerPrefsWrapper.DeleteKey(key);
    });

    /// <summary>By which name reports know the way to play that the player comes from.</summary>
    public static string GetSourceModeTrackingId(GameType gameType) => gameType switch
    {
        GameType.SinglePlayer => "SP",
        GameType.MultiPlayerQuickmatch => "QM",
        { IsBetweenFriends: true } => "PWF",
        GameType.MultiPlayerBattleRatingMatch => "BR",
        _ => "UNKNOWN",
    };

    public static string GetTargetModeTrackingId(CallToActionType type) =>
        Find(type).Matches is [var match, ..] ? GetSourceModeTrackingId(match) : GetSourceModeTrackingId(GameType.None);

    /// <summary>For the next player of this device.</summary>
    public static void Forget() => Array.ForEach(invitations, static invitation => ClearCTAState(invitation.Type));

    /// <summary>Takes the server's rewards; what it leaves out stays.</summary>
    public static void OnProcessConstants(Record told) => invitations = Array.ConvertAll(invitations, invitation =>
    {
        var reward = new RecordReader(told).Part(invitation.Type.ToString());
        return invitation with
        {
            Currency = reward.Text("currency", invitation.Currency)!,
            Amount = reward.Int("amount", invitation.Amount),
        };
    });

    static (CallToActionType Type, GameType[] Matches, string Currency, int Amount) Find(CallToActionType type) =>
        Array.Find(invitations, invitation => invitation.Type == type);

    static T Read<T>(string key, T fallback) where T : struct, Enum =>
        Enum.TryParse<T>(PlayerPrefsWrapper.GetString(key), out var stored) && Enum.IsDefined(stored) ? stored : fallback;
}
