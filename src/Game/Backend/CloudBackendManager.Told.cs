/*
 * Fetches the general parameters, sends log entries and challenge invitations, and shows
 * challenges that arrive. The parameters are stored in the shared answers before success is
 * reported, while logging and invitations give their caller no result.
 */
namespace Quarvel.Corvane;

/// <summary>What the server tells all players, and what it is told beside the game.</summary>
public sealed partial class CloudBackendManager
{
    /// <summary>What the leaderboards show of the player beside his score, for each way to play.</summary>
    public Func<GameType, Record> DescribeForLeaderboard { get; init; } = static _ => [];

    public override void GetGeneralParameters(Action onSuccess, Action<ErrorDetails> onError)
    {
        // The last three arguments have the same type and are told apart by position alone:
        // quickmatch, single player, battle rating. Swapping them would compile and describe the
        // player wrongly.
        var request = new GetGeneralParameters(
            "googlePlay", DownloadSoundResourcesManager.AssetVersion, Constants.AppVersion, DescribeForLeaderboard(GameType.MultiPlayerQuickmatch),
            DescribeForLeaderboard(GameType.SinglePlayer), DescribeForLeaderboard(GameType.MultiPlayerBattleRatingMatch));
        Call(request, answer =>
        {
            Answers.GeneralParameters.Read(answer);
            onSuccess();
        }, onError);
    }

    public override void LogInfo(string type, string message, Record? data = null)
    {
        // With logging disabled the entry is dropped before a request is built.
        if (RemoteConfigManager.DisableInfoLogging)
            return;
        var request = new Record { ["message"] = message };
        // Without data the key is left out rather than sent as null.
        if (data is not null)
            request["data"] = data;
        // The type becomes part of the call's name: "boot" goes to "logging/boot".
        line.Call("logging/" + type, Json.Write(request), static answer =>
        {
            if (!answer.IsGood)
                Host.Current.Log.Warning($"LogInfo Error: {ErrorWindow.GetRawErrorMessage(BackendErrors.Of(answer))}");
        });
    }

    /// <summary>It reaches whoever has his game open; nobody hears of a failure.</summary>
    public override void SendChallengeInvitationPushNotification(string receiverId, string receiverLanguageCode) =>
        Call(
            "SendPushNotificationChallenge", new() { ["profileId"] = receiverId, ["languageCode"] = receiverLanguageCode.ToLowerInvariant() },
            static told =>
            {
                // A block is told in a good answer, not as an error, so the player sees this
                // window although failures stay silent.
                if (told.ContainsKey("isBlocked"))
                    ErrorWindow.ShowWindow(Texts.Of("System/rejection_blocked_by_user"));
            }, static _ => { });

    static void HearChallenge(Notice notice)
    {
        // The text is read as a challenge after the kind has matched; notices of other kinds are
        // ignored.
        if (notice.Kind == NoticeKind.Challenge)
            Notices.Show(Texts.Of("System/{name} challenges you", ("name", Forms.Read<Challenge>(notice.Text).Name)), Icon.Target, Look.Action);
    }

    /// <summary>
    /// Writes the event's name to the local log; the parameters are not used and nothing is sent.
    /// </summary>
    public override void TrackCustomEvent(string customEvent, Record parameters) =>
        Host.Current.Log.Info($"[BAAS] DISABLED! TrackCustomEvent: {customEvent}");
}
