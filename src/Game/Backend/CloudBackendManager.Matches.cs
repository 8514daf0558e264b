using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>Tells the server of the player's matches, one call after the other.</summary>
public sealed partial class CloudBackendManager
{
    readonly Dictionary<string, (Action OnSuccess, Action<ErrorDetails> OnError)> awaited = [];
    MatchCall? reporting;

    /// <summary>Who asks again for the same match hears when it has arrived, and nothing is sent twice.</summary>
    public override void ReportMatch(MatchCall call, Action onSuccess, Action<ErrorDetails> onError)
    {
        if (!MatchCalls.Has(call))
        {
            onSuccess();
            return;
        }
        if (!IsConnected || call.Account != Account.BaasId)
        {
            onError(BackendErrors.Localized("Server appears to be offline"));
            return;
        }
        awaited[call.Id] = (onSuccess, onError);
        ReportMatches();
    }

    public override void ReportMatches()
    {
        if (reporting is not null || !IsConnected || MatchCalls.FindNext(Account.BaasId) is not { } call)
            return;
        reporting = call;
        // By the next frame its id is on the disk.
        After(0, () => line.Call(call.Script, Json.Write(call.Request), answer =>
        {
            reporting = null;
            Take(answer, static told => told, told => Apply(call, told), error => Fail(call, error));
        }, call.Id));
    }

    /// <summary>What was found while the server was out of reach need not wait for the next match.</summary>
    void ReportFinds()
    {
        if (IsConnected && FoundBlueprints.Count > 0 && MatchCalls.FindNext(KeptData.Owner) is null)
            MatchCalls.Add("ReportFinds", []);
    }

    public override RoomSeat? TakeSeat() => new(line);
    public override IServerLine Line => line;

    public override void OpponentDisconnectedBeforeGameStart(Record match, Action onSuccess, Action<ErrorDetails> onError) =>
        AfterReports(() => line.Call("OpponentDisconnectedBeforeGameStart", Json.Write(match), answer => Take(answer, static told => told, told =>
        {
            told.Read("currency", balances => Answers.Currencies.ReadInner(balances, "balance"));
            onSuccess();
        }, onError)), onError);

    public override void GetBattleRatedMatchHistory(Action<List<Record>> onSuccess, Action<ErrorDetails> onError) =>
        LoadSingletonEntity("BattleRatedGamesHistory", entity =>
        {
            if (entity.ContainsKey("history"))
                onSuccess(new RecordReader(entity).List("history").ConvertAll(Json.AsRecord));
            else
                onError(BackendErrors.Raw("There's no data entry!"));
        }, onError);

    public override void SubmitOfflineScores(Record scores, Action<bool> onResult) =>
        line.Call("ProcessOfflineScores", Json.Write(new Record { ["scores"] = scores }), answer =>
            Take(answer, static told => told, _ => onResult(true), _ => onResult(false)));

    public override void ProcessUnfinishedBattleRatedMatch(
        string reason, Record leaderboardData, Action<bool> onSuccess, Action<ErrorDetails> onError)
    {
        var request = new Record { ["reason"] = reason, ["leaderboardData"] = leaderboardData };
        AfterReports(() => line.Call("CheckUnfinishedBattleRatedMatch", Json.Write(request), answer => Take(answer, static told => told, told =>
        {
            ReadStanding(told);
            Answers.Matches.Read(told);
            onSuccess(told.ContainsKey("showWindow"));
        }, onError)), onError);
    }

    /// <summary>Only a server that trusts this game takes it.</summary>
    public override void PostScoreToLeaderboardOnBehalfOfPlayer(
        string leaderboardId, int score, string playerId, Action onSuccess, Action<ErrorDetails> onError)
    {
        var request = new Record { ["leaderboardId"] = leaderboardId, ["score"] = (long)score, ["playerId"] = playerId };
        line.Call("PostScoreForPlayer", Json.Write(request), answer => Take(answer, static told => told, _ => onSuccess(), onError));
    }

    public override void UploadPlayerReplay(Record replay) =>
        line.Call("SubmitPlayerReplay", Json.Write(replay), static answer =>
        {
            if (!answer.IsGood)
                Host.Current.Log.Warning($"UploadPlayerReplay Error: {ErrorWindow.GetRawErrorMessage(BackendErrors.Of(answer))}");
        });

    /// <summary>The server must know that a match has begun, or how it has ended, before it hears that something went wrong with it.</summary>
    void AfterReports(Action ask, Action<ErrorDetails> onError)
    {
        if (MatchCalls.FindLast(Account.BaasId) is not { } last)
        {
            ask();
            return;
        }
        ReportMatch(last, ask, error =>
        {
            if (MatchCalls.Has(last))
                onError(error);
            else
                ask();
        });
    }

    /// <summary>After a crash the answer has been applied, or it comes again.</summary>
    void Apply(MatchCall call, Record told)
    {
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            MatchCalls.Remove(call);
            FoundBlueprints.Confirm(call.Request);
            if (call.Account != Account.BaasId)
                return; // the player has gone over to another account meanwhile
            ReadStanding(told);
            Answers.Matches.Read(told);
            RaiseEvent_MatchCounted(call);
        });
        if (awaited.Remove(call.Id, out var waiting))
            waiting.OnSuccess();
        ReportMatches();
    }

    void Fail(MatchCall call, ErrorDetails error)
    {
        Host.Current.Log.Warning($"{call.Script} Error: {ErrorWindow.GetRawErrorMessage(error)}");
        // What is wrong with a match does not mend, and those after it must not wait for it.
        var isLost = BackendErrors.ReasonOf(error) is Reason.None or Reason.DamagedRequest or Reason.UnknownCall or Reason.NoMatch;
        if (isLost)
            MatchCalls.Remove(call);
        if (awaited.Remove(call.Id, out var waiting))
            waiting.OnError(error);
        if (isLost)
        {
            ReportMatches();
            return;
        }
        // Nobody else is answered either.
        foreach (var (_, other) in awaited.Values.ToList())
            other(error);
        awaited.Clear();
    }

    void ReadStanding(Record told)
    {
        told.Read("currencyMap", balances => Answers.Currencies.ReadInner(balances, "balance"));
        told.Read("statistics", Answers.Statistics.Read);
        told.Read("attributes", Answers.Attributes.Read);
    }
}
