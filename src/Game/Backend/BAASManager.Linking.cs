namespace Quarvel.Corvane;

/// <summary>With what the player can sign in, and the end of the account.</summary>
public abstract partial class BAASManager
{
    public virtual void LoginWithEmail(string email, string password, Action<string> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void RegisterWithUsernameAndEmail(
        string username, string email, string password, Action<string> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void LinkEmailAccount(string email, string password, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void UnlinkEmailAccount(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void LinkSocialGamingNetworkWithAccount(string id, string token) { }
    public virtual void LinkSocialGamingNetwork(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void UnlinkSocialGamingNetwork(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void LinkFacebook(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void UnlinkFacebook(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void LinkApple(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void UnlinkApple(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void ResetEmailPassword(string email, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void DeleteAccount(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void LeaveAccount(Action onDone) => onDone();
}
