namespace Quarvel.Corvane;

/// <summary>Who the player is: the login, his identities, his names.</summary>
public abstract partial class BAASManager
{
    /// <summary>Signs the player in. It ends the same way whether that works or not; <see cref="IsAvailable"/> tells.</summary>
    public virtual void Init(string? id, Action onComplete) => onComplete();

    public virtual void ResetLoginRetryCount() { }
    public virtual void Reconnect(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Asks whether the server still knows the player.</summary>
    public virtual void SendHeartbeat(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    public virtual void LoginWithEmail(string email, string password, Action<string> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void LoginWithExternal(string userId, string token, string externalAuthName, Action onComplete, Action<int> onError) =>
        onError(Reason.NoAnswer);
    public virtual void LinkEmailAccount(string email, string password, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void UnlinkEmailAccount(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void RegisterWithUsernameAndEmail(
        string username, string email, string password, Action<string> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void LinkSocialGamingNetworkWithAccount(string id, string token) { }
    public virtual void LinkSocialGamingNetwork(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void UnlinkSocialGamingNetwork(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void LinkFacebook(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void UnlinkFacebook(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void LinkApple(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void UnlinkApple(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void DeleteAccount(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void LeaveAccount(Action onDone) => onDone();
    public virtual void ResetEmailPassword(string email, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Takes away what the server has set for this player alone and what has done its work.</summary>
    public virtual void RemoveAttributes(string[] attributes, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    public virtual void ChangeDisplayName(string newDisplayName, Action<string> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void ChangeUserPictureURL(string newUrl, Action<string> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Takes one of the other names when the first one is no longer free.</summary>
    public virtual void ChangeUniqueDisplayName(
        string newDisplayName, IReadOnlyList<string>? alternativeNames, bool forceRename, Action<string> onSuccess,
        Action<ErrorDetails> onError) => Refuse(onError);
}
