namespace Quarvel.Corvane;

public sealed partial class CloudBackendManager
{
    /// <summary>Seconds that a start waits for a silent server. An answer that comes later still signs the player in.</summary>
    const double LongestWait = 5;

    public override void Init(string? id, Action onComplete)
    {
        var isOver = false;
        ResetLoginRetryCount();
        After(LongestWait, End);
        Authentication.LoginAsKnown(End, _ => End());

        void End()
        {
            if (isOver)
                return;
            isOver = true;
            onComplete();
        }
    }

    public override void ResetLoginRetryCount() => Authentication.ResetLoginRetryCount();
    public override void Reconnect(Action onSuccess, Action<ErrorDetails> onError) => Authentication.LoginAsKnown(onSuccess, onError);

    /// <summary>Takes over what the server tells of the player, and fetches his data where those of this device are old or another's.</summary>
    internal void ProcessLoginResponse(Record welcome, Action onDone)
    {
        if (welcome.GetValueOrDefault("disableWarning") is string warning)
        {
            ErrorWindow.ShowGameVersionDisabledWindow(Markup.Escape(warning));
            return;
        }
        Authentication.LastLoginReasonCode = Reason.None;
        IsConnected = true;
        (disconnectReason, offlineReason) = (Reason.None, null);
        if (welcome.GetValueOrDefault("profileId") as string != Account.BaasId)
            ForgetSettings();
        Answers.Login.Read(welcome);
        RememberedProfileId = Account.BaasId;
        FinishChanges();
        CatchUp(welcome, onDone);
    }
}
