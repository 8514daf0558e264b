namespace Quarvel.Corvane;

public sealed partial class CloudBackendManager
{
    /// <summary>Seconds that a start waits for a silent server. An answer that comes later still signs the player in.</summary>
    const double LongestWait = 5;

    // Waits for the identities: an e-mail address or a platform's player comes first.
    public override void Init(string? id, Action onComplete)
    {
        var isOver = false;
        After(LongestWait, () =>
        {
            if (!isOver)
                disconnectReason = Reason.NoAnswer;
            End();
        });
        SignInAnonymously(End, _ => End());

        void End()
        {
            if (isOver)
                return;
            isOver = true;
            onComplete();
        }
    }

    public override void Reconnect(Action onSuccess, Action<ErrorDetails> onError) => SignInAnonymously(onSuccess, onError);

    void SignInAnonymously(Action onSuccess, Action<ErrorDetails> onError)
    {
        var known = RegisteredBAASId;
        var request = new SignIn(IdentityKind.Anonymous, FindAnonymousId())
        {
            Create = known is null, ProfileId = known, GameVersion = Constants.AppVersion,
        };
        line.SignIn(request, answer => Take(answer, Json.AsRecord, welcome =>
        {
            TakeUpLogin(welcome);
            onSuccess();
        }, onError));
    }

    void TakeUpLogin(Record welcome)
    {
        IsConnected = true;
        (disconnectReason, offlineReason) = (Reason.None, null);
        Answers.Login.Read(welcome);
        if (!HasBAASIdentifier)
        {
            RegisteredBAASId = Account.BaasId;
            StoredAuthType = AuthenticationType.Anonymous;
        }
    }
}
