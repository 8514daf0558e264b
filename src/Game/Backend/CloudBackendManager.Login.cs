namespace Quarvel.Corvane;

public sealed partial class CloudBackendManager
{
    /// <summary>Seconds that a start waits for a silent server. An answer that comes later still signs the player in.</summary>
    const double LongestWait = 5;

    /// <summary>What the game tells of the player and his device when it signs him in.</summary>
    public Func<Record> Introduce { get; init; } = static () => [];

    public override void Init(string? id, Action onComplete)
    {
        var isOver = false;
        ResetLoginRetryCount();
        var limit = After(LongestWait, End);
        Reconnect(End, error =>
        {
            // What only he can mend he hears now, and all else when he needs the server.
            var reason = BackendErrors.ReasonOf(error);
            if (isOver || (reason != Reason.None && (reason != Reason.WrongPassword || !HasStoredCredentials)))
            {
                End();
                return;
            }
            limit.Stop();
            ErrorWindow.ShowWindow(error, End);
        });

        void End()
        {
            if (isOver)
                return;
            isOver = true;
            onComplete();
        }
    }

    public override void ResetLoginRetryCount() => Authentication.ResetLoginRetryCount();

    /// <summary>A login ends when all has come that the server tells at the start. What fails then comes with the next one.</summary>
    public override void Reconnect(Action onSuccess, Action<ErrorDetails> onError)
    {
        Authentication.LoginAsKnown(() =>
        {
            BootInterfaceManager.SetProgressionStatusText("... retrieve data from server");
            GetGeneralParameters(End, error =>
            {
                Host.Current.Log.Warning($"GetGeneralParameters Error: {ErrorWindow.GetRawErrorMessage(error)}");
                End();
            });
        }, onError);

        void End()
        {
            onSuccess();
            RaiseEvent_LoginFlowCompleted();
        }
    }

    public override void LoginWithExternal(string userId, string token, string externalAuthName, Action onComplete, Action<int> onError) =>
        Authentication.Login(
            Authentication.Rows[IdentityKind.External],
            new IdentityClaim(IdentityKind.External, userId) { Token = token, Authenticator = externalAuthName },
            onComplete, error => onError(BackendErrors.ReasonOf(error)));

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
        TakeUpName(welcome);
        Answers.Login.Read(welcome);
        RememberedProfileId = Account.BaasId;
        FinishChanges();
        CatchUp(welcome, onDone);
    }
}
