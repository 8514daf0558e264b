using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>What the server tells all players, and what it is told beside the game.</summary>
public sealed partial class CloudBackendManager
{
    /// <summary>What the leaderboards show of the player beside his score, for each way to play.</summary>
    public Func<GameType, Record> DescribeForLeaderboard { get; init; } = static _ => [];

    /// <summary>The id of the last results of competitions that this device has stored.</summary>
    public Func<string?> FindStoredResults { get; init; } = static () => null;

    public override void GetGeneralParameters(Action onSuccess, Action<ErrorDetails> onError)
    {
        var request = new GetGeneralParameters(
            "googlePlay", DownloadSoundResourcesManager.AssetVersion, Constants.AppVersion, Describe(GameType.MultiPlayerQuickmatch),
            Describe(GameType.SinglePlayer), Describe(GameType.MultiPlayerBattleRatingMatch))
        {
            StoredResults = FindStoredResults(),
        };
        CallForTables(request, answer =>
        {
            Answers.GeneralParameters.Read(answer);
            onSuccess();
        }, onError);

        // A login asks before this device has the data of its player, and those of another say nothing of him.
        Record Describe(GameType mode) => KeptData.IsOfAnother(line.ProfileId) ? [] : DescribeForLeaderboard(mode);
    }

    public override void LogInfo<T>(T report)
    {
        if (RemoteConfigManager.DisableInfoLogging)
            return;
        line.Call(report, static answer =>
        {
            if (!answer.IsGood)
                Host.Current.Log.Warning($"LogInfo Error: {ErrorWindow.GetRawErrorMessage(BackendErrors.Of(answer))}");
        });
    }

    /// <summary>It reaches whoever has his game open; nobody hears of a failure.</summary>
    public override void SendChallengeInvitationPushNotification(string receiverId, string receiverLanguageCode, Action onBlocked) =>
        Call<SendPushNotificationChallenge, SendPushNotificationChallenge.Answer>(
            new(receiverId, receiverLanguageCode.ToLowerInvariant()), told =>
            {
                if (told.IsBlocked is not null)
                    onBlocked();
            }, static _ => { });

    public override void TrackCustomEvent(string customEvent, Record parameters) =>
        Host.Current.Log.Info($"[BAAS] DISABLED! TrackCustomEvent: {customEvent}");
}
