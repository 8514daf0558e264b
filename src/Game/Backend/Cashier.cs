using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>
/// Brings payments to the server. An answer is applied in one save with what its caller makes of it: after a crash the player has paid and
/// got it, or his next attempt finds the same answer.
/// </summary>
sealed class Cashier(CloudBackendManager owner, IServerLine line)
{
    readonly PaidCalls calls = new();

    public void Pay(Payment payment, Action<Record> onSuccess, Action<ErrorDetails> onError)
    {
        if (owner.Account.BaasId is not { } account)
        {
            onError(BackendErrors.Localized("Server appears to be offline"));
            return;
        }
        if (payment.Ware is { } ware && calls.IsUnderWay(account, payment.Script, ware))
        {
            onError(BackendErrors.Raw(Texts.Of("Windows/please wait ...")));
            return;
        }
        var call = payment.IsAlwaysNew
            ? new PaidCall(account, payment.Script, CallId.New(), payment.Request)
            : calls.Begin(account, payment);
        line.Call(payment.Script, Json.Write(call.Request), answer => owner.Take(
            answer, static told => told, told => PlayerPrefsWrapper.SaveTogether(() => Apply(payment, call, told, onSuccess, onError)), error =>
            {
                if (answer.Reason is Reason.DamagedRequest or Reason.OtherPrice or Reason.NotReached)
                    PaidCalls.End(call); // the server has looked at it, so it has not counted
                else
                    calls.Pause(call);
                onError(payment.IsWatched && answer.Reason == Reason.NoAnswer ? BackendErrors.Localized("No answer to a payment") : error);
            }), call.Id, payment.IsWatched);
    }

    /// <summary>Payments by these scripts that a break or the end of the game has left without an answer.</summary>
    public List<PaidCall> FindLeft(params string[] scripts) =>
        owner.Account.BaasId is { } account ? [.. scripts.SelectMany(script => calls.FindLeft(account, script))] : [];

    /// <summary>Asks whether it has counted, and ends it in one save with what its caller makes of that. 0 when nothing was paid.</summary>
    public void Settle(PaidCall left, string script, Record question, Func<Record, int> readPaid, Action<int> onComplete) =>
        line.Call(script, Json.Write(question), answer => owner.Take(answer, readPaid, paid =>
        {
            // Who has wished for it again meanwhile hears of it there.
            if (paid <= 0 || !calls.FindLeft(left.Account, left.Script).Exists(call => call.Id == left.Id))
            {
                onComplete(0);
                return;
            }
            PlayerPrefsWrapper.SaveTogether(() =>
            {
                PaidCalls.End(left);
                FoundBlueprints.Confirm(left.Request);
                onComplete(paid);
            });
        }, _ => onComplete(0)));

    void Apply(Payment payment, PaidCall call, Record told, Action<Record> onSuccess, Action<ErrorDetails> onError)
    {
        PaidCalls.End(call);
        if (told.TryGetValue("error", out var error))
        {
            onError(BackendErrors.Raw(payment.Shortage ?? QVHelper.SafeStringCast(error) ?? ""));
            return;
        }
        FoundBlueprints.Confirm(call.Request);
        owner.Answers.ReadStanding(told);
        owner.Answers.Earnings.Read(told);
        if (payment.Proof is null || told.ContainsKey(payment.Proof))
            onSuccess(told);
        else
            onError(BackendErrors.NothingDue(payment.Fault));
    }
}
