namespace Quarvel.Corvane;

/// <summary>Brings the matches that wait in <see cref="MatchCalls"/> to the server, one call after the other.</summary>
sealed class MatchCallSender(CloudBackendManager owner)
{
    readonly Dictionary<string, (MatchCall Call, Action OnSuccess, Action<ErrorDetails> OnError)> awaited = [];

    /// <summary>At these the server has failed. They wait for the next look, or until somebody asks for them, and hold up no other match.</summary>
    readonly HashSet<string> postponed = [];
    MatchCall? underWay;

    /// <summary>Who asks again for the same match hears when it has arrived, and nothing is sent twice.</summary>
    public void Send(MatchCall call, Action onSuccess, Action<ErrorDetails> onError)
    {
        if (!MatchCalls.Has(call))
        {
            onSuccess();
            return;
        }
        if (!owner.IsConnected || call.Account != owner.Account.BaasId)
        {
            onError(BackendErrors.Localized("Server appears to be offline"));
            return;
        }
        awaited[call.Id] = (call, onSuccess, onError);
        postponed.ExceptWith([call.Id, call.Begun ?? ""]);
        SendNext();
    }

    public void SendNext()
    {
        if (underWay is not null || !owner.IsConnected || MatchCalls.FindNext(owner.Account.BaasId, postponed) is not { } call)
            return;
        underWay = call;
        owner.CallOnceStored(call.Account, call.Script, Json.Write(call.Request), call.Id, answer =>
        {
            underWay = null;
            owner.Take(answer, static told => told, told => Apply(call, told), error => Fail(call, error));
        });
    }

    /// <summary>
    /// Tries again also what the server has failed at. What was found while it was out of reach need not wait for the next match.
    /// </summary>
    public void SendWithFinds()
    {
        postponed.Clear();
        if (owner.IsConnected && FoundBlueprints.IsAnythingUntold && MatchCalls.FindNext(KeptData.Owner) is null)
            MatchCalls.Add(WrittenCall.Of(new ReportFinds()));
        SendNext();
    }

    /// <summary>The server must know that a match has begun, or how it has ended, before it hears that something went wrong with it.</summary>
    public void SendBefore(Action ask, Action<ErrorDetails> onError)
    {
        if (MatchCalls.FindLast(owner.Account.BaasId) is not { } last)
        {
            ask();
            return;
        }
        Send(last, ask, error =>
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
            owner.Answers.Standing.Read(told);
            owner.Answers.Matches.Read(told);
            BAASManager.RaiseEvent_MatchCounted(call, told);
        });
        if (awaited.Remove(call.Id, out var waiting))
            waiting.OnSuccess();
        SendNext();
    }

    void Fail(MatchCall call, ErrorDetails error)
    {
        Host.Current.Log.Warning($"{call.Script} Error: {ErrorWindow.GetRawErrorMessage(error)}");
        var reason = BackendErrors.ReasonOf(error);
        // What is wrong with a match does not mend, and those after it must not wait for it.
        var isLost = reason is Reason.None or Reason.DamagedRequest or Reason.UnknownCall or Reason.NoMatch;
        if (isLost)
            MatchCalls.Remove(call);
        else if (reason == Reason.Failed)
            postponed.Add(call.Id);
        var othersGoOn = isLost || reason is Reason.Failed or Reason.AccountLeft;
        foreach (var (other, _, onError) in awaited.Values.ToList())
        {
            if (othersGoOn && other.Id != call.Id && other.Account == owner.Account.BaasId && !other.IsPostponed(postponed))
                continue; // its turn comes
            awaited.Remove(other.Id);
            onError(error);
        }
        if (othersGoOn)
            SendNext();
    }
}
