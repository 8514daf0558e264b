namespace Quarvel.Corvane;

/// <summary>An account that Game Center's old id leads to moves to the newer one, once on each device.</summary>
public sealed partial class BackendAuthentication
{
    static GameCenterManager? Center => SGNManager.Existing as GameCenterManager;

    /// <summary>Without a newer id there is nobody to sign in as, and the device's own secret has to do.</summary>
    public void LoginWithGameCenter(Action onSuccess, Action<ErrorDetails> onError)
    {
        if (Center is not { } center)
        {
            onError(BackendErrors.Localized(GameCenter.Missing));
            return;
        }
        center.ReloginIfNecessary(() =>
        {
            if (string.IsNullOrEmpty(center.TeamPlayerId))
                Login(Anonymous, onSuccess, onError);
            else if (GameCenterManager.IsMigrated || string.IsNullOrEmpty(center.LegacyPlayerId))
                Begin();
            else
                Try(center.TeamPlayerId, onSuccess, onError, () => Try(center.LegacyPlayerId, () => Migrate(center, onSuccess), onError, Resume));
        });

        // A game that ended in the middle of a migration finds its account by the device's own secret.
        void Resume()
        {
            if (BAASManager.RememberedProfileId is null)
                Begin();
            else
                Login(Anonymous, () => Attach(GameCenter, onSuccess, _ => onSuccess()), _ => Begin());
        }

        void Begin() => Show(GameCenter, onError, claim => Login(GameCenter, claim, () =>
        {
            KeepGameCenterId(claim);
            onSuccess();
        }, onError));
    }

    /// <summary>Signs in with one of the two ids, if it leads anywhere.</summary>
    void Try(string? id, Action onSuccess, Action<ErrorDetails> onError, Action onMissing) => Center!.Find(id, claim =>
    {
        if (claim is null)
        {
            onError(BackendErrors.Localized(GameCenter.Missing));
            return;
        }
        Send(claim, creates: false, BAASManager.RememberedProfileId, welcome =>
        {
            SGNManager.RegisteredSGNId = id;
            Enter(GameCenter, welcome, onSuccess);
        }, (reason, error) =>
        {
            if (reason is Reason.UnknownIdentity or Reason.UnknownProfile)
                onMissing();
            else
                CountFailure(error, onError, () => GoOn(GameCenter, reason, error, onSuccess, onError));
        });
    });

    /// <summary>What fails here is tried again at the next start.</summary>
    void Migrate(GameCenterManager center, Action onComplete) => Attach(
        Anonymous,
        () => owner.Call(new DetachIdentity(IdentityKind.GameCenter, center.LegacyPlayerId!),
            () => Attach(GameCenter, onComplete, _ => onComplete()), _ => onComplete()),
        _ => onComplete());

    static void FindGameCenterPlayer(Action<IdentityClaim?> hand)
    {
        if (Center is { } center)
            center.Find(center.TeamPlayerId, hand);
        else
            hand(null);
    }

    /// <summary>The newer id counts only when the server has taken it.</summary>
    static void KeepGameCenterId(IdentityClaim claim)
    {
        SGNManager.RegisteredSGNId = Center?.TeamPlayerId ?? claim.Id;
        GameCenterManager.IsMigrated |= claim.Id == Center?.TeamPlayerId;
    }
}
