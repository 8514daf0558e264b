using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>Brings the matches that wait in <see cref="MatchCalls"/> to the server, one call after the other.</summary>
sealed class MatchCallSender(CloudBackendManager owner, IServerLine line)
{
    readonly Dictionary<string, (Action OnSuccess, Action<ErrorDetails> OnError)> awaited = [];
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
        awaited[call.Id] = (onSuccess, onError);
        SendNext();
    }

    public void SendNext()
    {
        if (underWay is not null || !owner.IsConnected || MatchCalls.FindNext(owner.Account.BaasId) is not { } call)
            return;
        underWay = call;
        // By the next frame its id is on the disk.
        owner.After(0, () => line.Call(call.Script, Json.Write(call.Request), answer =>
        {
            underWay = null;
            owner.Take(answer, static told => told, told => Apply(call, told), error => Fail(call, error));
        }, call.Id));
    }

    /// <summary>What was found while the server was out of reach need not wait for the next match.</summary>
    public void SendWithFinds()
    {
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
            if (call.Account != owner.Account.BaasId)
                return; // the player has gone over to another account meanwhile
            owner.Answers.ReadStanding(told);
            owner.Answers.Matches.Read(told);
            BAASManager.RaiseEvent_MatchCounted(call);
        });
        if (awaited.Remove(call.Id, out var waiting))
            waiting.OnSuccess();
        SendNext();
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
            SendNext();
            return;
        }
        // Nobody else is answered either.
        foreach (var (_, other) in awaited.Values.ToList())
            other(error);
        awaited.Clear();
    }
}
